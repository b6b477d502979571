import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The app's window in points, as it was at the start. */
export const windowWidth = width;
export const windowHeight = height;
