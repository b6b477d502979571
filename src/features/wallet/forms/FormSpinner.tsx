import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

/** Stands in place of a form until its choices are there. */
export const FormSpinner = () => (
  <View style={styles.page}>
    <Spinner size="large" />
    <Text style={styles.text}>載入中...</Text>
  </View>
);

const styles = scaled({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  text: { fontSize: 28, lineHeight: 40, color: colors.textFaint },
});
