/** `npm start`: the services and the app, ready to be opened in a browser. */
import { spawn } from 'node:child_process';

import { ensureFonts, ensureMediaGateway, ensurePackages } from './setup.mjs';

ensurePackages();
ensureFonts();
ensureMediaGateway();

const appPort = process.env.PORT ?? '8081';
const sandboxPort = process.env.SANDBOX_PORT ?? '8090';
const environment = {
  ...process.env,
  SANDBOX_PORT: sandboxPort,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  BROWSER: 'none',
};

const run = (...args) => {
  const child = spawn(process.execPath, args, { stdio: 'inherit', env: environment });
  child.on('exit', code => stop(code ?? 1));
  return child;
};

const children = [
  run('node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'sandbox/main.ts'),
  run('node_modules/expo/bin/cli', 'start', '--port', appPort),
];

function stop(code) {
  for (const child of children) child.kill();
  process.exit(code);
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

const address = `http://localhost:${appPort}`;
await firstAnswer(address);
// The first page is compiled when it is first asked for: ask now, so that whoever opens it waits less.
const page = await (await fetch(address)).text();
const script = page.match(/src="([^"]+\.bundle[^"]*)"/)?.[1];
if (script) await fetch(new URL(script.replaceAll('&amp;', '&'), address)).then(answer => answer.text());

console.log(`
  The app:       ${address}
  Demo account:  13800138000, password abc123 (every SMS code is 123456)
`);

async function firstAnswer(url) {
  for (;;) {
    const answered = await fetch(url).then(
      () => true,
      () => false,
    );
    if (answered) return;
    await new Promise(resolve => setTimeout(resolve, 300));
  }
}
