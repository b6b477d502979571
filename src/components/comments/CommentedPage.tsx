import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumCommentRecord } from '@/lib/records';
import { PageList } from '@/ui/lists/PageList';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { PageDetailCommentsEmpty } from './PageDetailCommentsEmpty';
import { PostCommentCell } from './PostCommentCell';
import type { CommentThread } from './useCommentThread';
import { useJumpToComments } from './useJumpToComments';

type Props = {
  thread: CommentThread;
  /** What the comments are about. */
  header: ReactNode;
  /** Begins at the comments. */
  showComment?: boolean;
  /** Which of several things the page shows now. When it changes, the page goes to its top. */
  shown?: unknown;
  /** Reloads what stands above the comments. The page reloads the comments itself. */
  onRefresh?: () => Promise<boolean>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** A page about something, with what people say about it below. */
export function CommentedPage({ thread, header, showComment, shown, onRefresh, contentContainerStyle }: Props) {
  const { pages, likeFlag, focusClick, replyItemAction, onCommentPress } = thread;
  const jump = useJumpToComments<ForumCommentRecord>(showComment, !pages.loading);
  const { toTop } = jump;
  const before = useRef(shown);
  useEffect(() => {
    if (before.current !== shown) toTop();
    before.current = shown;
  }, [shown, toTop]);

  const refresh = async () => {
    const [isHere, ...others] = await Promise.all([pages.refresh(), onRefresh?.() ?? true]);
    return isHere && others.every(Boolean);
  };

  return (
    <PageList
      {...jump.list}
      pages={{ ...pages, refresh }}
      ListHeaderComponent={
        <View>
          <View {...jump.header}>{header}</View>
          <Text style={styles.heading} role="heading">
            热门评论
          </Text>
        </View>
      }
      empty={<PageDetailCommentsEmpty onCommentPress={onCommentPress} />}
      contentContainerStyle={contentContainerStyle}
      onEndReachedThreshold={0.2}
      keyboardShouldPersistTaps="handled"
      renderItem={({ item }) => (
        <PostCommentCell
          cellModel={item}
          likeFlag={likeFlag}
          focusClick={focusClick}
          replyItemAction={replyItemAction}
        />
      )}
    />
  );
}

const styles = scaled({
  heading: {
    paddingVertical: 20,
    paddingHorizontal: 20,
    fontSize: 32,
    lineHeight: 44,
    fontWeight: '600',
    color: colors.text,
  },
});
