import { Platform } from 'react-native';

/** Movements run beside the UI thread where the platform can. */
export const useNativeDriver = Platform.OS !== 'web';
