/*
 * Feeds network states by hand to `onNetworkBack` and counts how often it calls back.
 */
import type { NetworkState } from 'expo-network';
import { expect, it, vi } from 'vitest';

/**
 * The mock puts the listener under test here, so that the test can play Android's part.
 */
let become = (_: NetworkState) => {};
const first: NetworkState = { isConnected: false, isInternetReachable: false };

vi.mock('expo-network', () => ({
  getNetworkStateAsync: async () => first,
  addNetworkStateListener: (listener: typeof become) => {
    become = listener;
  },
}));

// The phone's own file: without its ending the browser's twin would come.
const { onNetworkBack } = await vi.importActual<typeof import('./network')>('./network.ts');

it('a network is back where the page that Android tests it with is blocked, too', async () => {
  const back = vi.fn();
  onNetworkBack(back);
  await Promise.resolve();
  const untested = { isConnected: true, isInternetReachable: false };
  // From step 0 the first state rises to 1 and counts, its repeat doesn't, nor does the fall to 0;
  // the last rise makes two.
  for (const state of [untested, untested, first, untested]) become(state);
  expect(back).toHaveBeenCalledTimes(2);
});
