import { onNetworkBack } from '@/platform/network';

const LONGEST_PAUSE = 5 * 60_000;

type Options = {
  /** In milliseconds; the pauses double up to the longest. */
  firstPause?: number;
  longestPause?: number;
  /** It has just been tried: it begins with a pause. */
  hasFailed?: boolean;
};

/**
 * Does something until it succeeds: at once, then after pauses that grow, and as soon as there is a network again. Gives the
 * way to stop. For what the app asks for by itself: nobody may be looking.
 */
export function keepTrying(
  attempt: () => Promise<boolean>,
  { firstPause = 5_000, longestPause = LONGEST_PAUSE, hasFailed = false }: Options = {},
) {
  let pause = firstPause;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let trying = false;
  let done = false;
  const network = onNetworkBack(() => void run());

  const stop = () => {
    done = true;
    clearTimeout(timer);
    network.remove();
  };

  const run = async () => {
    if (trying || done) return;
    trying = true;
    clearTimeout(timer);
    const succeeded = await attempt().catch(() => false);
    trying = false;
    if (succeeded) return stop();
    if (!done) wait();
  };

  const wait = () => {
    timer = setTimeout(() => void run(), pause);
    pause = Math.min(2 * pause, longestPause);
  };

  if (hasFailed) wait();
  else void run();
  return stop;
}
