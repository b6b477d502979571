import * as SecureStore from 'expo-secure-store';

/** The phone's protected store; it holds the session's tokens. */
export const credentialStore = {
  getItem: (key: string) => SecureStore.getItemAsync(key),
  setItem: (key: string, value: string) => SecureStore.setItemAsync(key, value),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key),
};
