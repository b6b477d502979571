import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

const isThere = ({ isConnected, isInternetReachable }: NetworkState) => !!isConnected && isInternetReachable !== false;

/** Whether the phone says that it has no network at all. */
export const isOffline = () =>
  getNetworkStateAsync().then(
    ({ isConnected }) => isConnected === false,
    () => false,
  );

/** Calls back each time that the phone has a network again. Android also tells whatever changes in one that stays. */
export function onNetworkBack(action: () => void) {
  let wasThere: boolean | undefined;
  getNetworkStateAsync().then(
    state => (wasThere ??= isThere(state)),
    error => console.warn('The phone does not tell its network:', error),
  );
  return addNetworkStateListener(state => {
    const isBack = wasThere === false && isThere(state);
    wasThere = isThere(state);
    if (isBack) action();
  });
}
