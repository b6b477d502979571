/*
 * Draws a centred text link that hands its tap and optional throttle on to Touchable.
 */
import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Everything but `title` is spread onto Touchable, ahead of `role` and `style`, which therefore
 * stay fixed.
 */
type Props = { title: string; onPress: () => void; throttle?: number };

/** Another way to go on, beneath a form's button. */
export const FormLink = ({ title, ...press }: Props) => (
  <Touchable {...press} role="link" style={styles.link}>
    <Text style={styles.text}>{title}</Text>
  </Touchable>
);

const styles = scaled({
  link: { alignSelf: 'center', padding: 16 },
  text: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
});
