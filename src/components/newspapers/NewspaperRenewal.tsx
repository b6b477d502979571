import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { LotteryStore } from '@/stores';
import { useScrollWindow } from '@/ui/lists/WindowedScroll';

import { useOnceDrawn } from '../lotteries/useOnceDrawn';
import type { NewspaperFeed } from './NewspaperFeed';

/**
 * After each draw the newspapers of the next one take the place of those before. Whoever reads among them keeps them until
 * the page is back above the list. It shows nothing itself, and stands in the page beside the list.
 */
export const NewspaperRenewal = observer(function NewspaperRenewal({ newspapers }: { newspapers: NewspaperFeed }) {
  const page = useScrollWindow();
  const [isOld, setOld] = useState(false);
  useOnceDrawn(LotteryStore.choseLotteryType ?? '', () => setOld(true));

  useEffect(() => {
    if (!isOld) return;
    const renew = () => {
      if (page && page.offset > page.listTop) return;
      stop?.();
      setOld(false);
      void newspapers.reload();
    };
    const stop = page?.subscribe(renew);
    renew();
    return stop;
  }, [isOld, page, newspapers]);
  return null;
});
