/*
 * Draws a centred line of text that acts as a link: `title` becomes its words, while the press
 * handler and the throttle time go on to `Touchable` unchanged.
 */
import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { scaled } from '../sizing';
import { Text } from '../Text';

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
