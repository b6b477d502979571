/*
 * Checks that a shrunk photo's type and file name match the format it was saved in, with the image
 * library mocked.
 */
import { expect, it, vi } from 'vitest';

import { shrinkPhoto } from './photos';

vi.mock('expo-image-manipulator', () => {
  // At 100 by 100 nothing is resized. The saved address is the format itself, so the result shows
  // which one was asked for.
  const image = { width: 100, height: 100, saveAsync: async ({ format }: { format: string }) => ({ uri: format }) };
  return {
    ImageManipulator: { manipulate: () => ({ renderAsync: async () => image }) },
    SaveFormat: { JPEG: 'saved as jpeg', PNG: 'saved as png' },
  };
});

// Just the last ending is replaced: `IMG.1.HEIC` becomes `IMG.1.jpg`. The GIF keeps the address
// `picked`, as it is returned untouched.
it.each([
  ['image/heic', 'IMG.1.HEIC', { uri: 'saved as jpeg', type: 'image/jpeg', fileName: 'IMG.1.jpg' }],
  ['image/webp', 'picture', { uri: 'saved as jpeg', type: 'image/jpeg', fileName: 'picture.jpg' }],
  ['image/png', 'a.png', { uri: 'saved as png', type: 'image/png', fileName: 'a.png' }],
  ['image/gif', 'a.gif', { uri: 'picked', type: 'image/gif', fileName: 'a.gif' }],
])('a picture of the type %s goes by what it has become', async (type, fileName, sent) => {
  expect(await shrinkPhoto({ uri: 'picked', type, fileName })).toEqual(sent);
});
