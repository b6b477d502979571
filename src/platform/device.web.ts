/*
 * Answers the app's questions about the device from the browser, the Expo config and local
 * storage.
 */
import Constants from 'expo-constants';

export const systemName = 'Web';
export const systemVersion = '';
export const apiLevel = 0;
export const appVersion = Constants.expoConfig?.version ?? '';

const ID_KEY = 'deviceId';

export function uniqueId() {
  const id = localStorage.getItem(ID_KEY) ?? Math.random().toString(36).slice(2);
  // Written back on each call, so an id drawn just now is found next time.
  localStorage.setItem(ID_KEY, id);
  return id;
}

export const getUserAgent = async () => navigator.userAgent;

/** A page may not set this header; the browser does. */
export const userAgentHeader = async (): Promise<Record<string, string>> => ({});
