import type { RoomJoinResult } from '@/lib/records';
import { requestPermissions } from '@/platform/permissions';
import { voiceEffects } from '@/platform/voiceEffects';
import { keepTrying } from '@/services/keepTrying';

import { type JanusUserInfo, VoiceCall } from './VoiceCall';

/** Milliseconds until a call that broke off is begun again. Each further attempt waits twice as long. */
const PAUSE = 1000;
const LONGEST_PAUSE = 60_000;
/** Milliseconds after which a call has worked: one whose sound never gets through breaks off earlier. */
const STEADY = 60_000;
/** After so many refusals the room is joined again, since it may use another gateway by now. */
const REFUSALS = 2;

/** Runs the voice call of the open room. Settings that were made earlier apply to a new call. */
export class VoiceEngine {
  private room?: RoomJoinResult;
  private user?: JanusUserInfo;
  private call?: VoiceCall;
  private isSeated = false;
  private isMicrophoneWanted = false;
  /** How often in a row the gateway has not let the user in. */
  private refusals = 0;
  private stopTrying = () => {};

  constructor(
    /** The microphone should be open, but can't be used. */
    private readonly onMissing: () => void,
    /** The gateway has refused several attempts: asks the room for its gateway. */
    private readonly onShut: () => Promise<void>,
  ) {}

  /** The record contains the gateway's secret and must not leave this class. */
  setJanusRoomInfo(room: RoomJoinResult) {
    this.room = room;
    this.refusals = 0;
  }

  setJanusUserInfo(user: JanusUserInfo) {
    this.user = user;
  }

  /** Whether a call is running or starting. */
  get isRunning() {
    return !!this.call && !this.call.isOver;
  }

  /** Keeps a call running until the user leaves. */
  createJanusSession(hasFailed = false) {
    this.stopTrying();
    this.call?.end();
    if (!this.room?.serverUrl || !this.user) return;
    const attempt = async (isWanted: () => boolean) => {
      if (this.refusals >= REFUSALS) await this.onShut();
      if (!isWanted()) return true;
      const startedAt = Date.now();
      const call = await this.holdCall();
      this.refusals = call.hasJoined ? 0 : this.refusals + 1;
      const hasWorked = call.hasJoined && Date.now() - startedAt > STEADY;
      // After a call that has worked, the pauses are short again.
      if (hasWorked) this.createJanusSession(true);
      return hasWorked;
    };
    this.stopTrying = keepTrying(attempt, { hasFailed, firstPause: PAUSE, longestPause: LONGEST_PAUSE });
  }

  /** Starts a call and waits until it is lost. One that the user ends is never lost. */
  private holdCall() {
    return new Promise<VoiceCall>(lose => {
      const call = new VoiceCall(this.room!, this.user!, () => lose(call), this.onMissing);
      this.call = call;
      call.setInSeat(this.isSeated);
      call.toggleAudio(this.isMicrophoneWanted);
      call.start().catch(error => {
        if (call.isOver) return;
        call.end();
        console.warn('❌ Janus 會話創建請求失敗:', error);
        lose(call);
      });
    });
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
    this.stopTrying();
    this.call?.end();
    this.call = undefined;
    this.refusals = 0;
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
