import { useState } from 'react';

import { IssueBar } from '@/components/issues/IssueBar';
import type { IssueChoice } from '@/components/issues/issueChoice';
import { IssueFilterSheet } from '@/components/issues/IssueFilterSheet';
import type { IssueYearGroup } from '@/lib/records';

type Props = IssueChoice & { issueList: IssueYearGroup[]; onChoose: (choice: IssueChoice) => void };

/** The way to all issues of a lottery: year by year in a bar, or from a sheet. */
export function IssueChooser({ onChoose, ...issues }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <IssueBar {...issues} chooseItem={onChoose} onOpenMore={() => setOpen(true)} />
      <IssueFilterSheet
        {...issues}
        visible={isOpen}
        onClose={() => setOpen(false)}
        textKey="issueShort"
        searchList={onChoose}
      />
    </>
  );
}
