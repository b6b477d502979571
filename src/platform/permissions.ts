import { PermissionsAndroid, type Rationale } from 'react-native';

export type PermissionName =
  'CAMERA' | 'POST_NOTIFICATIONS' | 'READ_MEDIA_IMAGES' | 'RECORD_AUDIO' | 'WRITE_EXTERNAL_STORAGE';
export type PermissionState = 'granted' | 'denied' | 'blocked';

/** Asks for a permission. Where the system wants a reason, that shows first. */
export async function requestPermission(name: PermissionName, reason?: Rationale) {
  return (await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS[name], reason)) === 'granted';
}

/** Asks for several at once, and returns whether all are granted. */
export async function requestPermissions(names: PermissionName[]) {
  const states = await PermissionsAndroid.requestMultiple(names.map(name => PermissionsAndroid.PERMISSIONS[name]));
  return Object.values(states).every(state => state === 'granted');
}

/**
 * Whether the app may write to shared folders, before Android 13. Only this library can tell that a refusal is
 * permanent.
 */
export async function storagePermission({ ask }: { ask: boolean }): Promise<PermissionState> {
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-media-library');
  const { granted, canAskAgain } = await (ask ? requestPermissionsAsync(true) : getPermissionsAsync(true));
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}
