/*
 * Puts together the screen of a loaded room, from the header down to the composer, with the popups
 * above it. Messages, people and the reply target live in `ChatRoom`, and observers redraw when
 * they change; open panels and the scroll position are React state of the page. Message items
 * reach the room, the selection and the page's actions through `ChatContext`. Picked draws, posts
 * and newspapers arrive as app events and go out through `room.share`.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AwayLine } from '@/components/rooms/AwayLine';
import { ChatRoomUserInfoPopup } from '@/components/rooms/ChatRoomUserInfoPopup';
import { LatestDrawPanel } from '@/components/rooms/LatestDrawPanel';
import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import type { RoomInfo } from '@/lib/records';
import { getFullImageUrl } from '@/services/pictureUrls';
import { ScrollArrowButton } from '@/ui/buttons/ScrollArrowButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { useRetry } from '@/ui/hooks/useRetry';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { RetryLine } from '@/ui/lists/RetryLine';
import { PictureViewer } from '@/ui/pictures/PictureViewer';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { ErrorBoundary } from '@/ui/screens/ErrorBoundary';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import type { InputHandle } from '@/ui/TextInput';

import { ChatReplyPreviewBar } from '../composer/ChatReplyPreviewBar';
import { ChatRoomComposer } from '../composer/ChatRoomComposer';
import { Draft } from '../composer/Draft';
import { sendDraft } from '../composer/sendDraft';
import { ChatList, type ChatListHandle } from '../list/ChatList';
import { ChatRoomMentionPicker } from '../mentions/ChatRoomMentionPicker';
import { ChatItem } from '../messages/ChatItem';
import { Selection } from '../messages/Selection';
import { SelectionLayer } from '../messages/SelectionLayer';
import { type Chat, ChatContext } from './chatContext';
import type { ChatRoom } from './ChatRoom';
import { ChatLeaveDialog } from './ChatRoomDialogs';
import { ChatRoomHeader } from './ChatRoomHeader';
import type { ChatDisplayItem } from './displayItems';
import { routeTo } from './routeTo';
import { type Shared, sharedDraw, sharedNewspaper, sharedPost } from './sharedThings';
import { WelcomeCard } from './WelcomeCard';

/** How long the list waits before it asks again by itself for a page that could not be loaded. */
const NEXT_ATTEMPT = 800;

/** A message that can't be drawn is left out; all others still show. */
const renderItem = (item: ChatDisplayItem) => (
  <ErrorBoundary instead={() => null}>
    <ChatItem item={item} />
  </ErrorBoundary>
);

