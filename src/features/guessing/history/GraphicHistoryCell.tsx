/*
 * Shows a graphic solution as a card in a person's history: author with follow button, title,
 * excerpt, pictures and counts. The record supplies the content, while useMarks takes its marks
 * and returns the like and favourite counts to display. Presses on the card and on the author's
 * head go to separate callbacks, so the list decides where both lead.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { IssueCounts } from '@/components/issues/IssueCounts';
import { useMarks } from '@/components/issues/useMarks';
import { LotteryTag } from '@/components/lotteries/LotteryTag';
import { FollowButton } from '@/components/people/FollowButton';
import { excerptOf } from '@/components/posts/ExpertForumListItem';
import { PostAuthorRow } from '@/components/posts/PostAuthorRow';
import { PostExcerpt } from '@/components/posts/PostExcerpt';
import { colors } from '@/lib/colors';
import type { GraphicSolutionRecord } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';

import { prepareGraphicTitleViewProps } from '../graphicTitles';
import { GraphicItemTitleView } from './GraphicItemTitleView';
import { SolutionPictures } from './SolutionPictures';

/**
 * The callbacks differ in what they receive: contentClick gets the whole record, headClick just an
 * id.
 */
type Props = {
  cellModel: GraphicSolutionRecord;
  contentClick: (solution: GraphicSolutionRecord) => void;
  /** Gets the author's id. */
  headClick?: (userId: string) => void;
};

/** A graphic solution in a list. */
export const GraphicHistoryCell = observer(function GraphicHistoryCell({ cellModel, contentClick, headClick }: Props) {
  // The defaults allow for sparse records: without attachments the row of pictures is left out,
  // and a missing time reaches formatTimestamp as an empty string.
  const {
    postId = '',
    postUserId,
    avatar,
    nickname,
    postTime = '',
    isFollow,
    postContent,
    attachments = [],
  } = cellModel;
  const { totalFavoriteCount, replyCount, readCount, postGametypeRef, isHot, iconType } = cellModel;
  const target = { flag: 'g', id: postId, ref: '' } as const;
  // The record calls its count totalFavoriteCount, so it is renamed to favoriteCount for the hook.
  // Take the like and favourite counts from the result, not from cellModel; the comment and read
  // counts come straight from the record.
  const { like, keep } = useMarks(target, { ...cellModel, favoriteCount: totalFavoriteCount });

  return (
    <Touchable
      exact
      style={styles.card}
      role="link"
      testID="solution"
      throttle={2000}
      onPress={() => contentClick(cellModel)}
    >
      <PostAuthorRow
        post={{ postUserId, avatar, nickname, postTime: formatTimestamp(postTime) }}
        onHeadClick={headClick}
      >
        <FollowButton userId={postUserId} isFollowed={isFollow === 'y'} labels={LABELS} guestsMayTry hidesFollowed />
      </PostAuthorRow>
      <GraphicItemTitleView sendData={prepareGraphicTitleViewProps(cellModel)} viewWidth={WIDTH} />
      <PostExcerpt html={excerptOf(postContent)} />
      {attachments.length > 0 && <SolutionPictures attachments={attachments} />}
      <View style={styles.counts}>
        <IssueCounts
          counts={{ like: like.count, comment: replyCount, favourite: keep.count, read: readCount }}
          end={<LotteryTag gameType={postGametypeRef} isHot={isHot} iconType={iconType} />}
        />
      </View>
    </Touchable>
  );
});

const LABELS = ['关注', '已关注'] as const;
/**
 * In design units, as GraphicItemTitleView expects, so it isn't scaled here. Being declared below
 * the component does no harm, because it is read on rendering, after the module has loaded.
 */
const WIDTH = 670;

/**
 * The counts' margin of -20 cancels the card's side padding of 20; change one and the other must
 * follow.
 */
const styles = scaled({
  card: {
    marginHorizontal: 20,
    marginTop: 20,
    padding: 20,
    paddingBottom: 0,
    gap: 16,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  // The counts keep off the edge by themselves.
  counts: { marginHorizontal: -20 },
});
