import { Image } from 'expo-image';

/** The pictures that were shown, the latest at the end. */
const shown = new Set<string>();
let limit = Infinity;

/** From now on, when more than `max` different pictures have been shown, the memory that they take is given back. */
export function initFastImageCacheManager(max = 200) {
  limit = max;
}

export function trackImageUsage(address: string) {
  if (!address) return;
  shown.delete(address);
  shown.add(address);
  if (shown.size > limit) freeMemory();
}

function freeMemory() {
  const older = [...shown].slice(0, -Math.floor(limit / 2));
  for (const address of older) shown.delete(address);
  Image.clearMemoryCache().catch(error => console.warn('The pictures keep their memory:', error));
}
