/** `npm run phone [names]`: photographs the named screens, or all, on a phone that exists only in Node. */
import { spawnSync } from 'node:child_process';

import { ensureChromium, ensureFonts, ensurePackages } from './setup.mjs';

ensurePackages();
ensureFonts();
ensureChromium();

const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', SANDBOX_QUIET: '1' };

function run(args, output) {
  const { status } = spawnSync(process.execPath, args, { env, stdio: ['ignore', output, 'inherit'] });
  if (status !== 0) process.exit(status ?? 1);
}

console.log('Building the Android app...');
const asText = ['--no-bytecode', '--no-minify'];
run(
  ['node_modules/expo/bin/cli', 'export', '--platform', 'android', '--output-dir', 'dist-android', ...asText],
  'ignore',
);
run(['node_modules/tsx/dist/cli.mjs', 'scripts/android/photos.ts', ...process.argv.slice(2)], 'inherit');
