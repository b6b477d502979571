import { Pressable, View } from 'react-native';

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
    {onRetry && (
      <Pressable style={styles.button} role="button" onPress={onRetry}>
        <Text style={styles.buttonText}>重试</Text>
      </Pressable>
    )}
  </View>
);

const styles = scaled({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 40, backgroundColor: '#F5F5F5' },
  text: { fontSize: 30, lineHeight: 42, textAlign: 'center', color: '#666666' },
  button: { paddingVertical: 18, paddingHorizontal: 64, borderRadius: 40, backgroundColor: '#FF3B3B' },
  buttonText: { fontSize: 30, lineHeight: 40, fontWeight: '600', color: '#FFFFFF' },
});
