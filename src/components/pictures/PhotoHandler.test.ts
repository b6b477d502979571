/*
 * Checks uploadAll with a fake shrinker and a fake uploader. Both write their input into their
 * result, so "path of small a" proves that the picture was shrunk first and then uploaded.
 */
import { expect, it, vi } from 'vitest';

import type { PickedPhoto } from '@/lib/records';
import { ToastManager } from '@/ui/overlays/Toast';

import { PhotoHandler } from './PhotoHandler';

vi.mock('@/platform/photos', () => ({
  shrinkPhoto: async (photo: PickedPhoto) => {
    if (photo.uri === 'broken') throw new Error('unreadable');
    return { ...photo, uri: `small ${photo.uri}` };
  },
}));
// Looks for "lost" inside the uri, since the shrinker has already made it "small lost". This
// failure gives no path, whereas "broken" throws.
vi.mock('@/services/uploads', () => ({
  uploadImageAction: async ({ uri }: PickedPhoto) => (uri.includes('lost') ? '' : `path of ${uri}`),
}));

const picked = (uri: string): PickedPhoto => ({ uri, type: 'image/jpeg', fileName: 'a.jpg' });
/**
 * It has a path already, so it is neither shrunk nor uploaded.
 */
const stored: PickedPhoto = { uri: '', type: '', fileName: '', imgPath: 'tk/1.jpg' };

it('gives all pictures in their order, or none and says so', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const toasts: string[] = [];
  ToastManager.subscribe(toast => void (toast && toasts.push(toast.message)));
  expect(await PhotoHandler.uploadAll([picked('a'), stored])).toEqual([
    { url: 'path of small a', fileType: 'p' },
    { url: 'tk/1.jpg', fileType: 'p' },
  ]);
  expect(toasts).toEqual([]);
  // The stored picture would succeed alone; one failure beside it must still withhold the whole
  // list.
  for (const photo of ['lost', 'broken']) {
    expect(await PhotoHandler.uploadAll([stored, picked(photo)])).toBeUndefined();
  }
  expect(toasts).toEqual(['上传失败', '上传失败']);
});
