/*
 * Floats up to two arrows over the page that turn the issue to its neighbours in the loaded list.
 * A press hands the neighbour to `issue.choose`, which changes the place, and the observer then
 * works out both arrows again.
 */
import { observer } from 'mobx-react-lite';

import { issueBeside } from '@/components/issues/issueChoice';
import { ScrollArrowButton } from '@/ui/buttons/ScrollArrowButton';
import { calculateResponsiveWidth, VelUseInsets } from '@/ui/sizing';

import type { ShownIssue } from './ShownIssue';

/** Step through the issues of the year, as far as it goes. */
export const IssueArrows = observer(function IssueArrows({ issue }: { issue: ShownIssue }) {
  const { bottom } = VelUseInsets();
  const { years = [], place } = issue;
  const arrow = (direction: 'up' | 'down', height: number) => {
    // Without a neighbour on that side there is no arrow. Until the years load, the search runs on
    // an empty list.
    const choice = issueBeside(years, place, direction === 'down' ? 1 : -1);
    return (
      choice && (
        <ScrollArrowButton
          direction={direction}
          label={direction === 'down' ? '上一期' : '下一期'}
          style={{
            position: 'absolute',
            right: calculateResponsiveWidth(20),
            bottom: bottom + calculateResponsiveWidth(height),
          }}
          btnAction={() => void issue.choose(choice)}
        />
      )
    );
  };
  return (
    <>
      {arrow('up', 580)}
      {arrow('down', 500)}
    </>
  );
});
