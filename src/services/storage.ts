import AsyncStorage from '@react-native-async-storage/async-storage';

import { credentialStore } from '@/platform/credentialStore';

const SESSION_KEYS = ['accessToken', 'refreshToken'];

const storeOf = (key: string) => (SESSION_KEYS.includes(key) ? credentialStore : AsyncStorage);

/** Keeps a text on the device. A write that fails is lost, not thrown. */
export async function save(key: string, value: string) {
  try {
    await storeOf(key).setItem(key, value);
  } catch (error) {
    console.error(`Could not keep "${key}":`, error);
  }
}

/** The text kept under a key, or null. */
export async function load(key: string): Promise<string | null> {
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
    credentialStore.removeItem(key).catch(error => console.error(`Could not remove "${key}":`, error));
  }
}
