import { TouchableOpacity } from 'react-native';

import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Another way to go on, beneath a form's button. */
export const FormLink = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <TouchableOpacity onPress={onPress} activeOpacity={0.7} role="link" style={styles.link}>
    <Text style={styles.text}>{title}</Text>
  </TouchableOpacity>
);

const styles = scaled({
  link: { alignSelf: 'center', padding: 16 },
  text: { fontSize: 28, lineHeight: 40, color: '#666666' },
});
