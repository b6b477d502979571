import AsyncStorage from '@react-native-async-storage/async-storage';

import { credentialStore } from '@/platform/credentialStore';

const SESSION_KEYS = ['accessToken', 'refreshToken'];

const storeOf = (key: string) => (SESSION_KEYS.includes(key) ? credentialStore : AsyncStorage);

/** The session's tokens while the app runs: on some phones the protected store refuses them, or can't give them back. */
const tokens = new Map<string, string>();

/** Keeps a text on the device. A failure is only logged. */
export async function save(key: string, value: string) {
  if (SESSION_KEYS.includes(key)) tokens.set(key, value);
  try {
    await storeOf(key).setItem(key, value);
  } catch (error) {
    console.error(`Could not keep "${key}":`, error);
  }
}

/** The text kept under a key, or null. */
export async function load(key: string): Promise<string | null> {
  try {
    return tokens.get(key) ?? (await storeOf(key).getItem(key));
  } catch (error) {
    console.error(`Could not read "${key}":`, error);
    return null;
  }
}

/** Forgets the session's tokens. */
export function clearUseInfo() {
  tokens.clear();
  for (const key of SESSION_KEYS) {
    credentialStore.removeItem(key).catch(error => console.error(`Could not remove "${key}":`, error));
  }
}
