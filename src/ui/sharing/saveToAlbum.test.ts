/*
 * Runs the real saving, permission choice and toasts against a pretended phone. The mocks read the
 * switches of `phone` at each call and record in it what was saved, said or left behind. Each test
 * flips switches, saves, and compares these records.
 */
import { beforeEach, expect, it, vi } from 'vitest';

import { ToastManager } from '../overlays/Toast';
import { albumPermission, type PictureKind } from './albumPermission';
import { downloadImageToAlbum, saveQRCodeToAlbum } from './saveToAlbum';

/**
 * Vitest lifts `vi.mock` above the imports, so what its factories use must be hoisted as well.
 */
const phone = vi.hoisted(() => ({
  granted: true,
  reachable: true,
  hasRoom: true,
  /** Temporary files. */
  files: [] as string[],
  saved: [] as [name: string, album?: string][],
  systemToasts: [] as string[],
}));

vi.mock('@/platform/permissions', () => ({ requestPermission: async () => phone.granted }));
vi.mock('@/platform/systemToast', () => ({ systemToast: (text: string) => phone.systemToasts.push(text) }));
// `keepPicture` lists a file and `discard` takes it off again, so a name left in `files` means
// that a temporary picture was not cleaned up.
vi.mock('@/platform/album', () => ({
  keepPicture: async (_: string, name: string) => {
    if (!phone.reachable) throw new Error('404');
    phone.files.push(name);
    return { name, discard: () => phone.files.splice(phone.files.indexOf(name), 1) };
  },
  addToGallery: async ({ name }: { name: string }, album?: string) => {
    if (!phone.hasRoom) throw new Error('full');
    phone.saved.push([name, album]);
  },
}));

let toasts: string[] = [];
ToastManager.subscribe(toast => void (toast && toasts.push(toast.message)));

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Assigns into the same object, since the mocks hold on to it.
  Object.assign(phone, { granted: true, reachable: true, hasRoom: true, files: [], saved: [], systemToasts: [] });
  toasts = [];
});

it('asks for what each version of Android needs', () => {
  const asked = (level: number) =>
    (['qrCode', 'data', 'web'] as PictureKind[]).map(kind => albumPermission(kind, level));
  const [images, write] = ['READ_MEDIA_IMAGES', 'WRITE_EXTERNAL_STORAGE'];
  expect(asked(34)).toEqual([images, images, null]);
  expect(asked(33)).toEqual([images, images, null]);
  expect(asked(32)).toEqual([null, null, null]);
  expect(asked(30)).toEqual([null, null, null]);
  expect(asked(28)).toEqual([write, write, write]);
});

it('saves pictures under names of its own', async () => {
  // An ending after the question mark doesn't count, so this one falls back to jpg.
  await downloadImageToAlbum('https://img.example/tk/../..?name=x.png');
  const gif = 'https://img.example/a.GIF?size=2';
  // Two calls at once for the same address share one saving: the list below has a single gif, and
  // one toast for both.
  await Promise.all([downloadImageToAlbum(gif), downloadImageToAlbum(gif)]);
  await downloadImageToAlbum('data:image/png;base64,AAAA');
  const options = { filePrefix: 'profile_qrcode', showSuccessToast: false };
  expect(await saveQRCodeToAlbum('AAAA', options)).toEqual({ success: true, message: '已保存到相册' });
  expect(phone.saved.map(([name, album]) => [name.replace(/\d+/, '#'), album])).toEqual([
    ['image_#.jpg', undefined],
    ['image_#.gif', undefined],
    ['image_#.png', undefined],
    ['profile_qrcode_#.png', '星河彩苑'],
  ]);
  expect(toasts).toEqual(['下载成功', '下载成功', '下载成功']);
  expect(phone.files).toEqual([]);
});

it('tells what went wrong and leaves no file', async () => {
  const unknown = '发生未知错误，无法保存图片';
  const noRoom = '保存失败，请检查应用权限或存储空间';
  const cases: [change: object, address: string, toast: string, systemToasts: string[]][] = [
    [{ reachable: false }, 'https://a/b.jpg', unknown, [unknown]],
    [{ hasRoom: false }, 'https://a/b.jpg', '保存失败，请检查权限设置或存储空间', ['保存下载图片失败']],
    [{ hasRoom: false }, 'data:image/png;base64,AAAA', unknown, [noRoom, unknown]],
    [{ granted: false }, 'data:image/png;base64,AAAA', '请授予存储权限后再试', []],
  ];
  // `files` is not emptied between the cases, so a picture left by one would fail the later ones
  // too. A web picture that was fetched but found no room gets its own messages; without a picture
  // the error counts as unknown.
  for (const [change, address, toast, systemToasts] of cases) {
    toasts = [];
    Object.assign(phone, { granted: true, reachable: true, hasRoom: true, systemToasts: [] }, change);
    await downloadImageToAlbum(address);
    expect([toasts, phone.systemToasts, phone.files]).toEqual([[toast], systemToasts, []]);
  }
  // The last case left the permission refused, which this call relies on.
  expect(await saveQRCodeToAlbum('AAAA')).toEqual({ success: false, message: '需要存储权限才能保存图片' });
});
