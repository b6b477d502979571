import { comparer, computed, makeObservable, observable, reaction, runInAction } from 'mobx';

import { joinRoom, roomIdentity } from '@/components/rooms/joinRoom';
import { issueFields } from '@/components/rooms/roomPaper';
import { type RoomChannel, type RoomScreen, RoomVisit } from '@/components/rooms/RoomVisit';
import { CLIENT_CODES, CommonString, MESSAGE_TYPES, SERVER_CODES } from '@/lib/constants';
import { newest } from '@/lib/newest';
import {
  type ChatMessage,
  newspaperId,
  type NewspaperIssueItem,
  type RoomChoices,
  type RoomInfo,
  type RoomJoinResult,
  type SeatUser,
} from '@/lib/records';
import { isNotice, isSameNotice, kindOf, messageKey } from '@/lib/roomMessages';
import { ask, askAt } from '@/services/client';
import { isMe, LotteryStore, SingletonStore, tellFailure, UserStore } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';

import { VoiceEngine } from '../engine/VoiceEngine';
import { askForVoice } from './askForVoice';
import { keepChoices } from './choices';

const SEATS = 4;
/** How many entries the feed keeps. */
const LONGEST_FEED = 200;

type Seat = SeatUser | undefined;
/** What the owner can switch. */
export type RoomSwitch = 'speak' | 'seat' | 'message';
type RoomChanges = Partial<
  Pick<RoomInfo, 'seatState' | 'speakState' | 'globalMute' | 'issueId' | 'backgroundImg' | 'customizedImg'>
>;

/** One visit to a voice room. Only the seats in the room's record decide who may speak. */
export class VoiceRoom extends RoomVisit {
  /** Who has come and what was said, newest first. */
  feed: ChatMessage[] = [];
  /** The owner's choices, for the room's settings. */
  choices?: RoomChoices = undefined;
  /** How loud those on the seats speak, by their ids. */
  readonly volumes = observable.map<string, number>();
  /** The switches that the owner has changed, each with the room's record at that moment. */
  private readonly pendingSwitches = observable.map<RoomSwitch, RoomInfo>({}, { deep: false });
  private readonly engine = new VoiceEngine(
    () => this.handleMissingMicrophone(),
    () => this.askForGateway(),
  );
  private readonly newestJoin = newest();
  /** The visitor has refused the permissions, which are asked for once in a visit. */
  private isPermissionRefused = false;
  /**
   * What the visitor has done with their microphone or seat, until the room reports it. A closed microphone stays
   * closed here even if the service never hears of it.
   */
  private ownChange: 'opened' | 'closed' | undefined = undefined;
  private lottery: number | undefined = undefined;
  private notices = 0;
  private readonly stopFollowing: () => void;

  constructor(
    roomId: string,
    channel: RoomChannel,
    screen: RoomScreen,
    /** What the owner chose when the room was made. */
    private readonly initialChoices?: RoomChoices,
  ) {
    super(roomId, channel, screen);
    makeObservable<VoiceRoom, 'ownChange'>(this, {
      ownChange: observable,
      feed: observable.ref,
      choices: observable.ref,
      seats: computed,
      ownSeat: computed,
      isMicrophoneOpen: computed,
      choseNewspaper: computed,
    });
    this.stopFollowing = reaction(
      () => [!!this.ownSeat, this.isMicrophoneOpen],
      () => this.checkMic(),
      { equals: comparer.structural },
    );
  }

  /** The taken seats, then empty ones up to four. There are none before the room is known. */
  get seats(): Seat[] {
    const taken = this.roomInfo?.upUserList ?? [];
    return this.roomInfo ? [...taken, ...Array<Seat>(Math.max(0, SEATS - taken.length)).fill(undefined)] : [];
  }

  get ownSeat() {
    return this.seats.find(seat => isMe(seat?.userId));
  }

  /** Also closed while the connection is lost: the visitor wouldn't learn that the owner has closed it. */
  get isMicrophoneOpen() {
    return this.isUpToDate && this.ownChange !== 'closed' && !!this.ownSeat && isOpen(this.ownSeat);
  }

  /** What the newspaper chooser shows first. */
  get choseNewspaper() {
    return this.roomInfo?.issueDetail ?? SingletonStore.kvTkSerialList[0] ?? null;
  }

  /** Whether a person on a seat can be heard. */
  canSpeak = (seat: SeatUser) => (seat === this.ownSeat ? this.isMicrophoneOpen : isOpen(seat));

  /** Tells the engine whether the visitor has a seat and an open microphone. Only then is their voice sent. */
  private checkMic() {
    this.engine.setInSeat(!!this.ownSeat);
    this.engine.webRtcToggleAudio(this.isMicrophoneOpen);
  }

  protected handleJoined(result?: RoomJoinResult) {
    if (result && !this.engine.isRunning && !this.isPermissionRefused) void this.joinRtc(result);
  }

