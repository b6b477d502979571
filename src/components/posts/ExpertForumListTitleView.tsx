import { memo } from 'react';

import type { ForumPostRecord } from '@/lib/records';

import { titleChips } from './titleChips';
import { TitleFlow } from './TitleFlow';

type Props = {
  sendData: ForumPostRecord;
  /** In design units. */
  viewWidth: number;
};

/** A post's title with its issue before it and its tags behind it. */
export const ExpertForumListTitleView = memo(({ sendData, viewWidth }: Props) => (
  <TitleFlow chips={titleChips(sendData, viewWidth)} viewWidth={viewWidth} />
));
