/**
 * Relies on the browser's own online flag and event; without a `navigator` the app counts as
 * online.
 */
export const isOffline = async () => globalThis.navigator?.onLine === false;

export function onNetworkBack(action: () => void) {
  window.addEventListener('online', action);
  return { remove: () => window.removeEventListener('online', action) };
}
