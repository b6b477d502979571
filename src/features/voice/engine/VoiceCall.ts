import { JANUS_ERROR_CODES } from '@/lib/constants';
import { emitEvent } from '@/lib/events';
import type { RoomJoinResult } from '@/lib/records';
import { randomString } from '@/lib/texts';
import { openMicrophone, streamOf } from '@/platform/webrtc';

import { MediaConnection } from './MediaConnection';
import { type GatewayHandle, GatewaySession, type Jsep, type PluginData } from './MediaGateway';

const PLUGIN = 'janus.plugin.videoroom';
/** How often everybody's volume is measured. */
const MEASURE_EVERY = 400;

export type JanusUserInfo = { userId: string; nickname: string };

/** Somebody who sends sound, with its streams. */
type Publisher = { id: string; streams?: { mid: string }[] };
type VideoRoomEvent = {
  videoroom?: string;
  private_id?: number;
  publishers?: Publisher[];
  leaving?: string;
  unpublished?: string;
  error_code?: number;
};

/** One call: the user hears everybody, and is heard while holding a seat. A call that is over can't be used again. */
export class VoiceCall {
  isOver = false;
  hasJoined = false;
  private session?: GatewaySession;
  private handle?: GatewayHandle;
  private privateId?: number;
  private isSeated = false;
  private isMicrophoneWanted = false;
  private isPublishing = false;
  private microphone?: MediaStream;
  private sending?: MediaConnection;
  /** The received voices by user id. */
  private readonly subscriptions = new Map<string, { connection?: MediaConnection; handle?: GatewayHandle }>();
  private measuring?: ReturnType<typeof setInterval>;

  constructor(
    private readonly room: RoomJoinResult,
    private readonly user: JanusUserInfo,
    /** The connection was lost, or another call uses the same user id. */
    private readonly onLost: () => void,
    /** The microphone should be open, but can't be used. */
    private readonly onMissing: () => void,
  ) {}

  async start() {
    const session = await GatewaySession.open(this.room.serverUrl ?? '', this.room.apiSecret ?? '', this.lose);
    if (this.isOver) return session.destroy();
    this.session = session;
    this.handle = await session.attach(PLUGIN, (data, jsep) => void this.handleEvent(data, jsep));
    if (this.isOver) return;
    this.measuring = setInterval(() => void this.measure(), MEASURE_EVERY);
    const display = JSON.stringify({ nickname: this.user.nickname, platform: 'app' });
    const body = { request: 'join', room: this.room.roomId, ptype: 'publisher', display, id: this.user.userId };
    await this.handle.send(body);
  }

  setInSeat(isSeated: boolean) {
    this.isSeated = isSeated;
    this.applyMicrophone();
    if (isSeated) this.checkOnSeat();
    else this.releaseMicrophone();
  }

  toggleAudio(isWanted: boolean) {
    this.isMicrophoneWanted = isWanted;
    this.applyMicrophone();
    // Tries again, in case the microphone was missing before.
    if (isWanted) this.checkOnSeat();
  }

  private get isMicrophoneOpen() {
    return !this.isOver && this.isSeated && this.isMicrophoneWanted;
  }

  /** Only this function turns the sound of the microphone on and off, so that nobody is heard by mistake. */
  private applyMicrophone() {
    for (const track of this.microphone?.getAudioTracks() ?? []) track.enabled = this.isMicrophoneOpen;
  }

  private async handleEvent(data: PluginData, jsep?: Jsep) {
    const { videoroom, private_id, publishers = [], leaving, unpublished, error_code } = data as VideoRoomEvent;
    try {
      if (jsep) await this.sending?.accept(jsep);
    } catch (error) {
      console.warn('The own voice is not accepted:', error);
    }
    if (this.isOver) return;
    if (error_code === JANUS_ERROR_CODES.ID_EXISTS) return this.endEarlierCall();
    // A gateway that was restarted doesn't know the room.
    if (error_code && !this.hasJoined) return this.lose();
    if (videoroom === 'joined') {
      this.privateId = private_id;
      this.hasJoined = true;
      this.checkOnSeat();
    }
    for (const publisher of publishers) void this.subscribe(publisher);
    // "ok" is the answer to an own request.
    const gone = leaving ?? unpublished;
    if (gone && gone !== 'ok') this.unsubscribe(gone);
  }

  /** The gateway still has an earlier call of the same user: ends it, and then starts again. */
  private async endEarlierCall() {
    try {
      await this.handle?.send({ request: 'kick', room: this.room.roomId, id: this.user.userId });
    } catch (error) {
      console.warn('The earlier call could not be ended:', error);
    }
    this.lose();
  }

