import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { Button } from '../buttons/Button';
import { scaled } from '../sizing';
import { Text } from '../Text';

type Props = {
  errorText?: string;
  /** Without it there is no button. */
  onRetry?: () => void;
};

/** Stands in place of a screen's content that could not be loaded. */
export const LoadErrorView = ({ errorText = '加载失败', onRetry }: Props) => (
  <View style={styles.area}>
    <Text style={styles.text}>{errorText}</Text>
    {onRetry && <Button look="danger" title="重试" onPress={onRetry} style={styles.button} />}
  </View>
);

const styles = scaled({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 40 },
  text: { fontSize: 30, lineHeight: 42, textAlign: 'center', color: colors.textSoft },
  button: { height: 76, paddingHorizontal: 64 },
});