  /** The gateway refuses the call: joins the room again, since it may use another gateway by now. */
  private async askForGateway() {
    const isNewest = this.newestJoin();
    const outcome = await joinRoom(this.roomId);
    if (!isNewest()) return;
    if (!outcome.joined && outcome.why !== 'unanswered') this.engine.webRtcLeaveRoom();
    else if (outcome.joined && outcome.result) this.engine.setJanusRoomInfo(outcome.result);
  }

  private async joinRtc(result: RoomJoinResult) {
    const isNewest = this.newestJoin();
    const isAllowed = await askForVoice(this.engine);
    if (!isNewest()) return;
    this.isPermissionRefused = !isAllowed;
    if (!isAllowed) return;
    this.engine.setJanusRoomInfo(result);
    this.engine.setJanusUserInfo(roomIdentity());
    this.checkMic();
    this.engine.createJanusSession();
  }

  /** Ends the call at once, even while a dialog still tells why the visit has ended. */
  protected hangUp() {
    this.newestJoin.drop();
    this.isPermissionRefused = false;
    this.engine.webRtcLeaveRoom();
    super.hangUp();
  }

  dispose() {
    this.stopFollowing();
    super.dispose();
  }

  protected takeRecord(record: RoomInfo) {
    this.tellIfMicrophoneOpened(record.upUserList?.find(({ userId }) => isMe(userId)));
    const { issueDetail } = this.roomInfo ?? {};
    const isSame = issueDetail && newspaperId(issueDetail) === record.issueId;
    super.takeRecord(isSame ? { ...record, issueDetail } : record);
    void this.completeRecord();
  }

  /**
   * Tells visitors that their microphone is open, if they haven't opened it: the seat may be from an earlier visit or
   * another phone, or the owner has opened the microphone. For a room that the user has just made, no message is
   * needed.
   */
  private tellIfMicrophoneOpened(seat?: SeatUser) {
    if (!seat || !isOpen(seat)) return;
    const wasClosed = this.ownSeat && !isOpen(this.ownSeat);
    if (!this.roomInfo && !this.initialChoices) VelToast.toast('您还在麦上，麦克风已开启');
    else if (wasClosed && this.ownChange !== 'opened') VelToast.toast('房主已开启您的麦克风');
    if (this.ownChange === 'opened') this.ownChange = undefined;
  }

  /** The phone gives the app no microphone, so the seat shows it as closed to everybody. */
  private handleMissingMicrophone() {
    VelToast.toast('无法使用麦克风，已为您关闭');
    void this.changeOwnMic(false);
  }

  protected muteBeforeLeaving() {
    this.setOwnChange('closed');
  }

  private async completeRecord() {
    this.followLottery();
    await this.loadIssue();
    if (!this.isRoomOwner || this.isOver) return;
    const choices = await keepChoices(this.roomInfo!, this.initialChoices, this.choices);
    runInAction(() => (this.choices = choices));
  }

  /** The app switches to the room's lottery, until the visitor chooses another one. */
  private followLottery() {
    const { gameType } = this.roomInfo!;
    if (gameType === this.lottery) return;
    const lottery = LotteryStore.findGameByType('gameType', gameType);
    if (!lottery) return;
    this.lottery = gameType;
    LotteryStore.choose(lottery);
  }

  private async loadIssue() {
    const { issueId, issueDetail: known } = this.roomInfo!;
    if (!issueId || known) return;
    const outcome = await ask('gameTypeNewspaperIssueDetailkRequest', { issueId });
    const issueDetail = outcome.ok && outcome.data;
    if (!issueDetail || !newspaperId(issueDetail) || this.roomInfo?.issueId !== issueId) return;
    runInAction(() => (this.roomInfo = { ...this.roomInfo!, issueDetail }));
  }

  protected handleFrame(message: ChatMessage) {
    this.silence(message.code, message.body?.userId);
    super.handleFrame(message);
  }

  /**
   * Closes a microphone or frees a seat at once. Records that were requested before are ignored, since they would undo
   * it.
   */
  private silence(code: number, userId?: string) {
    const closesMicrophone = code === SERVER_CODES.USER_MUTE;
    if (!this.roomInfo || !(closesMicrophone || LEAVES_SEAT.includes(code))) return;
    // Only people with a seat matter here. Otherwise, when many people come and go, every record would be ignored.
    const isSeated = this.roomInfo.upUserList?.some(seat => seat.userId === userId);
    if (code === SERVER_CODES.USER_LEAVE_ROOM && !isSeated) return;
    this.outdateRecords();
    const others = this.roomInfo.upUserList?.filter(seat => seat.userId !== userId);
    const muted = this.roomInfo.upUserList?.map(seat => (seat.userId === userId ? { ...seat, openSpeak: 0 } : seat));
    runInAction(() => {
      this.roomInfo = { ...this.roomInfo!, upUserList: closesMicrophone ? muted : others };
      if (isMe(userId) && this.ownChange === 'closed') this.ownChange = undefined;
    });
  }

