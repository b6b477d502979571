import { colors } from '@/lib/colors';
import type { Failure } from '@/lib/records';

import { Touchable } from '../buttons/Touchable';
import { scaled } from '../sizing';
import { Text } from '../Text';
import { useSignInOffer } from './useSignInOffer';

type Props = { onRetry: () => void; failure?: Failure };

/** Stands where a small part of a screen, or the next page of a list, could not be loaded. */
export function RetryLine({ onRetry, failure }: Props) {
  const signIn = useSignInOffer(failure);
  return (
    <Touchable onPress={signIn ?? onRetry} role="button">
      <Text style={styles.text}>
        {signIn ? '登录已过期，' : '加载失败，'}
        <Text style={styles.retry}>{signIn ? '登录' : '重试'}</Text>
      </Text>
    </Touchable>
  );
}

const styles = scaled({
  text: { paddingVertical: 30, textAlign: 'center', fontSize: 24, lineHeight: 34, color: colors.textFaint },
  retry: { color: colors.primary },
});
