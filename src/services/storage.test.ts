import device from '@react-native-async-storage/async-storage';
import { expect, test, vi } from 'vitest';

import { clearUseInfo, load, save } from './storage';

test('a session that the device refuses to keep holds while the app runs', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await save('accessToken', 'earlier');
  vi.spyOn(device, 'setItem').mockRejectedValueOnce(new Error('The protected store is broken'));
  await save('accessToken', 'now');
  expect(await load('accessToken')).toBe('now');
  clearUseInfo();
  expect(await load('accessToken')).toBeNull();
});
