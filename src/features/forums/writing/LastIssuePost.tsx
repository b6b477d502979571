/*
 * Shows one button for each part that can be copied and hands the picked post, with the wanted
 * part, to onLoadContent; it changes no draft itself. With several posts, a press opens a sheet in
 * which one is marked and then confirmed. With one post or none, the sheet is skipped. The wanted
 * part, the open flag and the marked post share one state object, so each update has to pass on
 * the values it wants to keep.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { stripTags } from '@/lib/texts';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { CheckIcon } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** What can be taken from an earlier post. */
export type LoadKind = 'pic' | 'title' | 'content';

/**
 * Used for the buttons and the sheet title here, and by useLastIssue in its question before
 * replacing.
 */
export const NAMES = { pic: '图片', title: '标题', content: '正文' };
/**
 * Sets the order of the buttons from left to right.
 */
const KINDS: LoadKind[] = ['pic', 'title', 'content'];

/** A post of the chooser, with its place there. */
type Choice = ForumPostRecord & { index?: number };

type Props = {
  /** The user's own posts on the last issue. */
  lastIssuePost?: ForumPostRecord[];
  /** The post whose text was taken over last. */
  selectedPost?: Choice;
  /** Without a post there is none to take from. */
  onLoadContent: (post: Choice | null, kind: LoadKind) => void;
};

/** Takes pictures, title or text from what the user wrote on the last issue. */
export function LastIssuePost({ lastIssuePost: posts = [], selectedPost, onLoadContent }: Props) {
  // The kind stays set after closing, because the sheet's title and its rows are drawn from it
  // even while it isn't open.
  const [{ kind, isOpen, choice }, setChooser] = useState<{ kind: LoadKind; isOpen: boolean; choice?: Choice }>({
    kind: 'pic',
    isOpen: false,
  });

  const take = (wanted: LoadKind) => {
    // Two or more posts open the sheet, with the post copied last already marked. A single post is
    // taken at once. With none, or before they have loaded, null is passed on, and the receiver
    // tells the user why nothing was copied.
    if (posts.length > 1) setChooser({ kind: wanted, isOpen: true, choice: selectedPost });
    else onLoadContent(posts[0] ?? null, wanted);
  };
  // The setter replaces the whole object, so leaving out kind or choice here would lose them.
  const close = () => setChooser({ kind, isOpen: false, choice });
  const confirm = () => {
    // Without a marked post the sheet stays open, so the user can still pick one.
    if (!choice) return VelToast.toast('请选择一则内容');
    // The result isn't awaited: the sheet closes even if the user then declines to replace what is
    // written. Such a declined pick isn't remembered, since the next opening starts again from
    // selectedPost.
    onLoadContent(choice, kind);
    close();
  };

  return (
    <View style={styles.buttons}>
      {KINDS.map(each => (
        <Touchable key={each} style={styles.button} role="button" onPress={() => take(each)}>
          <Text style={styles.buttonText}>加载上期{NAMES[each]}</Text>
        </Touchable>
      ))}
      <Sheet visible={isOpen} onClose={close} closesBeside={false} title={`上期${NAMES[kind]}`}>
        <ScrollView style={styles.list} showsVerticalScrollIndicator={false}>
          {posts.map((post, index) => {
            // The marked post is a copy with an index added, so comparing objects would never
            // match; the ids are compared instead. The first test keeps two absent ids from
            // counting as equal, which would mark a row wrongly.
            const isChosen = !!choice?.postId && choice.postId === post.postId;
            return (
              <Touchable
                key={post.id ?? index}
                style={styles.row}
                role="radio"
                aria-checked={isChosen}
                onPress={() => setChooser({ kind, isOpen, choice: { ...post, index } })}
              >
                <CheckIcon size={calculateResponsiveWidth(44)} isChecked={isChosen} />
                <Summary post={post} kind={kind} />
              </Touchable>
            );
          })}
        </ScrollView>
        <Button title="确认" style={styles.confirm} onPress={confirm} />
      </Sheet>
    </View>
  );
}

/** Shows the part that would be taken; for pictures, the words of their post. */
const Summary = ({ post: { title, postContent }, kind }: { post: ForumPostRecord; kind: LoadKind }) => (
  <Text style={styles.words} numberOfLines={1}>
    {kind !== 'content' && <Text style={styles.title}>{title}</Text>}
    {kind === 'pic' && '  '}
    {kind !== 'title' && stripTags(postContent).replace(/\s+/g, ' ')}
  </Text>
);

const styles = scaled({
  buttons: { flexDirection: 'row', gap: 16 },
  button: {
    flex: 1,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 32,
    borderColor: colors.primary,
    backgroundColor: colors.white,
  },
  buttonText: { fontSize: 28, lineHeight: 40, color: colors.primary },
  list: { maxHeight: 880 },
  row: {
    height: 140,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    marginHorizontal: 32,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  words: { flex: 1, fontSize: 28, lineHeight: 44, color: colors.textSoft },
  title: { fontSize: 32, fontWeight: '700', color: colors.text },
  confirm: { alignSelf: 'center', width: 600, height: 80, marginVertical: 20 },
});