  /**
   * Starts to send sound once the user has a seat. The connection is kept for the next seat; the microphone is used
   * only while seated.
   */
  private checkOnSeat() {
    if (!this.hasJoined || !this.isSeated || this.microphone || this.isPublishing || this.isOver) return;
    this.isPublishing = true;
    this.publish().then(
      () => {
        this.isPublishing = false;
        // The user may have left the seat and taken one again meanwhile.
        this.checkOnSeat();
      },
      error => {
        this.isPublishing = false;
        this.releaseMicrophone();
        this.sending?.close();
        this.sending = undefined;
        console.warn('創建Offer失敗', error);
        if (this.isMicrophoneOpen) this.onMissing();
      },
    );
  }

  private releaseMicrophone() {
    if (!this.microphone) return;
    stop(this.microphone);
    this.microphone = undefined;
    this.sending?.change(null).catch(error => console.warn('The line does not let go of the microphone:', error));
  }

  private async publish() {
    const microphone = await openMicrophone();
    if (this.isOver || !this.isSeated) return stop(microphone);
    this.microphone = microphone;
    // Set before the microphone is connected to anybody.
    this.applyMicrophone();
    const [track] = microphone.getAudioTracks();
    if (this.sending) return this.sending.change(track!);
    this.sending = new MediaConnection(this.handle!, this.lose);
    const offer = await this.sending.offer(track!, microphone);
    if (!this.isOver) await this.handle!.send({ request: 'configure', audio: true, video: false }, offer);
  }

  private async subscribe({ id, streams = [] }: Publisher) {
    this.unsubscribe(id);
    const subscription: { connection?: MediaConnection; handle?: GatewayHandle } = {};
    this.subscriptions.set(id, subscription);
    const { roomId: room } = this.room;
    const answer = async (offer: Jsep) => {
      try {
        const jsep = await subscription.connection!.answer(offer);
        await subscription.handle!.send({ request: 'start', room }, jsep);
      } catch (error) {
        console.warn('創建Answer失敗', error);
      }
    };
    try {
      const opaqueId = `audiobridgetest-${randomString(12)}`;
      const handle = await this.session!.attach(PLUGIN, (_, jsep) => void (jsep && answer(jsep)), opaqueId);
      if (this.subscriptions.get(id) !== subscription) return void (await handle.detach());
      subscription.handle = handle;
      subscription.connection = new MediaConnection(handle, this.lose, track => {
        if (track.kind === 'audio') emitEvent('updateRtcStream', streamOf([track]));
      });
      await handle.send({
        request: 'join',
        room,
        ptype: 'subscriber',
        streams: streams.map(({ mid }) => ({ feed: id, mid })),
        private_id: this.privateId,
      });
    } catch (error) {
      if (!this.isOver) console.warn('訂閱遠程流失敗', error);
    }
  }

  private unsubscribe(id: string) {
    const subscription = this.subscriptions.get(id);
    this.subscriptions.delete(id);
    subscription?.connection?.close();
    subscription?.handle?.detach().catch(error => console.warn('❌ remoteFeed detach error', error));
  }

  private async measure() {
    const report = async (userId: string, connection?: MediaConnection) => {
      const volume = (await connection?.level()) ?? 0;
      if (!this.isOver) emitEvent('whichVoiceUser', { volume, userId });
    };
    const all = [...this.subscriptions].map(([id, { connection }]) => report(id, connection));
    if (this.sending) all.push(report(this.user.userId, this.isMicrophoneOpen ? this.sending : undefined));
    await Promise.allSettled(all);
  }

  private lose = () => {
    if (this.isOver) return;
    this.end();
    this.onLost();
  };

  /** Stops the user's voice first: even if something fails after that, nobody hears a user who has left. */
  end() {
    if (this.isOver) return;
    this.isOver = true;
    if (this.microphone) stop(this.microphone);
    clearInterval(this.measuring);
    const connections = [this.sending, ...[...this.subscriptions.values()].map(({ connection }) => connection)];
    this.subscriptions.clear();
    for (const connection of connections) {
      try {
        connection?.close();
      } catch (error) {
        console.warn('🚨 leaveRoom error:', error);
      }
    }
    void this.sayGoodbye();
  }

  /** Ending the session also ends its handles. */
  private async sayGoodbye() {
    try {
      await this.handle?.send({ request: 'leave' });
    } catch (error) {
      console.warn('🚨 leaveRoom error:', error);
    }
    try {
      await this.session?.destroy();
    } catch (error) {
      console.warn('Failed to destroy Janus session', error);
    }
  }
}

function stop(stream: MediaStream) {
  for (const track of stream.getTracks()) {
    track.enabled = false;
    track.stop();
  }
}