  protected handleNewMessage(message: ChatMessage) {
    if (!message.body?.userId || (!isNotice(message) && kindOf(message) !== MESSAGE_TYPES.TEXT)) return;
    const msgId = messageKey(message) ?? `notice-${++this.notices}`;
    const [last] = this.feed;
    if ((last && isSameNotice(message, last)) || this.feed.some(known => known.msgId === msgId)) return;
    const entry = this.people.withSender({ ...message, msgId });
    runInAction(() => (this.feed = [entry, ...this.feed].slice(0, LONGEST_FEED)));
  }

  /** Takes how loud a person speaks. */
  handleVolume = ({ volume, userId }: { volume: number; userId: string }) => {
    if (this.seats.some(seat => seat?.userId === userId)) runInAction(() => this.volumes.set(userId, volume));
  };

  /** Returns whether it was sent. */
  sendMessageBtn = (msg: string) =>
    this.say({
      code: CLIENT_CODES.SEND_MESSAGE,
      roomId: this.roomId,
      type: MESSAGE_TYPES.TEXT,
      msg,
      userId: UserStore.userId,
    });

  addHeat = () => this.heat(CommonString.RoomAddHeat);

  /** Takes a seat, or leaves it. The room's record then shows the result. */
  applySpeakConfirm = async (take: boolean, userId: string) => {
    if (!UserStore.isLogin) return;
    this.setOwnChange(take ? 'opened' : 'closed');
    const outcome = await ask(take ? 'roomApplySpeakRequest' : 'roomDownSpeakRequest', { roomId: this.roomId, userId });
    tellFailure(outcome);
    if (outcome.ok && !take) this.silence(SERVER_CODES.USER_LEAVE_MIC, userId);
  };

  /** Opens or closes the user's own microphone. */
  changeOwnMic = async (open: boolean) => {
    this.setOwnChange(open ? 'opened' : 'closed');
    const isDone = await this.changeMic(open, { roomId: this.roomId });
    if (isDone && !open) this.silence(SERVER_CODES.USER_MUTE, UserStore.userId);
  };

  private setOwnChange(change: 'opened' | 'closed') {
    runInAction(() => (this.ownChange = change));
  }

  /** The owner opens or closes another person's microphone. Returns whether that was done. */
  changeMicOf = (userId: string, open: boolean) => this.changeMic(open, userId);

  private async changeMic(open: boolean, whose: string | { roomId: string }) {
    if (!UserStore.isLogin) return false;
    const call = open ? 'roomOpenSpeakRequest' : 'roomCloseSpeakRequest';
    const outcome = await (typeof whose === 'string' ? askAt(call, whose) : ask(call, whose));
    tellFailure(outcome);
    return outcome.ok;
  }

  /** Returns whether it was done. The room's record changes after that. */
  roomUpdateRequest = async (changes: RoomChanges) => {
    if (!UserStore.isLogin) return false;
    return (await ask('roomUpdateRequest', { roomId: this.roomId, ...changes })).ok;
  };

  /** Shows a newspaper behind the room, to talk about. */
  explain = (paper: NewspaperIssueItem) => this.changePaper(issueFields(paper));
  stopExplaining = () => this.changePaper({ backgroundImg: '', issueId: '' });

  private async changePaper(changes: RoomChanges) {
    if (!(await this.roomUpdateRequest(changes))) VelToast.toast('请求失败');
  }

  /** Whether a switch waits for the room's next record, whatever that says. */
  isSwitching = (key: RoomSwitch) => !!this.roomInfo && this.pendingSwitches.get(key) === this.roomInfo;

  /** Returns whether it was done. */
  moreControlSwitchClick = async (key: RoomSwitch, isOn: boolean) => {
    runInAction(() => this.pendingSwitches.set(key, this.roomInfo!));
    const isDone = await this.change(key, isOn);
    if (!isDone) runInAction(() => this.pendingSwitches.delete(key));
    return isDone;
  };

  /** Sends a changed switch. Empty seats can only show if taking a seat is allowed, so both settings are sent. */
  private change(key: RoomSwitch, isOn: boolean) {
    if (key === 'message') return this.changeGlobalMuteRequest(isOn);
    const { seatState, speakState, globalMute } = this.roomInfo!;
    const state = isOn ? 1 : 0;
    const changes =
      key === 'speak'
        ? { speakState: state, seatState: isOn ? seatState : 0 }
        : { speakState: isOn ? 1 : speakState, seatState: state };
    return this.roomUpdateRequest({ globalMute, ...changes });
  }
}

const LEAVES_SEAT = [SERVER_CODES.USER_LEAVE_MIC, SERVER_CODES.KICK_USER, SERVER_CODES.USER_LEAVE_ROOM];

const isOpen = ({ openSpeak }: SeatUser) => openSpeak !== 0;
