import { Linking } from 'react-native';

/** Opens an address outside the app, as it stands; gives whether that worked. Scripts and data are no addresses. */
export async function openLink(address?: string) {
  if (!address || /^\s*(javascript|data):/i.test(address)) return false;
  try {
    await Linking.openURL(address);
    return true;
  } catch (error) {
    console.warn('Could not open an address:', error);
    return false;
  }
}
