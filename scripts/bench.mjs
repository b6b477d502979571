/**
 * `npm run bench`: how fast the app opens and scrolls on a slow phone, beside a page with nothing but React Native. Both
 * are exported and run in Chromium with the processor slowed four times.
 */
import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';

import { ensureChromium, ensureFonts, ensurePackages, findChromium, projectFolder } from './setup.mjs';

ensurePackages();
ensureFonts();
ensureChromium();
const { chromium } = await import('@playwright/test');

const SLOWER = 4;
const STARTS = 5;
const NEWSPAPERS = 1000;
/** Points in a second: a quick thumb that doesn't stop to read. */
const SPEED = 3000;
const LATE = 33;

const SANDBOX_PORT = '8195';
const pages = {
  app: { folder: 'dist-bench', port: '8196', firstText: '期开奖结果' },
  bare: { folder: 'dist-bench-bare', port: '8197', firstText: 'Ready' },
};

const environment = {
  ...process.env,
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  SANDBOX_PORT,
  SANDBOX_QUIET: '1',
};

const children = [];
const start = (...args) => {
  const child = spawn(process.execPath, args, { env: environment, stdio: ['ignore', 'ignore', 'inherit'] });
  children.push(child);
  return child;
};
process.on('exit', () => children.forEach(child => child.kill()));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1));

async function exportPage(project, folder) {
  const expo = `${projectFolder}node_modules/expo/bin/cli`;
  const args = [expo, 'export', '--platform', 'web', '--output-dir', `${projectFolder}${folder}`];
  const child = spawn(process.execPath, args, { cwd: project, env: environment });
  let output = '';
  child.stdout.on('data', data => (output += data));
  child.stderr.on('data', data => (output += data));
  const code = await new Promise(resolve => child.on('close', resolve));
  if (code !== 0) throw new Error(`The export of ${project} failed:\n${output}`);
}

async function answers(url) {
  for (let tries = 0; tries < 100; tries++) {
    if (
      await fetch(url).then(
        reply => reply.ok,
        () => false,
      )
    )
      return;
    await new Promise(resolve => setTimeout(resolve, 100));
  }
  throw new Error(`${url} does not answer.`);
}

/** A phone of its own each time, with nothing in its caches. */
async function openSlowly(browser, { port, firstText }) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
  });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const scripts = [];
  page.on('response', reply => reply.url().endsWith('.js') && scripts.push(new URL(reply.url()).pathname));

  await page.addInitScript(text => {
    const watch = new MutationObserver(() => {
      if (!document.body?.textContent.includes(text)) return;
      watch.disconnect();
      // Two frames later it is on the screen.
      requestAnimationFrame(() => requestAnimationFrame(() => (window.firstSeen = performance.now())));
    });
    watch.observe(document, { childList: true, subtree: true, characterData: true });
  }, firstText);
  await page.goto(`http://localhost:${port}/`);
  const firstSeen = await page.waitForFunction(() => window.firstSeen, null, { timeout: 60_000 });
  return { context, page, devtools, scripts: [...scripts], time: await firstSeen.jsonValue() };
}

const median = values => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

async function measureStart(browser, target) {
  const times = [];
  let scripts = [];
  for (let run = 0; run < STARTS; run++) {
    const opened = await openSlowly(browser, target);
    times.push(opened.time);
    scripts = opened.scripts;
    await opened.context.close();
  }
  const files = scripts.map(path => readFileSync(target.folder + path));
  const sum = sizes => sizes.reduce((total, size) => total + size, 0) / 1024;
  return {
    'first draw card, ms': median(times),
    'script, KB': sum(files.map(file => file.length)),
    'script, KB gzipped': sum(files.map(file => gzipSync(file).length)),
  };
}

/** Scrolls at an even speed until so many newspapers have gone by, and counts the frames that came late. */
async function measureScrolling(browser, target) {
  const { context, page, devtools } = await openSlowly(browser, target);
  let newspapers = target === pages.bare ? NEWSPAPERS : 0;
  page.on('response', async reply => {
    if (reply.request().method() === 'POST' && reply.url().includes('gameTypeNewspaperIssue/list')) newspapers += 10;
  });
  // What the app does at its start, and the announcements that come with it, are over by then.
  await page.waitForTimeout(6000);
  const close = page.getByRole('button', { name: '关闭', exact: true });
  if (await close.isVisible()) await close.tap();

  await page.evaluate(
    ({ speed, late }) => {
      const scroller = [...document.querySelectorAll('div')]
        .filter(element => getComputedStyle(element).overflowY === 'auto')
        .sort((a, b) => b.scrollHeight - a.scrollHeight)[0];
      const result = (window.scrolling = { frames: 0, late: 0, longest: 0, atEnd: false });
      let last = performance.now();
      let position = scroller.scrollTop;
      const step = now => {
        const passed = now - last;
        last = now;
        result.frames++;
        if (passed > late) result.late++;
        result.longest = Math.max(result.longest, passed);
        const end = scroller.scrollHeight - scroller.clientHeight;
        position = Math.min(position + (speed * Math.min(passed, 100)) / 1000, end);
        scroller.scrollTop = position;
        result.atEnd = position >= end;
        requestAnimationFrame(step);
      };
      requestAnimationFrame(step);
    },
    { speed: SPEED, late: LATE },
  );
  const deadline = Date.now() + 300_000;
  for (;;) {
    await page.waitForTimeout(200);
    const result = await page.evaluate(() => window.scrolling);
    if (Date.now() > deadline) throw new Error(`Only ${newspapers} newspapers came in five minutes.`);
    if (newspapers < NEWSPAPERS || !result.atEnd) continue;
    await devtools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await devtools.send('Runtime.getHeapUsage');
    const { nodes } = await devtools.send('Memory.getDOMCounters');
    await context.close();
    return {
      'late frames': result.late,
      'late frames, %': (100 * result.late) / result.frames,
      'longest frame, ms': result.longest,
      'memory after it, MB': usedSize / 1024 / 1024,
      'page nodes after it': nodes,
    };
  }
}

console.log('Exporting the app and the bare page...');
await Promise.all([
  exportPage(projectFolder, pages.app.folder),
  exportPage(`${projectFolder}scripts/bench`, pages.bare.folder),
]);
start('node_modules/tsx/dist/cli.mjs', 'sandbox/main.ts');
for (const { folder, port } of Object.values(pages)) start('e2e/serve.mjs', folder, port);
await Promise.all(
  [SANDBOX_PORT, pages.app.port, pages.bare.port].map(port => answers(`http://127.0.0.1:${port}/health`)),
);

const browser = await chromium.launch({ executablePath: findChromium() });
console.log(`Opening both ${STARTS} times, then scrolling through ${NEWSPAPERS} newspapers...`);
const figures = {};
for (const [name, target] of Object.entries(pages)) {
  figures[name] = { ...(await measureStart(browser, target)), ...(await measureScrolling(browser, target)) };
}
await browser.close();

const round = value => Math.round(value * 10) / 10;
console.table(
  Object.fromEntries(
    Object.entries(figures.app).map(([name, value]) => {
      const bare = figures.bare[name];
      return [name, { app: round(value), bare: round(bare), ratio: bare ? round(value / bare) : '-' }];
    }),
  ),
);
process.exit(0);
