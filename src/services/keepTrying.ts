/**
 * How the app asks again by itself. Everything that does so uses this:
 *
 * - What is asked for again: what got no answer, or an error of the service itself (`isLost`).
 * - When: after pauses that double, and at once when the network is back, its screen shows again or a page is pulled down.
 *   From then on the pauses are short again.
 * - When not: while its screen is hidden, not even when the network is back, since many hidden screens would ask at the
 *   same moment; and while the app is in the background, where Android stops all timers.
 * - How long: until there is an answer, or until whoever began it calls the function that `keepTrying` returns.
 */
import { addEventListener } from '@/lib/events';
import { isLost, type Outcome } from '@/lib/records';
import { onNetworkBack } from '@/platform/network';

const LONGEST_PAUSE = 5 * 60_000;
/** Pauses up to this long are kept exactly. */
const SHORT_PAUSE = 10_000;

/** Phones that have lost a service at the same moment come back at different ones, so that they don't overload it again. */
export const spread = (pause: number) => (pause > SHORT_PAUSE ? pause * (0.5 + Math.random() / 2) : pause);

type Options = {
  /** The screen that needs it, if it is one alone: what `useContext(NavigationContext)` gives. */
  screen?: { isFocused(): boolean; addListener(event: 'focus', action: () => void): () => void };
  /** It has just failed: begin with a pause. */
  hasFailed?: boolean;
  /** In milliseconds. */
  firstPause?: number;
  longestPause?: number;
  /** After so many pauses wait for the network, the screen or a pull. */
  pauses?: number;
};

/** Does something until it gives true or an answer. During an attempt `isWanted` tells whether it has been stopped. */
export function keepTrying(
  attempt: (isWanted: () => boolean) => Promise<boolean | Outcome<unknown>>,
  { screen, hasFailed = false, firstPause = 5_000, longestPause = LONGEST_PAUSE, pauses = Infinity }: Options = {},
) {
  let length = firstPause;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let endPause = () => {};
  let listeners: { remove(): void }[] = [];
  let isStopped = false;

  const isHidden = () => screen?.isFocused() === false;

  const tryNow = () => {
    if (isHidden()) return;
    length = firstPause;
    endPause();
  };

  const listen = () => {
    listeners = [onNetworkBack(tryNow), addEventListener('pulledToRefresh', tryNow)];
    if (screen) listeners.push({ remove: screen.addListener('focus', tryNow) });
  };

  const pause = () =>
    new Promise<void>(resolve => {
      if (isStopped) return resolve();
      // Most things succeed at once, and cost nothing more.
      if (!listeners.length) listen();
      endPause = resolve;
      if (pauses-- <= 0) return;
      timer = setTimeout(() => isHidden() || resolve(), spread(length));
      length = Math.min(2 * length, longestPause);
    });

  const stop = () => {
    isStopped = true;
    clearTimeout(timer);
    listeners.forEach(listener => listener.remove());
  };

  const run = async () => {
    if (hasFailed) await pause();
    while (!isStopped && !isDone(await attempt(() => !isStopped).catch(() => false))) await pause();
    stop();
  };

  void run();
  return stop;
}

const isDone = (result: boolean | Outcome<unknown>) => (typeof result === 'boolean' ? result : !isLost(result));
