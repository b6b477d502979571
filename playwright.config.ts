import './sandbox/sameDay';

import { defineConfig } from '@playwright/test';

const sandboxPort = Number(process.env.SANDBOX_PORT ?? 7190);
const appPort = sandboxPort + 1;

// The tests drive the exported app at phone size, against services of their own.
export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.e2e.ts',
  fullyParallel: true,
  workers: 4,
  // Long, since some tests open several browsers, the machine may be busy, and no test measures speed.
  timeout: 240_000,
  expect: { timeout: 30_000 },
  reporter: [['list'], ['./e2e/lastSeen.ts']],
  use: {
    baseURL: `http://localhost:${appPort}`,
    viewport: { width: 390, height: 844 },
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH || '/usr/bin/chromium',
      // A fake microphone that beeps once a second, with its permission granted.
      args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
    },
  },
  webServer: [
    {
      command: 'node_modules/.bin/tsx --import ./sandbox/sameDay.ts sandbox/main.ts',
      url: `http://127.0.0.1:${sandboxPort}/health`,
      env: { SANDBOX_PORT: String(sandboxPort) },
    },
    { command: `node e2e/serve.mjs dist-test ${appPort}`, url: `http://127.0.0.1:${appPort}/` },
  ],
});
