/*
 * Shows a centred picture with a line of text below it, both supplied by the caller.
 */
import { Image, type ImageSource } from 'expo-image';
import { View } from 'react-native';

import { scaled } from '../sizing';
import { Text } from '../Text';

/**
 * Without an icon its square of 180 still takes up room, so the text stays at the same height.
 */
type Props = { icon?: ImageSource | number | string; tips?: string };

/** What a list shows when it has nothing to show. */
export const Empty = ({ icon, tips }: Props) => (
  <View style={styles.frame}>
    <Image source={icon} style={styles.icon} contentFit="contain" />
    <Text style={styles.tips}>{tips}</Text>
  </View>
);

/**
 * The frame grows into the room that its parent has left.
 */
const styles = scaled({
  frame: { width: '100%', flexGrow: 1, paddingTop: 120, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 180, height: 180 },
  tips: {
    marginTop: 20,
    paddingHorizontal: 60,
    fontSize: 28,
    fontWeight: '400',
    textAlign: 'center',
    color: '#AEAEB1',
  },
});
