import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';

const config: ExpoConfig = {
  name: '星河彩苑',
  slug: 'xinghe',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/launcher/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'com.veltrarnappclient.orvia',
    adaptiveIcon: { foregroundImage: './assets/launcher/foreground.png', backgroundColor: '#34C759' },
    permissions: ['REQUEST_INSTALL_PACKAGES', 'POST_NOTIFICATIONS'],
    blockedPermissions: [
      // With it, Android 14 calls the choice of "selected photos" a refusal, though pictures may be saved then.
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
 * Android 16 turns the app on tablets and unfolded phones all the same, unless the manifest says that it can't be turned.
 * Apps for Android 17 can't say so any more.
 */
export default withAndroidManifest(config, manifest => {
  const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
  const application: AndroidConfig.Manifest.ManifestApplication & { property?: object[] } =
    AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
  application.property = [...(application.property ?? []), { $: { 'android:name': name, 'android:value': 'true' } }];
  return manifest;
});
