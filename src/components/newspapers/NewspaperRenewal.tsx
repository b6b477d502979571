import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';

import { spread } from '@/services/keepTrying';
import { LotteryStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useScrollWindow } from '@/ui/lists/WindowedScroll';

import { useOnceDrawn } from '../lotteries/useOnceDrawn';
import type { NewspaperFeed } from './NewspaperFeed';

/** Newspapers that are late are asked for again after pauses that double, up to the longest: some never come. */
const FIRST_PAUSE = 5 * 60_000;
const LONGEST_PAUSE = 60 * 60_000;
/** Whoever opens one newspaper after another comes back often: that asks again only after so many milliseconds. */
const SHORTEST_PAUSE = 60_000;

/**
 * After each draw the newspapers of the next one take the place of those before, as soon as they are out. Whoever reads
 * among them keeps them until the page is back above the list. It shows nothing itself, and stands in the page beside the
 * list.
 */
export const NewspaperRenewal = observer(function NewspaperRenewal({ newspapers }: { newspapers: NewspaperFeed }) {
  const page = useScrollWindow();
  const [isOld, setOld] = useState(false);
  const { isPast } = newspapers;
  useOnceDrawn(LotteryStore.choseLotteryType ?? '', () => setOld(true));
  const lastAsked = useRef(0);
  useOnReturn(() => isPast && Date.now() - lastAsked.current > SHORTEST_PAUSE && setOld(true), { alsoToApp: true });
  // Not with `keepTrying`: nothing has failed, and a pull loads the newspapers anyway.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isPast || !isFocused) return;
    let timer: ReturnType<typeof setTimeout>;
    const askAfter = (pause: number) => {
      timer = setTimeout(() => {
        setOld(true);
        askAfter(Math.min(2 * pause, LONGEST_PAUSE));
      }, spread(pause));
    };
    askAfter(FIRST_PAUSE);
    return () => clearTimeout(timer);
  }, [isPast, isFocused]);

  useEffect(() => {
    if (!isOld) return;
    const renew = () => {
      if (page && page.offset > page.listTop) return;
      stop?.();
      setOld(false);
      lastAsked.current = Date.now();
      void newspapers.reload();
    };
    const stop = page?.subscribe(renew);
    renew();
    return stop;
  }, [isOld, page, newspapers]);
  return null;
});
