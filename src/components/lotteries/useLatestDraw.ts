import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';

import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { drawTime } from '@/lib/times';
import { keepTrying } from '@/services/keepTrying';
import { isComplete, LotteryStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';

const CHECK_INTERVAL = 15_000;

/**
 * A lottery's latest draw. One that is missing or late is asked for until it comes, as long as the screen shows; while it
 * is being made, the store follows it by itself. Whoever comes back gets it as it is by then. For observers.
 */
export function useLatestDraw(code: LotteryTypeCode) {
  const draw = LotteryStore.latest.of(code);
  const [failed, setFailed] = useState(false);
  const reload = useCallback(async () => {
    setFailed(false);
    await LotteryStore.requestLotteryCurrentInfo(code);
    setFailed(!LotteryStore.latest.of(code));
  }, [code]);

  // Numbers are corrected now and then.
  useOnReturn(() => code && reload(), { alsoToApp: true });

  const isFollowed = !!draw && LotteryStore.isFollowing(code);
  const isFocused = useIsFocused();
  const outdated = useIsOutdated(draw);
  const isWanted = !!code && outdated && !isFollowed && isFocused;
  useEffect(() => {
    if (!isWanted) return;
    return keepTrying(async () => {
      await reload();
      return !isOutdated(LotteryStore.latest.of(code));
    });
  }, [code, isWanted, reload]);

  return { draw, isOutdated: outdated, failed, reload };
}

/** Checks the clock at intervals, since timers don't run while the phone sleeps. */
function useIsOutdated(draw: DrawRecord | null) {
  const [outdated, setOutdated] = useState(() => isOutdated(draw));
  useEffect(() => {
    const check = () => setOutdated(isOutdated(draw));
    check();
    const timer = setInterval(check, CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [draw]);
  return outdated;
}

function isOutdated(draw: DrawRecord | null) {
  const nextTime = drawTime(draw?.nextTime);
  return !isComplete(draw) || (nextTime > 0 && nextTime < Date.now());
}
