/** Starts the exported Android bundle on a phone in Node and waits for its tabs: `tsx scripts/android/run.ts <folder>`. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';

import { startSandbox } from '../../sandbox/main';
import { createPhone, type NativeNode } from './phone';

/** Behind the ports of the browser tests, which run at the same time. */
const PORT = Number(process.env.SANDBOX_PORT ?? 7190) + 3;
/**
 * In milliseconds. With a look every 200 ms, that makes at most about 100 looks.
 */
const PATIENCE = 20000;
const TABS = ['星河彩苑', '发现', '淘料市场', '寻宝', '我的'];

async function run(folder: string) {
  const bundle = readdirSync(folder).find(file => file.endsWith('.js'));
  if (!bundle) throw new Error(`No bundle in ${folder}`);
  await startSandbox(PORT);
  const phone = createPhone(PORT, line => console.log('log:', line.slice(0, 500)));
  runInContext(readFileSync(join(folder, bundle), 'utf8'), createContext(phone.globals), { filename: bundle });
  phone.start();

  // Looks again while a tab is missing and time is left. The way out is `process.exit`: 0 once all
  // tabs are there, 1 when patience has run out.
  for (const start = Date.now(); ; ) {
    await new Promise(resolve => setTimeout(resolve, 200));
    const texts = phone.tree().flatMap(textsOf);
    // `includes` compares whole texts here, so a longer text that merely contains 发现 doesn't count
    // as that tab.
    const missing = TABS.filter(tab => !texts.includes(tab));
    if (missing.length && Date.now() - start < PATIENCE) continue;
    console.log('Texts on the screen:', texts.join(' | '));
    if (missing.length) console.error('The app did not get as far as its tabs. Missing:', missing.join(', '));
    process.exit(missing.length ? 1 : 0);
  }
}

/**
 * Keeps each view's text apart, the parent's before its children's. Joined into one string, the
 * tabs could no longer be compared as whole texts.
 */
const textsOf = (node: NativeNode): string[] => [
  ...(typeof node.props.text === 'string' ? [node.props.text] : []),
  ...node.children.flatMap(textsOf),
];

void run(join(process.argv[2] ?? 'dist-android', '_expo/static/js/android'));
