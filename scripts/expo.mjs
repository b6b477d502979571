import { projectFolder } from './setup.mjs';

/**
 * For runs without anybody at the keyboard: Expo neither asks nor reports anything, and the sandbox logs nothing. An
 * Android app that is built with these settings runs only in Node, where what calls native code needs a stand-in
 * (`scripts/android/replaced`).
 */
export const unattended = {
  ...process.env,
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  SANDBOX_QUIET: '1',
  PHONE_IN_NODE: '1',
};

/** What Node runs to build the app: "web", or "android" as text, since Node can't run the phone's bytecode. */
export const exportOf = (platform, folder) => [
  `${projectFolder}node_modules/expo/bin/cli`,
  'export',
  '--platform',
  platform,
  '--output-dir',
  projectFolder + folder,
  ...(platform === 'android' ? ['--no-bytecode', '--no-minify'] : []),
];
