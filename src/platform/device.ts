import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export const systemName = 'Android';
export const systemVersion = Device.osVersion ?? '';
export const apiLevel = Number(Platform.Version);
export const appVersion = Application.nativeApplicationVersion ?? '';

export const uniqueId = () => Application.getAndroidId();

let userAgent: Promise<string | null> | undefined;

/** What the phone's web views call themselves; asked once. */
export async function getUserAgent() {
  userAgent ??= Constants.getWebViewUserAgentAsync();
  return (await userAgent) ?? '';
}

/** The header by which a request names the device. */
export const userAgentHeader = async (): Promise<Record<string, string>> => ({ 'User-Agent': await getUserAgent() });
