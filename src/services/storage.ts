import AsyncStorage from '@react-native-async-storage/async-storage';

import { credentialStore } from '@/platform/credentialStore';

const SESSION_KEYS = ['accessToken', 'refreshToken'];

const storeOf = (key: string) => (SESSION_KEYS.includes(key) ? credentialStore : AsyncStorage);

/**
 * The session's tokens while the app runs, or null once they are forgotten: on some phones the protected store refuses to
 * keep them, to give them back or to remove them.
 */
const tokens = new Map<string, string | null>();

/** Keeps a text on the device. A failure is only logged. */
export async function save(key: string, value: string) {
  const isToken = SESSION_KEYS.includes(key);
  if (isToken) tokens.set(key, value);
  try {
    await storeOf(key).setItem(key, value);
  } catch (error) {
    console.error(`Could not keep "${key}":`, error);
    // What is still there belongs to an earlier session, and the next start would restore that one.
    if (isToken) removeToken(key);
  }
}

/** The text kept under a key, or null. */
export async function load(key: string): Promise<string | null> {
  const token = tokens.get(key);
  if (token !== undefined) return token;
  try {
    return await storeOf(key).getItem(key);
  } catch (error) {
    console.error(`Could not read "${key}":`, error);
    return null;
  }
}

/** Forgets the session's tokens. */
export function clearUseInfo() {
  for (const key of SESSION_KEYS) {
    tokens.set(key, null);
    removeToken(key);
  }
}

const removeToken = (key: string) =>
  void credentialStore.removeItem(key).catch(error => console.error(`Could not remove "${key}":`, error));
