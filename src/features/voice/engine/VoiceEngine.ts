import type { RoomJoinResult } from '@/lib/records';
import { requestPermissions } from '@/platform/permissions';
import { voiceEffects } from '@/platform/voiceEffects';

import { type JanusUserInfo, VoiceCall } from './VoiceCall';

/** How often a call that broke off is begun again, and after how long. */
const MOST_ATTEMPTS = 3;
const PAUSE = 1000;

/** Carries the voices of the room that is open. What it is told before a call stands, the call begins with. */
export class VoiceEngine {
  private room?: RoomJoinResult;
  private user?: JanusUserInfo;
  private call?: VoiceCall;
  private isSeated = false;
  private isMicrophoneWanted = false;
  private attempts = 0;
  private nextAttempt?: ReturnType<typeof setTimeout>;

  /** Calls back when the user's microphone is open, but there is none to be had. */
  constructor(private readonly onMissing: () => void = () => {}) {}

  /** The gateway's secret is in it: it stays here. */
  setJanusRoomInfo(room: RoomJoinResult) {
    this.room = room;
  }

  setJanusUserInfo(user: JanusUserInfo) {
    this.user = user;
  }

  /** Whether a call stands, or is about to. */
  get isRunning() {
    return !!this.call && !this.call.isOver;
  }

  createJanusSession() {
    this.attempts = 0;
    this.janusStart();
  }

  private janusStart() {
    this.call?.end();
    clearTimeout(this.nextAttempt);
    const { room, user } = this;
    if (!room?.serverUrl || !user) return;
    const call = new VoiceCall(room, user, () => this.tryAgain(call), this.onMissing);
    this.call = call;
    call.setInSeat(this.isSeated);
    call.toggleAudio(this.isMicrophoneWanted);
    call.start().catch(error => {
      if (call.isOver) return;
      call.end();
      console.warn('❌ Janus 會話創建請求失敗:', error);
      this.tryAgain(call);
    });
  }

  private tryAgain(lost: VoiceCall) {
    if (lost.hasJoined) this.attempts = 0;
    if (this.attempts === MOST_ATTEMPTS)
      return console.warn('The voice room stays silent: its gateway ends every call.');
    this.attempts++;
    this.nextAttempt = setTimeout(() => this.janusStart(), PAUSE);
  }

  /** Only whoever holds a seat sends a voice. */
  setInSeat(isSeated: boolean) {
    this.isSeated = isSeated;
    this.call?.setInSeat(isSeated);
  }

  webRtcToggleAudio(isOpen: boolean) {
    this.isMicrophoneWanted = isOpen;
    this.call?.toggleAudio(isOpen);
  }

  webRtcLeaveRoom() {
    clearTimeout(this.nextAttempt);
    this.call?.end();
    this.call = undefined;
    this.room = undefined;
    this.user = undefined;
    this.isSeated = false;
    this.isMicrophoneWanted = false;
  }

  /** What a voice room may use, all at once. */
  requestMediaPermissions() {
    return requestPermissions(['RECORD_AUDIO', 'POST_NOTIFICATIONS', 'CAMERA']);
  }

  startAudioProcessing(effect = 'robot') {
    return voiceEffects?.startProcessing(effect);
  }

  updateAudioEffect(effect: string) {
    return voiceEffects?.updateEffect(effect);
  }

  stopAudioProcessing() {
    return voiceEffects?.stopProcessing();
  }
}
