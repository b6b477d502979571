/*
 * Draws the sheet of an issue in a card, with its four counts below, and passes the ref on so that
 * the owner can reach the picture.
 */
import type { Ref } from 'react';
import { View } from 'react-native';

import { bodyStyles } from '@/components/issues/bodyStyles';
import { IssueCounts } from '@/components/issues/IssueCounts';
import { IssuePicture, type PictureHandle } from '@/components/issues/IssuePicture';
import type { IssueDetailRecord } from '@/lib/records';

/**
 * `onRetry` also works as a sign: as long as a retry is offered, the counts are marked as awaited,
 * even when nothing is loading.
 */
type Props = { ref?: Ref<PictureHandle>; detail: IssueDetailRecord; loading?: boolean; onRetry?: () => void };

/** The sheet of one newspaper issue, and what people think of it. */
export const IssueImageCell = ({ ref, detail, loading, onRetry }: Props) => (
  <View style={bodyStyles.card}>
    <IssuePicture ref={ref} path={detail.imgPath} loading={loading} emptyText="暫無圖紙" onRetry={onRetry} />
    <IssueCounts
      counts={{
        like: detail.totalLikeCount,
        comment: detail.replyCount,
        favourite: detail.favoriteCount,
        read: detail.readCount,
      }}
      awaited={loading || !!onRetry}
    />
  </View>
);
