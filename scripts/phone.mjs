/** `npm run phone [names]`: photographs the named screens, or all, on a phone that exists only in Node. */
import { spawnSync } from 'node:child_process';

import { exportOf, unattended } from './expo.mjs';
import { takePorts } from './ports.mjs';
import { ensureChromium, ensureFonts, ensurePackages } from './setup.mjs';

ensurePackages();
ensureFonts();
ensureChromium();

const environment = { ...unattended, SANDBOX_PORT: String(await takePorts()) };

function run(args, output) {
  const { status } = spawnSync(process.execPath, args, { env: environment, stdio: ['ignore', output, 'inherit'] });
  if (status !== 0) process.exit(status ?? 1);
}

console.log('Building the Android app...');
run(exportOf('android', 'dist-android'), 'ignore');
run(['node_modules/tsx/dist/cli.mjs', 'scripts/android/photos.ts', ...process.argv.slice(2)], 'inherit');
