/*
 * Draws a field's name with a star behind it, nested in the same Text so that the star follows the
 * last word when the name wraps.
 */
import { colors } from '@/lib/colors';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** The name of a field that must be filled. */
export const RequiredLabel = ({ text }: { text: string }) => (
  <Text style={styles.label}>
    {text}
    <Text style={styles.mark}>＊</Text>
  </Text>
);

const styles = scaled({
  label: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  mark: { fontSize: 22, color: ColorConfig.findColor('alertView_confirm_color') },
});
