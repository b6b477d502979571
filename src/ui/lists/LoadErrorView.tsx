import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { type Failure, reasonOf } from '@/lib/records';

import { Button } from '../buttons/Button';
import { scaled } from '../sizing';
import { Text } from '../Text';
import { useSignInOffer } from './useSignInOffer';

type Props = {
  failure?: Failure;
  /** In place of the reason. */
  errorText?: string;
  /** Without it there is no button. */
  onRetry?: () => void;
};

/** Stands in place of a screen's content that could not be loaded. */
export function LoadErrorView({ failure, errorText, onRetry }: Props) {
  const signIn = useSignInOffer(failure);
  return (
    <View style={styles.area}>
      <Text style={styles.text}>{errorText ?? reasonOf(failure, signIn ? '登录已过期，请重新登录' : '加载失败')}</Text>
      {signIn ? (
        <Button title="登录" onPress={signIn} style={styles.button} />
      ) : (
        onRetry && <Button look="danger" title="重试" onPress={onRetry} style={styles.button} />
      )}
    </View>
  );
}

const styles = scaled({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 40 },
  text: { fontSize: 30, lineHeight: 42, textAlign: 'center', color: colors.textSoft },
  button: { height: 76, paddingHorizontal: 64 },
});
