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

/** The header by which a request names the device. Android refuses requests whose headers hold more than plain ASCII. */
export async function userAgentHeader(): Promise<Record<string, string>> {
  return { 'User-Agent': (await getUserAgent()).replace(/[^ -~]/g, '') };
}
