/*
 * Shows short messages near the bottom of the page, one at a time, by chaining each onto the
 * promise of the one before.
 */
import { pause } from '@/lib/times';

const LOOK =
  'position:fixed;left:50%;bottom:72px;transform:translateX(-50%);width:max-content;max-width:300px;z-index:99999;padding:10px 18px;' +
  'border-radius:20px;background:#333;color:#fff;font:14px/20px sans-serif;text-align:center;pointer-events:none';

const SHOWN_FOR = 3500;

/** Browsers have none: this one looks like the phone's. Messages follow one another. */
let last = Promise.resolve();
export function systemToast(text: string) {
  // The third of three calls made at once appears after two pauses of `SHOWN_FOR`.
  last = last.then(() => show(text));
}

async function show(text: string) {
  const toast = document.createElement('div');
  toast.style.cssText = LOOK;
  toast.textContent = text;
  toast.setAttribute('role', 'status');
  document.body.append(toast);
  await pause(SHOWN_FOR);
  toast.remove();
}
