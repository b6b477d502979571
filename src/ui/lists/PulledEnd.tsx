import { ListEnd } from './ListEnd';
import type { Pages } from './usePages';

type Props = {
  pages: Omit<Pages<unknown>, 'keyOf'> & { asksNext: boolean };
  /** While the next page is on its way. */
  waiting?: string;
};

/** The last line of a list that tells people to pull for more. */
export const PulledEnd = ({ pages, waiting = '上拉加载中...' }: Props) => {
  const { rows, ended, asksNext, failed, failure, retry } = pages;
  if (!rows.length) return null;
  const text = ended ? undefined : asksNext ? waiting : '上拉加载更多';
  return <ListEnd text={text} failure={failure} onRetry={failed ? retry : undefined} />;
};
