import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

const PAUSE = 60_000;

/** After the time of a draw, reloads at intervals until its numbers are there. */
export function useReloadOnceDrawn(isAwaited: boolean, time: number, reload: () => unknown) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isAwaited || !isFocused) return;
    const timer = setInterval(() => time < Date.now() && void reload(), PAUSE);
    return () => clearInterval(timer);
  }, [isAwaited, isFocused, time, reload]);
}
