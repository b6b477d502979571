import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { scaled } from '../sizing';
import { Text } from '../Text';

/** Stands where a small part of a screen, or the next page of a list, could not be had. */
export const RetryLine = ({ onRetry }: { onRetry: () => void }) => (
  <Touchable onPress={onRetry} role="button">
    <Text style={styles.text}>
      加载失败，<Text style={styles.retry}>重试</Text>
    </Text>
  </Touchable>
);

const styles = scaled({
  text: { paddingVertical: 30, textAlign: 'center', fontSize: 24, lineHeight: 34, color: colors.textFaint },
  retry: { color: colors.primary },
});
