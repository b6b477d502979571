/** Takes pictures of the phone's screen. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

import { type Browser, chromium, type Page } from '@playwright/test';

import { findChromium } from '../setup.mjs';
import { SCALE, WINDOW } from './device';
import { drawPage, type FindPicture } from './draw';
import type { Views } from './views';

export function createCamera(servicePort: number) {
  let browser: Promise<Browser> | undefined;
  let paper: Promise<Page> | undefined;
  const findPicture = pictureFinder(servicePort);
  return {
    /** Gives the picture's path. */
    async photo(views: Views, path: string) {
      browser ??= chromium.launch({ executablePath: findChromium() ?? undefined });
      views.settle();
      // All pictures are taken on one page: on a busy machine a new page needs seconds, and may still be white in its
      // picture.
      const viewport = { width: WINDOW.width * SCALE, height: WINDOW.height * SCALE };
      paper ??= (await browser).newPage({ viewport });
      const page = await paper;
      await page.setContent(drawPage(views, findPicture), { waitUntil: 'load' });
      // Two frames, or the picture may be taken before anything is drawn.
      await page.evaluate('new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done)))');
      await page.screenshot({ path });
      return path;
    },
    putAway: async () => (await browser)?.close(),
  };
}

/**
 * Finds where a browser can load a picture. The services have most; those that came with the app lie in `assets`, and
 * the app names them by their path there.
 */
function pictureFinder(servicePort: number): FindPicture {
  const shipped = new Map<string, { file: string; scale: number }>();
  for (const entry of readdirSync('assets', { recursive: true, withFileTypes: true })) {
    if (!entry.isFile()) continue;
    const file = join(entry.parentPath, entry.name);
    const name = file
      .replace(/(@[\d.]+x)?\.\w+$/, '')
      .toLowerCase()
      .replaceAll('/', '_')
      .replace(/[^a-z0-9_]/g, '');
    const scale = Number(/@([\d.]+)x/.exec(file)?.[1] ?? 1);
    if (scale <= SCALE && scale >= (shipped.get(name)?.scale ?? 0)) shipped.set(name, { file, scale });
  }
  const written = (file: string, type: string) => `data:image/${type};base64,${readFileSync(file, 'base64')}`;
  return uri => {
    if (uri.startsWith('data:')) return uri;
    if (uri.startsWith('file:')) return written(fileURLToPath(uri), 'jpeg');
    if (/^https?:/.test(uri)) return uri.replace(/(\.localhost):\d+/, `$1:${servicePort}`);
    const file = shipped.get(uri)?.file;
    return file && written(file, file.split('.').pop()!);
  };
}
