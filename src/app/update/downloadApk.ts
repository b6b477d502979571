import { pause } from '@/lib/times';
import { apkInstaller } from '@/platform/apkInstaller';
import { deleteFile, download, isWritable, sizeOfFile } from '@/platform/downloads';
import { systemAlert } from '@/platform/systemAlert';

import { offerInstall } from './installApk';
import { requestStoragePermission } from './requestStoragePermission';

export type UpdateCallbacks = {
  onStart?: () => void;
  /** In whole percent. */
  onProgress?: (percent: number) => void;
  onSuccess?: (path: string) => void;
  onError?: (message: string) => void;
  onComplete?: () => void;
};

const FILE_NAME = 'app-latest.apk';
const NO_DIRECTORY = '无法访问存储目录，请检查存储权限';

/** How often a finished download is looked for, and how many milliseconds apart. */
const ATTEMPTS = 8;
const INTERVAL = 1500;

/** Downloads a new version and offers to install it. Every failure is shown to the user. */
export async function downloadApk(address: string, callbacks: UpdateCallbacks) {
  try {
    await attempt(address, callbacks);
  } catch (error) {
    const message = (error instanceof Error && error.message) || '未知错误';
    callbacks.onError?.(message);
    systemAlert('下载出错', message);
  } finally {
    callbacks.onComplete?.();
  }
}

async function attempt(address: string, { onStart, onProgress, onSuccess, onError }: UpdateCallbacks) {
  const fail = (message: string, text = message) => {
    onError?.(message);
    systemAlert('下载失败', text);
  };

  if (!(await requestStoragePermission())) {
    onError?.('需要存储权限才能下载APK文件');
    return;
  }
  const directory = apkInstaller?.downloadDirectories().find(isWritable);
  if (!directory) return fail(NO_DIRECTORY);

  const path = `${directory}/${FILE_NAME}`;
  deleteFile(path);
  onStart?.();
  const status = await download(address, path, onProgress);
  if (status !== 200) return fail(`下载失败，状态码: ${status}`, '请检查网络连接后重试');
  if (!(await fileExists(path))) {
    return fail(`下载完成但文件验证失败: ${path}`, '文件下载失败，可能是存储权限或磁盘空间不足');
  }
  onSuccess?.(path);
  await offerInstall(path);
}

/** The system may take a moment to write the file down. */
async function fileExists(path: string) {
  for (let look = 1; look <= ATTEMPTS; look++) {
    if (sizeOfFile(path) > 0) return true;
    if (look < ATTEMPTS) await pause(INTERVAL);
  }
  return false;
}
