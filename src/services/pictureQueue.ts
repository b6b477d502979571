/** Enciphered pictures for lists: first come, first served, five at a time. */
import { getFullImageUrlNew } from './pictureUrls';

const AT_ONCE = 5;

/** In points; a width of -1 asks for the picture as it is. */
type Size = { width?: number; height?: number };
type Options = Size & { whileKept?: boolean };

type Request = {
  imagePath: string;
  controller: AbortController;
  options: Options;
  resolve: (picture: string) => void;
  reject: (reason: Error) => void;
};

const waiting: Request[] = [];
let running = 0;

/**
 * The picture as a source for a picture view, or nothing when it can't be loaded or is no longer wanted. Only a request
 * without a path and one that was aborted before its turn are refused.
 */
export function fetchImageWithLimit(
  imagePath: string | null | undefined,
  controller: AbortController,
  options: Options = {},
) {
  return new Promise<string>((resolve, reject) => {
    if (!imagePath) return reject(new Error('Empty image path'));
    waiting.push({ imagePath, controller, options, resolve, reject });
    startNext();
  });
}

function startNext() {
  while (running < AT_ONCE) {
    const next = waiting.shift();
    if (!next) return;
    if (next.controller.signal.aborted) next.reject(new Error('Request aborted'));
    else void run(next);
  }
}

async function run({ imagePath, controller, options, resolve }: Request) {
  running++;
  const [width, height] = [options.width, options.height].map(length => Math.ceil(length ?? 0));
  resolve(await getFullImageUrlNew(imagePath, { ...options, width, height, signal: controller.signal }));
  running--;
  startNext();
}

/** All pictures of a viewer at once, in their order; one that can't be loaded has an empty `uri`. */
export const processImageData = (items: readonly { uri: string }[], signal?: AbortSignal, size: Size = {}) =>
  Promise.all(items.map(async ({ uri }) => ({ uri: await getFullImageUrlNew(uri, { ...size, signal }) })));
