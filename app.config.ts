import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';

import { version } from './package.json';

/**
 * Android installs an update only if this number isn't lower than that of the installed app. 1.5.6 gives 1005006, so the
 * numbers follow each other as the versions do.
 */
function versionCodeOf(text: string) {
  const [, ...parts] = /^(\d{1,3})\.(\d{1,3})\.(\d{1,3})$/.exec(text)?.map(Number) ?? [];
  if (!parts.length) throw new Error(`The version in package.json must be three numbers below 1000, not "${text}"`);
  return parts.reduce((code, part) => code * 1000 + part);
}

const config: ExpoConfig = {
  name: '星河彩苑',
  slug: 'xinghe',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/launcher/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'com.veltrarnappclient.orvia',
    versionCode: versionCodeOf(version),
    adaptiveIcon: { foregroundImage: './assets/launcher/foreground.png', backgroundColor: '#34C759' },
    permissions: ['REQUEST_INSTALL_PACKAGES', 'POST_NOTIFICATIONS'],
    blockedPermissions: [
      // With this permission Android 14 reports the choice of "selected photos" as a refusal, though the app may save
      // pictures then.
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      // The package for calls asks to draw over other apps, which the app never does.
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
  },
  web: { bundler: 'metro', output: 'single', lang: 'zh-CN', favicon: './assets/launcher/icon.png' },
  plugins: [
    '@config-plugins/react-native-webrtc',
    ['expo-splash-screen', { image: './assets/launcher/splash.png', imageWidth: 200, backgroundColor: '#FFFFFF' }],
    [
      'expo-build-properties',
      {
        android: {
          // The services of a site may still answer over plain http, and links may lead to Telegram.
          usesCleartextTraffic: true,
          manifestQueries: {
            intent: [
              { action: 'VIEW', data: { scheme: 'http' } },
              { action: 'VIEW', data: { scheme: 'tg' } },
            ],
          },
        },
      },
    ],
    'expo-asset',
    'expo-image',
    ['expo-media-library', { granularPermissions: ['photo'] }],
    'expo-secure-store',
    'expo-video',
  ],
};

/**
 * Android 16 ignores the upright orientation on tablets and unfolded phones, unless the manifest has this property. Apps
 * made for Android 17 can't have it any more.
 */
export default withAndroidManifest(config, manifest => {
  const property = {
    $: { 'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY', 'android:value': 'true' },
  };
  const application: AndroidConfig.Manifest.ManifestApplication & { property?: (typeof property)[] } =
    AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
  // The manifest of an earlier build has it already.
  const others = application.property?.filter(({ $ }) => $['android:name'] !== property.$['android:name']) ?? [];
  application.property = [...others, property];
  return manifest;
});
