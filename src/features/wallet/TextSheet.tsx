/*
 * Shows a text in a sheet that can scroll when the text is long. Everything but the text goes on
 * to Sheet.
 */
import { ScrollView } from 'react-native';

import { colors } from '@/lib/colors';
import { Sheet } from '@/ui/dialogs/Sheet';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { visible: boolean; onClose: () => void; title: string; text: string };

/** A few words on something, from the bottom of the screen. */
export const TextSheet = ({ text, ...sheet }: Props) => (
  <Sheet {...sheet}>
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={styles.text}>{text}</Text>
    </ScrollView>
  </Sheet>
);

/**
 * The more specific paddingBottom wins over paddingVertical, which leaves 24 above the text and 60
 * below.
 */
const styles = scaled({
  content: { minHeight: 240, paddingVertical: 24, paddingHorizontal: 40, paddingBottom: 60 },
  text: { fontSize: 30, lineHeight: 48, color: colors.textSoft },
});
