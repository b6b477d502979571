/**
 * Installs a downloaded version. The user leaves the app twice on the way, for the permission to install and for the
 * system's installer; what was going on is remembered until they come back.
 */
import { apkInstaller, restartApp } from '@/platform/apkInstaller';
import { onReturnToApp } from '@/platform/appState';
import { confirmed } from '@/platform/confirmed';
import { deleteFile, sizeOfFile } from '@/platform/downloads';
import { systemAlert } from '@/platform/systemAlert';

/** From the user's consent until the restart. */
let isInstalling = false;
/** The file for which the user went to grant the permission. */
let waitingFile: string | null = null;
let returns: { remove(): void } | null = null;

const RESTART_AFTER_START = 5000;
const RESTART_AFTER_RETURN = 2000;

export async function offerInstall(path: string) {
  if (await mayInstall(path)) {
    void installWhenConfirmed(path);
  } else if (!waitingFile) {
    systemAlert('权限不足', '需要"安装未知应用"权限才能安装APK文件。请在系统设置中授予权限后重新尝试下载安装。');
  }
}

/** Sends the user to the settings where the permission is missing; `continueInstall` goes on from there. */
async function mayInstall(path: string) {
  if (isAllowed()) return true;
  const toSettings = await confirmed(
    '需要安装权限',
    '应用需要"安装未知应用"权限才能安装APK文件。点击"前往设置"将跳转到系统设置页面，请开启权限后返回应用即可自动继续安装。',
    '前往设置',
  );
  if (!toSettings) return false;
  waitingFile = path;
  followReturns();
  try {
    apkInstaller?.requestInstallPermission();
  } catch {
    waitingFile = null;
  }
  return false;
}

function isAllowed() {
  try {
    return apkInstaller?.canRequestPackageInstalls() ?? true;
  } catch {
    // The system's installer asks once more.
    return true;
  }
}

async function installWhenConfirmed(path: string) {
  isInstalling = await confirmed('下载完成', '点击确定开始安装应用，安装完成后将自动重启应用。', '确定');
  if (!isInstalling) return;
  followReturns();
  isInstalling = await install(path);
  if (isInstalling) setTimeout(restartOnce, RESTART_AFTER_START);
}

function followReturns() {
  returns ??= onReturnToApp(() => {
    if (isInstalling) setTimeout(restartOnce, RESTART_AFTER_RETURN);
    else if (waitingFile) void continueInstall(waitingFile);
  });
}

function restartOnce() {
  if (!isInstalling) return;
  isInstalling = false;
  void restartApp();
}

/** The user is back from the settings. Without the permission, the next return asks again. */
async function continueInstall(path: string) {
  if (!isAllowed()) return;
  waitingFile = null;
  returns?.remove();
  returns = null;
  const text = '检测到您已授予安装权限，现在可以继续安装应用。';
  if (await confirmed('权限已授予', text, '立即安装', '稍后安装')) await install(path);
}

/** Starts the system's installer; a failure is told to the user. */
async function install(path: string) {
  try {
    if (!sizeOfFile(path)) throw new Error('APK文件不存在');
    if (await apkInstaller?.installApk(path)) return true;
    // Deleted, so that nobody installs it by hand.
    deleteFile(path);
    systemAlert('安装失败', '下载的文件不是本应用的安装包，已被删除。');
  } catch (error) {
    const reason = (error instanceof Error && error.message) || '未知错误';
    systemAlert('安装失败', `安装过程中出现错误: ${reason}。\n\n您可以手动前往下载文件夹安装APK文件：\n${path}`);
  }
  return false;
}
