/*
 * Checks that `load` follows the tokens held in memory when the device's store rejects a write or
 * a removal.
 */
import device from '@react-native-async-storage/async-storage';
import { expect, test, vi } from 'vitest';

import { clearUseInfo, load, save } from './storage';

test('a session holds while the app runs, and no longer, on a device that refuses to keep or remove its tokens', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const broken = new Error('The protected store is broken');
  await save('accessToken', 'earlier');
  vi.spyOn(device, 'setItem').mockRejectedValueOnce(broken);
  await save('accessToken', 'now');
  expect(await load('accessToken')).toBe('now');
  // The next start must not bring the earlier session back.
  expect(await device.getItem('accessToken')).toBeNull();

  await save('accessToken', 'later');
  // The rejected removal is that of `accessToken`, the first session key, so the null below comes
  // from memory and not from the store.
  vi.spyOn(device, 'removeItem').mockRejectedValueOnce(broken);
  clearUseInfo();
  expect(await load('accessToken')).toBeNull();
});
