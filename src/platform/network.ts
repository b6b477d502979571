import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

/**
 * 0 without a network, 1 with one, 2 once Android has reached its own test page through it. Where that page is blocked, a
 * network that works stays at 1.
 */
const stepOf = ({ isConnected, isInternetReachable }: NetworkState) => {
  if (!isConnected) return 0;
  return isInternetReachable === false ? 1 : 2;
};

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