/** A room that the visitor is in. */
export const ChatRoomPage = observer(function ChatRoomPage({ room, info }: { room: ChatRoom; info: RoomInfo }) {
  const navigation = useNavigation();
  const list = useRef<ChatListHandle>(null);
  const input = useRef<InputHandle>(null);
  // The initializer runs once per mounted page, so the selection and the draft survive every
  // redraw. The draft may keep its room id, since another room mounts another page.
  const [selection] = useState(() => new Selection());
  const [draft] = useState(() => new Draft(room.roomId));
  const [isAway, setAway] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const [showsDraw, setShowsDraw] = useState(false);
  const [shownUser, setShownUser] = useState<string>();
  // Empty means that no picture is open; the viewer's visibility is derived from it.
  const [picture, setPicture] = useState('');
  const { history, replyTarget } = room;

  // `backView` comes after the spread, so a target can't replace it.
  const open = useCallback(
    (target: object) => navigation.navigate('ChatRoomRoutingView', { ...target, backView: 'ChatRoomMainView' }),
    [navigation],
  );
  // Memoized so that the page's own state changes, such as opening a panel, don't redraw
  // everything that reads the context.
  const chat = useMemo<Chat>(
    () => ({
      room,
      selection,
      // The shake is handed over as a callback, so that the list can first bring the message into
      // view.
      jumpTo: msgId => list.current?.jumpTo(msgId, () => selection.shake(msgId)),
      // A picture goes before a route, and a message with neither does nothing.
      view(message) {
        const target = routeTo(message);
        if (target.picture) setPicture(getFullImageUrl(target.picture));
        else if (target.route) open(target.route);
      },
      showSender(message) {
        const { userId, userExists } = room.people.senderOf(message);
        if (userExists) setShownUser(userId);
      },
    }),
    [room, selection, open],
  );

  const closeMenus = useCallback(() => {
    selection.clear();
    draft.dismissMentionPicker();
  }, [selection, draft]);
  // Closes the menus when the user leaves the screen.
  useFocusEffect(useCallback(() => closeMenus, [closeMenus]));
  useAppEvent('loginStatusChanges', draft.closePanels);

  const { length } = history.messageList;
  // `length` is not read inside the effect; it is a dependency so that old messages are considered
  // for removal whenever the number of messages changes.
  useEffect(() => {
    // Whoever reads further up keeps what they read.
    if (!isAway && !selection.message) history.forgetOldest();
  }, [history, isAway, length, selection]);

  const { isMuted } = room;
  // Being muted while typing closes what is open in the composer. The end of the mute opens
  // nothing again.
  useEffect(() => {
    if (!isMuted) return;
    draft.closeInteractive();
    draft.dismissMentionPicker();
  }, [isMuted, draft]);

  // Runs for each new record. The settings screen is given the mute state as a plain value when it
  // opens, and this event carries later values.
  useEffect(() => emitEvent('chatRoomSettingMuted', !!info.globalMute), [info]);

  const scrollToBottom = () => list.current?.scrollToBottom();
  // An event without a pick ends here with an empty list: nothing is sent, and the list stays
  // where the reader left it.
  const share = (things: Shared[]) => {
    if (!things.length) return;
    room.share(things);
    scrollToBottom();
  };
  useAppEvent('chatRoomUpdateLottery', draw => share(draw ? [sharedDraw(draw)] : []));
  useAppEvent('chatRoomUpdateCreation', (posts = []) => share(posts.map(post => sharedPost(post.originalData))));
  useAppEvent('chatRoomUpdatePicture', (newspapers = []) => share(newspapers.map(sharedNewspaper)));
  useAppEvent('inviteChatRoomOk', invited => room.tellInvited(invited?.userNames ?? []));

  const loadOlder = () => void history.loadMoreChatHistoryMessages();
  // After a failed load, staying near the top would ask again and again; the throttle allows one
  // attempt in 800 ms. Without a failure `loadOlder` is called directly.
  const tryAgain = useThrottle(loadOlder, NEXT_ATTEMPT);
  useRetry(history.hasFailed, loadOlder);
  // Kept stable, because React calls a changed ref callback with null and then with the view
  // again, which would clear the host for a moment at each redraw.
  const setHost = useCallback((host: View | null) => void (selection.host = host), [selection]);
  // Passes the mute setting from the record and not `room.isMuted`, which is what the composer
  // goes by.
  const openSettings = () =>
    navigation.navigate('ChatRoomSettingView', {
      roomInfo: info,
      members: room.people.members,
      first4UserInfo: info.first4UserInfo ?? [],
      isMuted: !!info.globalMute,
      onMuteToggle: room.changeGlobalMuteRequest,
    });

  // Later siblings are drawn over earlier ones, so inside the area the order matters: the mention
  // picker comes last and lies over the list, the loading line and the arrow.
  return (
    <ChatContext value={chat}>
      <CommonPageLayout
        scrollEnabled={false}
        headerComponent={
          <ChatRoomHeader
            room={info}
            onBack={() => setLeaving(true)}
            onDraw={() => setShowsDraw(!showsDraw)}
            onSettings={openSettings}
          />
        }
      >
        <View ref={setHost} style={styles.area}>
          <ChatList
            ref={list}
            items={history.displayItems}
            renderItem={renderItem}
            header={<ListHead room={room} info={info} />}
            isHeld={!!selection.message}
            onTopNear={() => (history.hasFailed ? tryAgain() : loadOlder())}
            onDrag={closeMenus}
            onAwayChange={setAway}
          />
          {history.isAwaited && <Text style={styles.loading}>载入历史讯息...</Text>}
          <AwayLine visit={room} />
          <SelectionLayer />
          {isAway && <ScrollArrowButton label="回到底部" style={styles.toEnd} btnAction={scrollToBottom} />}
          <Mentions
            room={room}
            draft={draft}
            onSelect={nickname => {
              // The name goes into the draft first, then the input gets the focus back, so that
              // typing can go on.
              draft.insertMention(nickname);
              input.current?.focus();
            }}
          />
        </View>
        {replyTarget && (
          <ChatReplyPreviewBar previewText={replyTarget.previewText} onCancel={() => room.setReplyTarget(null)} />
        )}
        <ChatRoomComposer
          draft={draft}
          isMuted={isMuted}
          inputRef={input}
          onSend={() => void sendDraft(draft, room, scrollToBottom)}
        />
        <LatestDrawPanel visible={showsDraw} />
      </CommonPageLayout>
      <ChatRoomUserInfoPopup
        userId={shownUser}
        onClose={() => setShownUser(undefined)}
        clickUserViewBtn={targetUserId => open({ targetUserId })}
      />
      <PictureViewer visible={!!picture} pictures={[picture]} onClose={() => setPicture('')} />
      <ChatLeaveDialog visible={isLeaving} room={room} onClose={() => setLeaving(false)} />
    </ChatContext>
  );
});

/** Stands above all messages. */
const ListHead = observer(function ListHead({ room, info }: { room: ChatRoom; info: RoomInfo }) {
  // An observer of its own: MobX tracks what a component reads while it renders itself, so the
  // head redraws when the failure or the ownership changes.
  const { history } = room;
  return (
    <>
      {room.isRoomOwner && <WelcomeCard roomInfo={info} onHeat={() => void room.addHeat()} />}
      {history.hasFailed && <RetryLine onRetry={() => void history.loadMoreChatHistoryMessages()} />}
    </>
  );
});

type MentionsProps = { room: ChatRoom; draft: Draft; onSelect: (nickname: string) => void };

/** Shows names while a mention is being typed. A tap outside closes them. */
const Mentions = observer(function Mentions({ room, draft, onSelect }: MentionsProps) {
  // Candidates are looked up only while a mention is being typed. Case is ignored, so "YU" finds
  // "Ayumi", and a query of spaces is trimmed and matches every named person but the visitor.
  // Without a match nothing is drawn, which also removes the layer that catches taps.
  const users = draft.mention ? room.mentionCandidates(draft.mention.query) : [];
  if (!users.length) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Touchable still exact style={StyleSheet.absoluteFill} aria-label="关闭" onPress={draft.dismissMentionPicker} />
      <ChatRoomMentionPicker users={users} onSelect={onSelect} />
    </View>
  );
});

/**
 * The loading line and the arrow are positioned absolutely, so the messages don't move when these
 * come and go.
 */
const styles = scaled({
  area: { flex: 1, paddingHorizontal: 20 },
  loading: {
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    paddingHorizontal: 28,
    paddingVertical: 10,
    borderRadius: 32,
    overflow: 'hidden',
    fontSize: 26,
    lineHeight: 36,
    color: colors.textFaint,
    backgroundColor: colors.white,
  },
  toEnd: { position: 'absolute', right: 24, bottom: 12 },
});
