/*
 * Builds the message tab as one list: the entries and the latest messages form its header, and
 * suggested people are its rows. Two loads run side by side, one for the messages and one for the
 * people, and both depend on the writer. The people are held back until the messages have first
 * settled. After that, reloading the messages no longer hides them.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { MessageRecord, Outcome, TalentRecord } from '@/lib/records';
import { ask } from '@/services/client';
import { MarkStore, UserStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { ListEnd } from '@/ui/lists/ListEnd';
import { PageList } from '@/ui/lists/PageList';
import { RetryLine } from '@/ui/lists/RetryLine';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { MessageEntries } from './MessageEntries';
import { MessageItemCell } from './MessageItemCell';
import { isSystemType } from './messagePages';
import { withReadMarks } from './readMarks';
import { loadRecommended } from './unfollowed';
import { TalentUserCell } from './TalentUserCell';

/** Buttons to all messages, the latest ones, and suggested people to follow. */
export const SocialMessageView = observer(function SocialMessageView() {
  const navigation = useNavigation();
  const { writer } = UserStore;
  const latest = useLoad(loadLatest, writer);
  const talents = useLoad(loadRecommended, writer);
  // Only the messages are loaded again on return; the suggested people stay as they are.
  useOnReturn(latest.reload);
  // The people show only after the messages above them have loaded. They would move otherwise, and a tap could follow
  // the wrong one.
  const [isSettled, settle] = useState(false);
  // Sets state during rendering, which React allows for a component's own state. The check of
  // isSettled keeps this from looping, and nothing sets it back to false.
  if (!isSettled && !latest.loading) settle(true);
  const people = (isSettled && talents.data) || [];
  // The user is never suggested to themselves. If they were the only one, others is empty but
  // people isn't, so the list shows its heading and ListEnd.
  const others = people.filter(person => person.userId !== writer);

  return (
    <PageList
      style={styles.page}
      contentContainerStyle={styles.content}
      pages={{
        ...wholeList(others, talents),
        loading: talents.loading || !isSettled,
        // One retry covers both loads, since either may have failed.
        retry: () => void Promise.all([latest.reload(), talents.reload()]),
      }}
      empty={people.length ? <ListEnd /> : undefined}
      keyExtractor={person => person.userId}
      ListHeaderComponent={
        <View style={styles.header}>
          <MessageEntries />
          {latest.data?.map(message => (
            <MessageItemCell
              key={message.msgId}
              data={message}
              onGalleryClick={({ type }) => navigation.navigate('MessageList', { type })}
            />
          ))}
          {latest.failed && !latest.data && people.length > 0 && <RetryLine onRetry={() => void latest.reload()} />}
          {people.length > 0 && <Text style={styles.heading}>发现大神</Text>}
        </View>
      }
      renderItem={({ item }) => <TalentUserCell item={item} followClick={followOnce} />}
    />
  );
});

/**
 * Follows but never unfollows: a tap on somebody already followed does nothing.
 */
const followOnce = ({ userId }: TalentRecord) => {
  if (!MarkStore.isFollowed(userId)) void MarkStore.follow(userId, true);
};

/** The latest invitation to a room, and below it the latest message of the system. */
async function loadLatest(): Promise<Outcome<MessageRecord[]>> {
  const { isLogin, userId } = UserStore;
  // For a guest, spreading false adds no property, so the request has no userId.
  const outcome = await ask('messageListRequest', { page: 1, size: 15, ...(isLogin && { userId }) });
  if (!outcome.ok) return outcome;
  const messages = outcome.data?.list ?? [];
  // find takes the first match, so "latest" rests on the order of the answer. Only these 15
  // messages are searched: if none of them is an invitation, the result holds at most the one of
  // the system. The invitation comes first whatever the dates say.
  const chosen = [messages.find(({ type }) => type === 't'), messages.find(({ type }) => isSystemType(type))].filter(
    message => message !== undefined,
  );
  return { ok: true, data: await withReadMarks(chosen) };
}

const styles = scaled({
  page: { flex: 1, backgroundColor: colors.page },
  // The middle tab stands out above its bar.
  content: { padding: 20, paddingBottom: 60, gap: 20 },
  header: { gap: 20 },
  heading: { marginTop: 10, fontSize: 34, lineHeight: 46, fontWeight: '600', color: colors.text },
});
