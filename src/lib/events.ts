import type { DrawRecord, ForumPostRecord, NewspaperIssueItem, YesNoFlag } from './records';

/**
 * The app-wide channel on which one part of the app tells others that something happened, without knowing who listens.
 * Delivery is immediate and in the order of subscription; an event that nobody hears is gone.
 */
export type AppEvents = {
  showAppUpdate: { versionName: string; apkUrl: string };
  hasNewFindRequest: { hasNewFind?: boolean };
  loginStatusChanges: undefined;
  /** The signed-in user follows an author, or no longer does. */
  DETAIL_NOTE_STATUS_CHANGES: { postUserId: string; isFollow: YesNoFlag };
  /** A post's counts, as its detail shows them. */
  DETAIL_BOTTOM_NUM_CHANGES: Pick<
    ForumPostRecord,
    'postId' | 'likeCount' | 'threadCount' | 'favoriteCount' | 'readCount'
  >;
  ISSUE_DETAIL_LIKE_CHANGES: { targetId: string; likeCount: number };
  POST_CREATED: { success: true };
  /** The signed-in user has become an expert of the market. */
  showExpertSuccessModal: undefined;
  /** A page is loaded again by hand: what is missing on it is asked for at once. */
  pulledToRefresh: undefined;
  /** What members share in their room, as the pickers hand it over. */
  chatRoomUpdateCreation: { originalData: ForumPostRecord }[];
  chatRoomUpdateLottery: DrawRecord;
  chatRoomUpdatePicture: NewspaperIssueItem[];
  /** The newspaper that the voice room is to explain. */
  updateNewspaper: NewspaperIssueItem;
  /** Whether the text room is muted, whenever its record has come. */
  chatRoomSettingMuted: boolean;
  /** The names of those who were invited into the room. */
  inviteChatRoomOk: { userNames: string[] };
  /** From a room, in this order: a visitor was sent out; the user has entered from elsewhere; the visit is over. */
  isKickOut: { isMe: boolean };
  isDuplicateLogin: { isMe: true };
  leaveRoom: undefined;
  /** The user wants to go back from another page to the voice room, or to the text room. */
  closeVChat: undefined;
  closeChat: undefined;
  /** A voice room has opened: the phone is to play voices. */
  startInCallManager: undefined;
  /** The sound of a person in the room can be played. */
  updateRtcStream: MediaStream;
  /** How loud a person in the room speaks, from 0 to 1. */
  whichVoiceUser: { volume: number; userId: string };
  'addOverlay-Loading': { key: string; element: React.ReactNode };
  'removeOverlay-Loading': undefined;
};

type EventName = keyof AppEvents;
type Handler<N extends EventName> = (payload: AppEvents[N] | undefined) => void;
export type Subscription = { remove(): void };

const listeners = new Map<EventName, { handler: Handler<EventName> }[]>();

export function emitEvent<N extends EventName>(name: N, payload?: AppEvents[N]) {
  // The list is replaced, never changed in place, so this loop sees those subscribed at the moment of the call.
  for (const { handler } of listeners.get(name) ?? []) handler(payload);
}

export function addEventListener<N extends EventName>(name: N, handler: Handler<N>): Subscription {
  const entry = { handler: handler as Handler<EventName> };
  listeners.set(name, [...(listeners.get(name) ?? []), entry]);
  return {
    remove() {
      listeners.set(
        name,
        (listeners.get(name) ?? []).filter(other => other !== entry),
      );
    },
  };
}

export function removeAllListeners(name: EventName) {
  listeners.delete(name);
}
