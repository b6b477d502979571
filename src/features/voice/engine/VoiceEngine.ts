import type { RoomJoinResult } from '@/lib/records';
import { requestPermissions } from '@/platform/permissions';
import { voiceEffects } from '@/platform/voiceEffects';

import { type JanusUserInfo, VoiceCall } from './VoiceCall';

/** How long until a call that broke off is begun again. Each further attempt waits twice as long. */
const PAUSE = 1000;
const LONGEST_PAUSE = 10_000;
/** After so many attempts the room is joined again, since it may use another gateway by now. */
const ATTEMPTS = 2;

/** Runs the voice call of the open room. Settings that were made earlier apply to a new call. */
export class VoiceEngine {
  private room?: RoomJoinResult;
  private user?: JanusUserInfo;
  private call?: VoiceCall;
  private isSeated = false;
  private isMicrophoneWanted = false;
  private attempts = 0;
  private nextAttempt?: ReturnType<typeof setTimeout>;

  constructor(
    /** The microphone should be open, but can't be used. */
    private readonly onMissing: () => void,
    /** The gateway has refused several attempts. */
    private readonly onShut: () => void,
  ) {}

  /** The record contains the gateway's secret and must not leave this class. */
  setJanusRoomInfo(room: RoomJoinResult) {
    this.room = room;
  }

  setJanusUserInfo(user: JanusUserInfo) {
    this.user = user;
  }

  /** Whether a call is running or starting. */
  get isRunning() {
    return !!this.call && !this.call.isOver;
  }

  createJanusSession() {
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
    const isShut = this.attempts >= ATTEMPTS;
    const pause = Math.min(PAUSE * 2 ** this.attempts++, LONGEST_PAUSE);
    this.nextAttempt = setTimeout(() => (isShut ? this.onShut() : this.createJanusSession()), pause);
  }

  /** The user's voice is sent only while they hold a seat. */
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
    this.attempts = 0;
    this.room = undefined;
    this.user = undefined;
    this.isSeated = false;
    this.isMicrophoneWanted = false;
  }

  /** Asks for all permissions of a voice room at once. */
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
