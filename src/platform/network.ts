import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

/**
 * Nothing, a network, or one that Android has tested. Where the page for its test is blocked, a good one never gets further
 * than the second.
 */
const stepOf = ({ isConnected, isInternetReachable }: NetworkState) =>
  isConnected ? (isInternetReachable === false ? 1 : 2) : 0;

/** Whether the phone says that it has no network at all. */
export const isOffline = () =>
  getNetworkStateAsync().then(
    ({ isConnected }) => isConnected === false,
    () => false,
  );

/** Calls back each time that the phone has a network again. Android also tells whatever changes in one that stays. */
export function onNetworkBack(action: () => void) {
  let last: number | undefined;
  getNetworkStateAsync().then(
    state => (last ??= stepOf(state)),
    error => console.warn('The phone does not tell its network:', error),
  );
  return addNetworkStateListener(state => {
    const step = stepOf(state);
    const isBack = last !== undefined && step > last;
    last = step;
    if (isBack) action();
  });
}
