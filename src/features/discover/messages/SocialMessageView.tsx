/*
 * Draws an empty view and keeps no state.
 */
import { View } from 'react-native';

export const SocialMessageView = () => <View />;
