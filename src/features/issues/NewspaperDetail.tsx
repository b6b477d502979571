/*
 * Opens an issue from the route's parameters and shows either its page or a loading or failure
 * notice. One ShownIssue lives as long as the component: it loads on mount, on return and on
 * retry, and closes on unmount.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import type { NewspaperIssueItem } from '@/lib/records';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useRetry } from '@/ui/hooks/useRetry';
import { NoContent } from '@/ui/lists/NoContent';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';

import { IssuePage } from './IssuePage';
import { IssueTopBar } from './IssueTopBar';
import { ShownIssue } from './ShownIssue';

/** One issue of a newspaper. */
export default function NewspaperDetail() {
  const { targetId = '', ...begin } = useParams<'NewspaperDetail'>();
  // The key makes a new ShownIssue for another target; without it, `useState` would keep the old
  // one.
  return <Issue key={targetId} targetId={targetId} {...begin} />;
}

type Props = { targetId: string; showComment?: boolean; card?: NewspaperIssueItem };

const Issue = observer(function Issue({ targetId, showComment, card }: Props) {
  const [issue] = useState(() => new ShownIssue(targetId, card));
  const { detail, failure, isMissed, load, close } = issue;
  // Both methods are bound once per ShownIssue, so later renders don't run this effect again.
  useEffect(() => {
    void load();
    return close;
  }, [load, close]);
  useOnReturn(load);
  useRetry(!!failure || isMissed, load);

  // The picture from the card is enough to open the page.
  if (!failure && (detail.newspaperCode || detail.imgPath))
    return <IssuePage issue={issue} showComment={showComment} />;
  return (
    <CommonPageLayout scrollEnabled={false} headerComponent={<IssueTopBar title={detail.newspaperName} />}>
      <NoContent loading={!failure} failed={!!failure} failedText={failure} onRetry={load} />
    </CommonPageLayout>
  );
});
