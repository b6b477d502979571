import { addNetworkStateListener } from 'expo-network';

/** Calls back each time that the phone has a network again. */
export const onNetworkBack = (action: () => void) =>
  addNetworkStateListener(({ isConnected, isInternetReachable }) => {
    if (isConnected && isInternetReachable !== false) action();
  });
