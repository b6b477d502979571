/** `npm test`: everything that must hold before a change lands. Independent checks run side by side. */
import { spawn } from 'node:child_process';

import { exportOf, unattended } from './expo.mjs';
import { takePorts } from './ports.mjs';
import { ensureChromium, ensureFonts, ensureMediaGateway, ensurePackages, findChromium } from './setup.mjs';

ensurePackages();
ensureFonts();
ensureChromium();
ensureMediaGateway();

const environment = {
  ...unattended,
  // The tests have services of their own, so that a running `npm start` is left alone.
  SANDBOX_PORT: String(await takePorts()),
  CHROMIUM_PATH: findChromium() ?? '',
};

const results = [];

/** Runs one command and shows its output once it has ended, so that checks don't talk over each other. */
function check(name, ...args) {
  const start = Date.now();
  return new Promise(resolve => {
    const child = spawn(process.execPath, args, { env: environment });
    const output = [];
    child.stdout.on('data', data => output.push(data));
    child.stderr.on('data', data => output.push(data));
    child.on('close', code => {
      const passed = code === 0;
      console.log(`\n=== ${passed ? 'passed' : 'FAILED'}: ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
      console.log(
        Buffer.concat(output)
          .toString()
          .trimEnd()
          .slice(passed ? -600 : -20000),
      );
      results.push(passed);
      resolve(passed);
    });
  });
}

async function inBrowser() {
  if (await check('web export', ...exportOf('web', 'dist-test'))) {
    await check('browser tests', 'node_modules/@playwright/test/cli.js', 'test');
  }
}

async function onAndroid() {
  if (await check('Android bundle', ...exportOf('android', 'dist-android'))) {
    const port = Number(environment.SANDBOX_PORT);
    const onPhone = (visitor, place) =>
      check(
        `screens on Android, as ${visitor}`,
        'node_modules/tsx/dist/cli.mjs',
        'scripts/android/check.ts',
        visitor,
        place,
      );
    // These ports come after those of the browser tests. Each phone needs three: its media gateway has the second one
    // after its services.
    await Promise.all([onPhone('member', port + 3), onPhone('guest', port + 6)]);
  }
}

async function inNode() {
  await check('types', 'node_modules/typescript/bin/tsc', '--noEmit');
  await check('lint', 'node_modules/eslint/bin/eslint.js', '.');
  await check('format', 'node_modules/prettier/bin/prettier.cjs', '--check', '--log-level', 'warn', '.');
  await check(
    'layers',
    'node_modules/dependency-cruiser/bin/dependency-cruise.mjs',
    'src',
    'sandbox',
    'scripts',
    '--config',
    '.dependency-cruiser.cjs',
  );
  await check('unit tests', 'node_modules/vitest/vitest.mjs', 'run');
}

await Promise.all([inNode(), inBrowser(), onAndroid()]);

const passed = results.filter(Boolean).length;
console.log(`\n${passed} passed, ${results.length - passed} failed`);
process.exit(passed === results.length ? 0 : 1);
