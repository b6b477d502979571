import { Linking } from 'react-native';

import { mayOpenAddress } from '@/lib/addresses';

/** Opens an address outside the app, as it stands; returns whether that worked. Local files and code never open. */
export async function openLink(address?: string) {
  if (!address || !mayOpenAddress(address)) return false;
  try {
    await Linking.openURL(address);
    return true;
  } catch (error) {
    console.warn('Could not open an address:', error);
    return false;
  }
}
