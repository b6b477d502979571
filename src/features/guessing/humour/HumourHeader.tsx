/*
 * Draws what stands above the comment list, from the tabs down to the site directory. It keeps no
 * state: a choice goes up through onForum, onChoose or onOpenMore, and comes back as new props.
 * Two props describe the guess: `guess` tells whether it is loading or has failed, while `post` is
 * what gets drawn. A post counts as present only if it has a postId, since an empty draw arrives
 * as an object without one.
 */
import { View } from 'react-native';

import { IssueBar } from '@/components/issues/IssueBar';
import type { IssueChoice } from '@/components/issues/issueChoice';
import { IssueVote } from '@/components/issues/IssueVote';
import { DrawStatusCell } from '@/components/lotteries/DrawStatusCell';
import { WebsiteDirectoryGrid } from '@/components/sites/WebsiteDirectoryGrid';
import { RecommendedNewspaperStrip } from '@/components/strips/RecommendedNewspaperStrip';
import { colors } from '@/lib/colors';
import type { ForumPostRecord, IssueYearGroup, LotteryTypeCode } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { NoContent } from '@/ui/lists/NoContent';
import type { Loaded } from '@/ui/lists/useLoad';
import { pt, scaled, SCREEN_HEIGHT } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import { HumorVoteDetailCell, NotFound } from './HumorVoteDetailCell';

/**
 * `as const` keeps the keys as literal types, so Kind is 'guessImg' | 'guessVideo' and grows with
 * this list. HumorVoteDetailCell compares a post's forumId with the same two strings, so a further
 * kind also needs a branch there.
 */
const KINDS = [
  { key: 'guessImg', title: '图片猜测' },
  { key: 'guessVideo', title: '视频猜测' },
] as const;
type Kind = (typeof KINDS)[number]['key'];

type Props = {
  code: LotteryTypeCode;
  years: IssueYearGroup[];
  shown: IssueChoice;
  onChoose: (choice: IssueChoice) => void;
  onOpenMore: () => void;
  forumId: Kind;
  onForum: (kind: Kind) => void;
  guess: Loaded<ForumPostRecord>;
  /** The guess as it is known by now. */
  post?: ForumPostRecord;
};

/** What stands over the comments: the way to other guesses, the draw, the guess, and the votes. */
export function HumourHeader({ code, years, shown, onChoose, onOpenMore, forumId, onForum, guess, post }: Props) {
  // True only when loading is over and no post id came, after an empty answer as well as after a
  // failure. Then the votes are left out, but the newspapers and the directory stay. During
  // loading it is false, so IssueVote is already mounted and merely not displayed.
  const isMissing = !guess.loading && !post?.postId;
  return (
    <View style={styles.header}>
      <Tabs tabs={KINDS} chosen={forumId} onPress={onForum} looks={looks} />
      <IssueBar issueList={years} {...shown} chooseItem={onChoose} onOpenMore={onOpenMore} />
      <DrawStatusCell code={code} year={shown.year} issue={shown.issue} />
      {post?.postId ? (
        <HumorVoteDetailCell key={post.postId} detail={post} />
      ) : (
        <View style={[styles.missing, guess.loading && styles.coming]}>
          <NoContent
            loading={guess.loading}
            failed={guess.failed}
            failure={guess.failure}
            onRetry={guess.reload}
            empty={<NotFound />}
          />
        </View>
      )}
      {/* Hidden until the guess has loaded, which would push it down. */}
      <View style={guess.loading && styles.awaited}>
        {!isMissing && (
          <IssueVote
            gameType={LotteryStore.findGameByType('gameTypeCode', code)?.gameType}
            year={shown.year}
            issue={shown.issue}
          />
        )}
        <RecommendedNewspaperStrip dataLotteryType={code} />
        <WebsiteDirectoryGrid />
      </View>
    </View>
  );
}

/**
 * The line has no height, so the chosen tab is told from the other by its filled background and
 * white title.
 */
const looks = scaled({
  row: {
    height: 72,
    marginTop: 20,
    marginHorizontal: 20,
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: colors.primary,
    borderRadius: 16,
  },
  tab: { height: 72 },
  chosenTab: { backgroundColor: colors.primary },
  title: { color: colors.primary },
  chosenTitle: { color: colors.white },
  line: { height: 0 },
});

/**
 * The minimum height of `missing` equals the 400 that NotFound takes up, so the box does not have
 * to grow when loading ends without a guess.
 */
const styles = scaled({
  header: { gap: 20 },
  awaited: { display: 'none' },
  // While the guess loads, the comments are kept below the screen: there nobody sees them move when it shows.
  coming: { marginBottom: pt(SCREEN_HEIGHT / 2) },
  missing: { minHeight: 400, marginHorizontal: 20, borderRadius: 20, backgroundColor: colors.white },
});
