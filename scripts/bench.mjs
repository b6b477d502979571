/**
 * `npm run bench`: how fast the app opens and scrolls on a slow phone, beside a page with nothing but React Native. Both
 * are exported and run in Chromium with the processor slowed four times.
 */
import { spawn } from 'node:child_process';

import { compareWork, measureRoom, measureScrolling, measureStart, MESSAGES, NEWSPAPERS } from './bench/measure.mjs';
import { exportOf, unattended } from './expo.mjs';
import { takePorts } from './ports.mjs';
import { ensureChromium, ensureFonts, ensurePackages, findChromium, projectFolder } from './setup.mjs';

ensurePackages();
ensureFonts();
ensureChromium();
/**
 * Imported here and not at the top, since static imports are resolved before any line of this
 * module runs, and so before `ensurePackages()`.
 */
const { chromium } = await import('@playwright/test');

/**
 * The sandbox takes this port itself; the pages are served on fixed offsets from it, so with 4000
 * the app is on 4001 and the bare page on 4003.
 */
const port = await takePorts();
const SANDBOX_PORT = String(port);
const pages = {
  app: { project: projectFolder, folder: 'dist-bench', port: String(port + 1), firstText: '期开奖结果' },
  bare: {
    project: `${projectFolder}scripts/bench`,
    folder: 'dist-bench-bare',
    port: String(port + 3),
    firstText: 'Ready',
    holdsAll: true,
  },
};

const environment = { ...unattended, SANDBOX_PORT };

/**
 * Gathers what the export prints and shows it only on failure. It waits for `close`, not `exit`,
 * because only then have both streams ended and the output is complete.
 */
async function exportPage({ project, folder }) {
  const child = spawn(process.execPath, exportOf('web', folder), { cwd: project, env: environment });
  let output = '';
  child.stdout.on('data', data => (output += data));
  child.stderr.on('data', data => (output += data));
  const code = await new Promise(resolve => child.on('close', resolve));
  if (code !== 0) throw new Error(`The export of ${project} failed:\n${output}`);
}

const servers = [];
process.on('exit', () => servers.forEach(server => server.kill()));
// A signal's default action would end the process without the `exit` event, and the servers would
// live on.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1));

/**
 * Starts a server and returns once its `/health` answers with success. Between its 100 tries it
 * waits 100 ms, so it gives up after roughly ten seconds. A refused connection counts as "not
 * yet".
 */
async function serve(port, ...args) {
  servers.push(spawn(process.execPath, args, { env: environment, stdio: ['ignore', 'ignore', 'inherit'] }));
  for (let tries = 0; tries < 100; tries++) {
    const answers = await fetch(`http://127.0.0.1:${port}/health`).then(
      reply => reply.ok,
      () => false,
    );
    if (answers) return;
    await new Promise(resolve => setTimeout(resolve, 100));
  }
  throw new Error(`Nothing answers on port ${port}.`);
}

console.log('Exporting the app and the bare page...');
await Promise.all(Object.values(pages).map(exportPage));
await serve(SANDBOX_PORT, 'node_modules/tsx/dist/cli.mjs', 'sandbox/main.ts');
for (const { folder, port } of Object.values(pages)) await serve(port, 'e2e/serve.mjs', folder, port);

console.log(`Opening both, then scrolling through ${NEWSPAPERS} newspapers and a room with ${MESSAGES} messages...`);
const browser = await chromium.launch({ executablePath: findChromium() });
const figures = { app: {}, bare: {}, room: {} };
// App and bare page are measured right after each other, so that other work on the machine slows down both.
for (const [name, page] of Object.entries(pages)) Object.assign(figures[name], await measureStart(browser, page));
for (const [name, work] of Object.entries(await compareWork(browser, pages))) figures[name]['work of scrolling'] = work;
for (const [name, page] of Object.entries(pages)) Object.assign(figures[name], await measureScrolling(browser, page));
Object.assign(figures.room, await measureRoom(browser, pages.app));
await browser.close();

const round = value => Math.round(value * 10) / 10;
/**
 * The app's figures decide the rows: one that only the room or the bare page has is not shown.
 * Ratios come from unrounded values, such as 30 / 12 = 2.5; a bare figure of zero gives a dash
 * instead of Infinity.
 */
const rows = Object.entries(figures.app).map(([name, app]) => {
  const bare = figures.bare[name];
  const inRoom = name in figures.room ? round(figures.room[name]) : '-';
  return [name, { app: round(app), bare: round(bare), ratio: bare ? round(app / bare) : '-', room: inRoom }];
});
console.table(Object.fromEntries(rows));
console.log(`"work of scrolling" is the main thread's, the bare page's being 100. Unlike the late frames it hardly changes with
what else the machine does: compare it to see whether the app has become slower.`);
// Running child processes would keep Node alive; exiting explicitly fires the handler that kills
// them.
process.exit(0);
