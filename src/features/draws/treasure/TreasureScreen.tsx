/*
 * A screen that renders one empty View and nothing else.
 */
import { View } from 'react-native';

export default function TreasureScreen() {
  return <View />;
}
