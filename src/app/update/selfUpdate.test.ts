import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import type { AlertButton } from '@/platform/systemAlert';

/** A phone that does what a test says. */
const phone = {
  apiLevel: 34,
  storage: ['granted'],
  writable: ['/own/Download', '/shared'],
  status: 200,
  size: 1000,
  mayInstall: true,
  install: async () => true,
};
const atStart = { ...phone };
const restart = vi.fn();
let comeBack = () => {};

/** The system's dialogs. The user presses the button that carries one of these texts. */
let pressed: string[] = [];
let dialogs: { title: string; text: string }[] = [];

vi.mock('@/platform/apkInstaller', () => ({
  apkInstaller: {
    downloadDirectories: () => ['/own/Download', '/shared', '/documents'],
    canRequestPackageInstalls: () => phone.mayInstall,
    requestInstallPermission: () => {},
    installApk: () => phone.install(),
  },
  restartApp: restart,
}));
vi.mock('@/platform/device', () => ({
  get apiLevel() {
    return phone.apiLevel;
  },
}));
vi.mock('@/platform/permissions', () => ({
  requestPermission: async () => false,
  storagePermission: async () => phone.storage.shift(),
}));
vi.mock('@/platform/downloads', () => ({
  isWritable: (directory: string) => phone.writable.includes(directory),
  deleteFile: () => {},
  sizeOfFile: () => phone.size,
  download: async () => phone.status,
}));
vi.mock('@/platform/appState', () => ({
  onReturnToApp: (action: () => void) => {
    comeBack = action;
    return { remove: () => (comeBack = () => {}) };
  },
}));
vi.mock('@/platform/systemAlert', () => ({
  systemAlert: (title: string, text: string, buttons: AlertButton[] = []) => {
    dialogs.push({ title, text });
    buttons.find(button => pressed.includes(button.text))?.onPress?.();
  },
}));

beforeEach(() => {
  vi.useFakeTimers();
  // The updater remembers what is going on: each test starts the app again.
  vi.resetModules();
  Object.assign(phone, atStart, { storage: ['granted'] });
  restart.mockClear();
  comeBack = () => {};
  pressed = ['确定'];
  dialogs = [];
});
afterEach(() => vi.useRealTimers());

/** Runs an update until nothing more happens by itself; gives what its caller hears. */
async function update() {
  const heard: string[] = [];
  const { downloadAndInstallApk } = await import('./selfUpdate');
  const done = downloadAndInstallApk('https://site/app.apk', {
    onSuccess: path => heard.push(path),
    onError: message => heard.push(message),
    onComplete: () => heard.push('complete'),
  });
  await vi.dynamicImportSettled();
  await vi.advanceTimersByTimeAsync(11_000);
  await done;
  return heard;
}

async function returnToApp() {
  comeBack();
  await vi.advanceTimersByTimeAsync(10_000);
}

const lastDialog = () => dialogs.at(-1);

it('installs the download and restarts once', async () => {
  expect(await update()).toEqual(['/own/Download/app-latest.apk', 'complete']);
  expect(restart).toHaveBeenCalledOnce();
  await returnToApp();
  expect(restart).toHaveBeenCalledOnce();
  expect(dialogs).toHaveLength(1);
});

it('does not restart when nothing is being installed', async () => {
  const endings: [change: Partial<typeof phone>, press: string, dialog: string][] = [
    [{}, '取消', '下载完成'],
    [{ install: async () => false }, '确定', '安装失败'],
    [{ install: () => Promise.reject(new Error('disk')) }, '确定', '安装失败'],
  ];
  for (const [change, press, dialog] of endings) {
    Object.assign(phone, atStart, change);
    pressed = [press];
    await update();
    expect(lastDialog()?.title).toBe(dialog);
    await returnToApp();
  }
  expect(restart).not.toHaveBeenCalled();
  expect(lastDialog()?.text).toBe(
    '安装过程中出现错误: disk。\n\n您可以手动前往下载文件夹安装APK文件：\n/own/Download/app-latest.apk',
  );
});

it('says why there is no download', async () => {
  const cases: [change: Partial<typeof phone>, heard: string, dialog: string | undefined][] = [
    [{ writable: [] }, '无法访问存储目录，请检查存储权限', '下载失败'],
    [{ status: 404 }, '下载失败，状态码: 404', '下载失败'],
    [{ size: 0 }, '下载完成但文件验证失败: /own/Download/app-latest.apk', '下载失败'],
    [{ apiLevel: 32, storage: ['denied', 'denied'] }, '需要存储权限才能下载APK文件', undefined],
    [{ apiLevel: 32, storage: ['denied', 'blocked'] }, '需要存储权限才能下载APK文件', '权限被拒绝'],
    [{ apiLevel: 32, storage: ['blocked'] }, '需要存储权限才能下载APK文件', '需要存储权限'],
  ];
  pressed = ['取消'];
  for (const [change, heard, dialog] of cases) {
    dialogs = [];
    Object.assign(phone, atStart, change);
    expect(await update()).toEqual([heard, 'complete']);
    expect(dialogs.map(({ title }) => title)).toEqual(dialog ? [dialog] : []);
  }
});

it('goes on when the user comes back with the permission to install', async () => {
  phone.mayInstall = false;
  pressed = ['取消'];
  await update();
  expect(lastDialog()?.title).toBe('权限不足');

  pressed = ['前往设置', '立即安装'];
  await update();
  await returnToApp();
  expect(lastDialog()?.title).toBe('需要安装权限');

  phone.mayInstall = true;
  const install = vi.spyOn(phone, 'install');
  await returnToApp();
  await returnToApp();
  expect(lastDialog()?.title).toBe('权限已授予');
  expect(install).toHaveBeenCalledOnce();
  expect(restart).not.toHaveBeenCalled();
});
