/** What is measured of a page in a browser whose processor is slowed. */
import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { tsImport } from 'tsx/esm/api';

const SLOWER = 4;
const STARTS = 5;
/** How long an answer takes on a mobile network, in milliseconds. */
const MOBILE = 150;
export const NEWSPAPERS = 1000;
export const MESSAGES = 5000;
/** How long the room is scrolled back, in milliseconds. */
const READING = 30_000;
/** Points in a second, as a quick thumb scrolls. */
const SPEED = 2000;
/** After so many milliseconds a frame counts as late. */
const LATE = 33;
/** How far the pages are scrolled to compare their work, in points: eighty screens. */
const WORKED = 80 * 844;
/** After so many milliseconds all that the start of a page has begun is over. */
const REST = 5000;

/** Each page opens in a browser context of its own, so that nothing is in its caches. */
async function openSlowly(browser, { port, firstText }, answersAfter = 0) {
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
  if (answersAfter) await holdUpServices(devtools, answersAfter);
  const scripts = [];
  page.on('response', reply => reply.url().endsWith('.js') && scripts.push(new URL(reply.url()).pathname));

  await page.addInitScript(text => {
    // The announcements would open over Home in the middle of the scrolling.
    const now = new Date();
    const date = [now.getFullYear(), now.getMonth() + 1, now.getDate()];
    localStorage.setItem('annViewNoShowTime', date.map(part => String(part).padStart(2, '0')).join('-'));

    const holder = `//*[text()[contains(., "${text}")]]`;
    const written = new MutationObserver(() => {
      const found = document.evaluate(holder, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE).singleNodeValue;
      if (!found) return;
      written.disconnect();
      shown.observe(found);
    });
    written.observe(document, { childList: true, subtree: true, characterData: true });
    // A text may be in the page and still hidden. One frame after this observer has seen it, it is on the screen.
    const shown = new IntersectionObserver(entries => {
      if (!entries.some(entry => entry.isIntersecting)) return;
      shown.disconnect();
      requestAnimationFrame(() => window.tellFirstSeen(performance.now()));
    });
  }, firstText);
  let tellFirstSeen;
  const firstSeen = new Promise(resolve => (tellFirstSeen = resolve));
  await page.exposeFunction('tellFirstSeen', tellFirstSeen);
  // Waiting for anything more would itself slow down the page.
  await page.goto(`http://localhost:${port}/`, { waitUntil: 'commit' });
  return { context, page, devtools, scripts, time: await firstSeen };
}

/**
 * Slows down the answers of the services only: a phone has the app's own files with it, and doesn't ask for permission
 * (OPTIONS) before a call.
 */
async function holdUpServices(devtools, time) {
  devtools.on('Fetch.requestPaused', ({ requestId, request }) => {
    const goOn = () => devtools.send('Fetch.continueRequest', { requestId }).catch(() => {});
    setTimeout(goOn, request.method === 'OPTIONS' ? 0 : time);
  });
  await devtools.send('Fetch.enable', { patterns: [{ urlPattern: '*.localhost:*' }] });
}

/** From the navigation until the first text that counts is seen, and how much code that took. */
export async function measureStart(browser, target) {
  const { time, scripts } = await medianStart(browser, target);
  const onMobileNetwork = await medianStart(browser, target, MOBILE);
  const files = scripts.map(path => readFileSync(target.folder + path));
  const kilobytes = sizes => sizes.reduce((total, size) => total + size, 0) / 1024;
  return {
    'first draw card, ms': time,
    'the same on a mobile network, ms': onMobileNetwork.time,
    'script, KB': kilobytes(files.map(file => file.length)),
    'script, KB gzipped': kilobytes(files.map(file => gzipSync(file).length)),
  };
}

async function medianStart(browser, target, answersAfter) {
  const starts = [];
  for (let run = 0; run < STARTS; run++) {
    const opened = await openSlowly(browser, target, answersAfter);
    starts.push(opened);
    await opened.context.close();
  }
  return starts.toSorted((a, b) => a.time - b.time)[Math.floor(STARTS / 2)];
}

/** Scrolls at an even speed until all newspapers have gone by, and counts the frames that came late. */
export async function measureScrolling(browser, target) {
  const opened = await openSlowly(browser, target);
  let newspapers = target.holdsAll ? NEWSPAPERS : 0;
  opened.page.on('response', reply => {
    const isPage = reply.url().includes('gameTypeNewspaperIssue/list') && reply.request().method() === 'POST';
    if (isPage) newspapers += 10;
  });
  return scrollUntil(opened, SPEED, ({ windowsLeft }) => newspapers >= NEWSPAPERS && windowsLeft <= 3);
}

