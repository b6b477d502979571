/*
 * Loads one solution by the post id of the route and hands it to SolutionPage; until then
 * NoContent shows the loading or the failure. Two sources are asked in turn, and an answer is
 * accepted only with a postId.
 */
import { type GraphicSolutionRecord, type Outcome } from '@/lib/records';
import { ask, askAt } from '@/services/client';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';

import { selectArticleTitle } from '../graphicTitles';
import { SolutionPage } from './SolutionPage';

/** A graphic solution (how somebody interprets a newspaper issue), with its comments. */
export default function GraphicSolutionDetail() {
  const { postId = '' } = useParams<'GraphicSolutionDetail'>();
  const { data: solution, loading, failed, failure, reload } = useLoad(() => findSolution(postId), postId);
  useOnReturn(reload);

  return (
    <CommonPageLayout title={selectArticleTitle(solution)} scrollEnabled={false} contentBackgroundColor="#FAFAFA">
      {solution ? (
        <SolutionPage key={postId} solution={{ ...solution, postId }} reload={reload} />
      ) : (
        <NoContent loading={loading} failed={failed} failure={failure} onRetry={reload} />
      )}
    </CommonPageLayout>
  );
}

/** If the business service fails, a copy for all users is loaded. */
async function findSolution(postId: string): Promise<Outcome<GraphicSolutionRecord>> {
  const outcome = await ask('requestGraphicSolutionDetail', { postId });
  if (outcome.ok && outcome.data?.postId) return outcome;
  // Reached after a failed request and also after a successful one that held no solution.
  const copy = await askAt('kvIssueDetail', postId);
  if (copy.ok && copy.data?.postId) return copy;
  // A success without a solution must become a failure here: an empty object is truthy and would
  // open SolutionPage with nothing in it. If the first request failed, its own failure is
  // reported, not that of the copy.
  return outcome.ok ? { ok: false, failure: {}, answered: true } : outcome;
}
