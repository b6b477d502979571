/*
 * Draws the card of one prediction: the newspaper sheet, the name of the play, a ball for each
 * predicted value, and the counts. The content comes from `detail`, but the counts come from
 * `issueSource`, which may arrive later; until that has an issueId, the counts are marked as
 * awaited.
 */
import type { Ref } from 'react';
import { View } from 'react-native';

import { bodyStyles } from '@/components/issues/bodyStyles';
import { IssueCounts } from '@/components/issues/IssueCounts';
import { IssuePicture, type PictureHandle } from '@/components/issues/IssuePicture';
import { WordBall } from '@/components/issues/WordBall';
import { LotteryTag } from '@/components/lotteries/LotteryTag';
import type { IssueDetailRecord, PredictionDetail } from '@/lib/records';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /**
   * Handed straight on to IssuePicture, so the page that owns the ref can start the picture's
   * download from its bottom bar.
   */
  ref?: Ref<PictureHandle>;
  detail: PredictionDetail;
  /** The issue that the prediction is about: the counts are its own. */
  issueSource?: IssueDetailRecord;
};

/** What somebody predicts for a newspaper issue, below the sheet itself. */
export function GuessingGroupContentView({
  ref,
  detail,
  issueSource: { issueId, totalLikeCount, replyCount, favoriteCount, readCount } = {},
}: Props) {
  // The defaults keep the word "undefined" out of the joined name: 'A' and 'B' give "A-B", and two
  // missing names give "-". The balls below are keyed by place, because a value may occur twice.
  const { issueDTO, playTypeName = '', playTypeSubName = '', predictIsHit = [], gameType } = detail;
  return (
    <View style={bodyStyles.card}>
      <IssuePicture ref={ref} path={issueDTO?.imgPath} />
      <Text style={[bodyStyles.text, styles.play]}>{`${playTypeName}-${playTypeSubName}`}</Text>
      <View style={styles.balls}>
        {predictIsHit.map(({ value }, place) => (
          <WordBall key={place} text={value} />
        ))}
      </View>
      <IssueCounts
        counts={{ like: totalLikeCount, comment: replyCount, favourite: favoriteCount, read: readCount }}
        awaited={!issueId}
        end={<LotteryTag gameType={gameType} isHot={issueDTO?.isHot} />}
      />
    </View>
  );
}

const styles = scaled({
  play: { paddingTop: 20, paddingHorizontal: 20 },
  balls: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 15, paddingVertical: 10 },
});
