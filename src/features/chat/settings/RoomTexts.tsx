/*
 * Draws two pairs of label and text in a card, the room's title above its note. It holds no state
 * and handles no input, so both settings pages can use it.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { RoomInfo } from '@/lib/records';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * The labels come from the caller because the pages word them differently.
 */
type Props = { room: RoomInfo; labels: { title: string; note: string } };

/** A room's name and what it is about, for reading. */
export const RoomTexts = ({ room, labels }: Props) => (
  <View style={styles.card}>
    <Text style={styles.label}>{labels.title}</Text>
    <Text style={styles.text}>{room.title}</Text>
    <Text style={[styles.label, styles.next]}>{labels.note}</Text>
    <Text style={styles.text}>{room.note}</Text>
  </View>
);

/**
 * The second label adds next to the common label style, which sets the two pairs apart.
 */
const styles = scaled({
  card: { padding: 28, borderRadius: 20, backgroundColor: colors.white },
  label: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
  next: { marginTop: 28 },
  text: { marginTop: 8, fontSize: 30, lineHeight: 44, color: colors.text },
});
