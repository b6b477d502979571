import { apkInstaller } from '@/platform/apkInstaller';
import { openLink } from '@/ui/sharing/openLink';

import type { UpdateCallbacks } from './downloadApk';

/** Gets a new version of the app and has it installed. Where the app can't do that itself, the browser gets it. */
export async function downloadAndInstallApk(address: string, callbacks: UpdateCallbacks = {}) {
  if (!address || typeof address !== 'string') {
    callbacks.onError?.('下载地址无效');
    return;
  }
  if (apkInstaller) {
    const { downloadApk } = await import('./downloadApk');
    await downloadApk(address, callbacks);
  } else {
    callbacks.onStart?.();
    await openLink(address);
    callbacks.onComplete?.();
  }
}
