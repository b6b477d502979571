/*
 * Loads a prediction and its newspaper issue side by side and shows the page as soon as the
 * prediction has a userId. The issue may come later or fail; the page then works without it, and
 * only a failure of the prediction itself is shown here.
 */
import { type IssueDetailRecord, type Outcome } from '@/lib/records';
import { ask } from '@/services/client';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';

import { PredictionPage } from './PredictionPage';

/** What somebody predicts for a newspaper issue, with what people say about the issue. */
export default function GuessingGroupDetail() {
  const { postId = '', issueId = '' } = useParams<'GuessingGroupDetail'>();
  const prediction = useLoad(() => ask('requestPredictDetailById', { predictId: postId }), postId);
  const issue = useLoad(() => findIssue(postId, issueId), [postId, issueId]);
  // Both loads run at once, and the result is true only if both succeed: [true, false] gives
  // false.
  const reload = async () => (await Promise.all([prediction.reload(), issue.reload()])).every(Boolean);
  useOnReturn(reload);

  const { data, loading, failed, failure } = prediction;
  return (
    <CommonPageLayout title={data?.predictTitle} scrollEnabled={false}>
      {data?.userId ? (
        <PredictionPage key={postId} prediction={data} issueId={issueId} issue={issue.data} reload={reload} />
      ) : (
        <NoContent loading={loading} failed={failed} failure={failure} onRetry={() => void reload()} />
      )}
    </CommonPageLayout>
  );
}

/** The issue with its latest counts. */
async function findIssue(postId: string, issueId: string): Promise<Outcome<IssueDetailRecord>> {
  const [issue, stats] = await Promise.all([
    ask('gameTypeNewspaperIssueGetDetailByIdV1Request', { postId, issueId }),
    ask('gameTypeNewspaperIssueGetDetailStatsRequest', { issueId }),
  ]);
  // The stats are spread last, so they win where both answers have a field: a readCount of 3 in
  // the issue and 5 in the stats gives 5. If only the stats fail, the issue is returned with its
  // own counts; if the issue fails, its failure is returned and the stats are dropped.
  return issue.ok && stats.ok ? { ok: true, data: { ...issue.data, ...stats.data } } : issue;
}
