import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { scaled } from '@/ui/sizing';

export type CountdownHandle = {
  /** Starts counting; while it counts, this changes nothing. */
  resetTimer: () => void;
  /** Sets the label for when it doesn't count. */
  reSetTip: (text: string) => void;
};

type Props = {
  /** Seconds. */
  initialTime: number;
  onPress: () => void;
  /** The code is on its way. */
  busy?: boolean;
  disabledButtonStyle?: StyleProp<ViewStyle>;
  disabledTextStyle?: StyleProp<TextStyle>;
  ref?: Ref<CountdownHandle>;
};

/** Asks for an SMS code, then rests while it counts down. Its screen starts the count, once the code has been sent. */
export function CountdownButton({ initialTime, onPress, busy, disabledButtonStyle, disabledTextStyle, ref }: Props) {
  const [label, setLabel] = useState('获取验证码');
  const [left, setLeft] = useState(0);
  const end = useRef(0);
  const counts = left > 0;

  const resetTimer = () => {
    if (counts) return;
    end.current = Date.now() + initialTime * 1000;
    setLeft(initialTime);
  };
  useImperativeHandle(ref, () => ({ resetTimer, reSetTip: setLabel }));

  // Timers stop while the user reads the SMS in another app, so the time left is taken from the clock.
  useEffect(() => {
    if (left === 0) return;
    const tick = setTimeout(() => {
      const byTheClock = Math.round((end.current - Date.now()) / 1000);
      setLeft(Math.max(Math.min(left - 1, byTheClock), 0));
    }, 1000);
    return () => clearTimeout(tick);
  }, [left]);

  return (
    <Button
      title={counts ? `${left}s` : label}
      onPress={onPress}
      busy={busy && !counts}
      disabled={counts}
      style={[styles.button, counts && [styles.counting, disabledButtonStyle]]}
      titleStyle={counts && disabledTextStyle}
    />
  );
}

const styles = scaled({
  button: { width: 220, height: 80 },
  counting: { backgroundColor: colors.textFaint },
});