/** The same in a room with so many messages, from the newest one back. */
export async function measureRoom(browser, target) {
  const opened = await openRoom(browser, target);
  const end = Date.now() + READING;
  return scrollUntil(opened, -SPEED, () => Date.now() > end);
}

async function openRoom(browser, target) {
  const opened = await openSlowly(browser, target);
  const { openScreen } = await tsImport('../../e2e/openScreen.ts', import.meta.url);
  await opened.page.route(/history\/messages$/, route =>
    route.fulfill({ json: { success: true, data: messages() }, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  await openScreen(opened.page, 'ChatRoomMainView', { roomId: '501', type: 'enterRoom' });
  await opened.page
    .getByText(`${MESSAGES - 1}:`)
    .first()
    .waitFor();
  return opened;
}

/**
 * How much processor time the main thread spends on scrolling, where the bare page's is 100. All three pages scroll at
 * the same time and at the processor's full speed: other work on the machine then slows down each alike, so the figures
 * hardly change from run to run.
 */
export async function compareWork(browser, { app, bare }) {
  const list = await openSlowly(browser, app);
  const plain = await openSlowly(browser, bare);
  const room = await openRoom(browser, app);
  await room.page.waitForTimeout(REST);
  const work = await Promise.all([workOf(list, SPEED), workOf(plain, SPEED), workOf(room, -SPEED)]);
  const [ofList, ofBare, ofRoom] = work.map(time => (100 * time) / work[1]);
  return { app: ofList, bare: ofBare, room: ofRoom };
}

async function workOf({ context, page, devtools }, speed) {
  const spent = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration').value;
  };
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  // This clock counts only the time in which the thread has the processor.
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const before = await spent();
  await page.evaluate(scroll, { speed, late: LATE, distance: WORKED });
  await page.waitForFunction(() => window.scrolling.isOver, undefined, { polling: 200, timeout: 300_000 });
  const work = (await spent()) - before;
  await context.close();
  return work;
}

/** Newest first: long and short ones, answers and pictures, by a handful of people. */
function messages() {
  const now = Date.now();
  return Array.from({ length: MESSAGES }, (_, place) => {
    const number = MESSAGES - place;
    const isPicture = number % 25 === 0;
    const msg = isPicture ? `chat/${number % 40}.jpg` : `${number}: ${'今晚看走势。'.repeat(1 + (number % 7))}`;
    return {
      msgId: `bench-${number}`,
      code: 3011,
      createTime: now - place * 60_000,
      body: { userId: String(1001 + (number % 16)), type: isPicture ? 1 : 0, msg },
      ...(number % 4 === 0 && { replyMsgId: `bench-${number - 1}` }),
    };
  });
}

async function scrollUntil({ context, page, devtools }, speed, isEnough) {
  await page.waitForTimeout(REST);
  await page.evaluate(scroll, { speed, late: LATE });

  const deadline = Date.now() + 300_000;
  let result;
  do {
    if (Date.now() > deadline) throw new Error('The list did not come to its end in five minutes.');
    await page.waitForTimeout(200);
    result = await page.evaluate(() => window.scrolling);
  } while (!isEnough(result));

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

/**
 * Runs in the page. With a distance it scrolls in equal steps, however late a frame is, so that each run has the same
 * work to do.
 */
function scroll({ speed, late, distance }) {
  const page = [...document.querySelectorAll('div')]
    .filter(element => getComputedStyle(element).overflowY === 'auto')
    .sort((a, b) => b.scrollHeight - a.scrollHeight)[0];
  const result = (window.scrolling = { frames: 0, late: 0, longest: 0, windowsLeft: Infinity, isOver: false });
  let left = distance ?? Infinity;
  let last = performance.now();

  const step = now => {
    const passed = now - last;
    last = now;
    result.frames++;
    if (passed > late) result.late++;
    result.longest = Math.max(result.longest, passed);

    const end = page.scrollHeight - page.clientHeight;
    const time = distance ? 1000 / 60 : Math.min(passed, 100);
    const position = Math.max(0, Math.min(page.scrollTop + (speed * time) / 1000, end));
    left -= Math.abs(position - page.scrollTop);
    page.scrollTop = position;
    result.windowsLeft = (speed > 0 ? end - position : position) / page.clientHeight;
    result.isOver = left <= 0;
    if (!result.isOver) requestAnimationFrame(step);
  };
  requestAnimationFrame(step);
}
