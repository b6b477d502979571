/*
 * Renders the card with a post's title, text, attachments, contest entry and counts, leaving out
 * each part the post lacks. Every part reads from one merged post, made from the loaded record and
 * MarkStore.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { ExpertForumListTitleView } from '@/components/posts/ExpertForumListTitleView';
import { DISCOVER_FORUM } from '@/components/posts/forums';
import { PostAttachments } from '@/components/posts/PostAttachments';
import { PostContest } from '@/components/posts/PostContest';
import { PostFooter } from '@/components/posts/PostFooter';
import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { LotteryStore, MarkStore } from '@/stores';
import { HTML_STYLE_CHANG } from '@/ui/html/htmlStyles';
import { HtmlText } from '@/ui/html/HtmlText';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

type Props = {
  /** The post as it was loaded. The cell itself adds newer counts and marks. */
  cellModel: ForumPostRecord;
  /** With the forum of Discover, the text follows its picture directly and has no title. */
  forumId?: string;
};

/** In design units. */
const WIDTH = 670;

/** What a post says, in full. */
export const PostBodyCell = observer(function PostBodyCell({ cellModel, forumId }: Props) {
  // Has to run while the observer renders: that is how a change in the store's marks or counts
  // draws the card again. Read the merged post below, not cellModel, or old numbers come back.
  const post = MarkStore.applyTo(cellModel);
  const isFlush = forumId === DISCOVER_FORUM;
  const { attachments, postPredictions: contest } = post;
  // The double negations turn an empty string or a length of 0 into false. React Native would
  // otherwise try to draw the 0 itself outside a Text, which is an error. A lottery that the store
  // cannot find leaves the footer's name undefined.
  return (
    <View style={[styles.card, isFlush && styles.flush]}>
      {!!post.title && !isFlush && <ExpertForumListTitleView sendData={post} viewWidth={WIDTH} />}
      {!!post.postContent && (
        <HtmlText
          html={post.postContent}
          width={calculateResponsiveWidth(WIDTH)}
          fontSize={16}
          lineHeight={24}
          color="#434343"
          tagStyles={HTML_STYLE_CHANG}
        />
      )}
      {!!attachments?.length && <PostAttachments attachments={attachments} />}
      {contest && <PostContest contest={contest} shortIssue={post.shortIssue} />}
      <View style={styles.line} />
      <PostFooter
        likes={post.likeCount}
        comments={post.threadCount}
        reads={post.readCount}
        code={post.gameTypeName}
        name={LotteryStore.findGameByType('gameType', post.postGametypeRef)?.gameTypeShortName}
      />
    </View>
  );
});

/**
 * WIDTH depends on this card: 670 plus a padding of 20 and a margin of 20 on both sides makes 750.
 * Change them together. The flush style stands second in the style array, so it overrides the
 * card's vertical margin and upper corners and keeps the lower ones round.
 */
const styles = scaled({
  card: {
    marginVertical: 10,
    marginHorizontal: 20,
    padding: 20,
    gap: 20,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  flush: { marginVertical: 0, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  line: { height: 2, backgroundColor: '#EEEEEE' },
});
