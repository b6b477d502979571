import { type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { type CountdownHandle, CountdownButton } from '@/ui/forms/CountdownButton';
import { useBusy } from '@/ui/hooks/useBusy';
import { pt, scaled } from '@/ui/sizing';
import type { InputHandle } from '@/ui/TextInput';

import { FieldInput } from './FieldInput';
import { digitsOf, SMS_CODE_LENGTH } from './rules';

export type CodeFieldHandle = { focus: () => void; startCountdown: () => void };

type Props = {
  code: string;
  onChange: (code: string) => void;
  /** A tap on the button that asks for a code. While one request is under way, the button starts no other. */
  onAsk: () => Promise<unknown>;
  label?: string;
  placeholder?: string;
  /** What the button says after the countdown. */
  labelAfterCount?: string;
  onSubmitEditing?: () => void;
  ref?: Ref<CodeFieldHandle>;
};

/** An SMS code, and the button that sends it. */
export function CodeField({
  code,
  onChange,
  onAsk,
  label,
  placeholder = '输入验证码',
  labelAfterCount = '重新获取',
  onSubmitEditing,
  ref,
}: Props) {
  const input = useRef<InputHandle>(null);
  const button = useRef<CountdownHandle>(null);
  const idleText = useRef('获取验证码');
  const [, run] = useBusy();

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    startCountdown() {
      idleText.current = labelAfterCount;
      button.current?.resetTimer();
    },
  }));

  const ask = async () => {
    button.current?.reSetTip('发送中...');
    await onAsk();
    button.current?.reSetTip(idleText.current);
  };

  return (
    <>
      <FieldInput
        ref={input}
        label={label}
        value={code}
        onChangeText={text => onChange(digitsOf(text, SMS_CODE_LENGTH))}
        placeholder={placeholder}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        onSubmitEditing={onSubmitEditing}
      />
      <View style={!label && styles.inLowRow}>
        <CountdownButton
          ref={button}
          initialTime={60}
          onPress={() => run(ask)}
          disabledButtonStyle={styles.counting}
          disabledTextStyle={styles.countingText}
        />
      </View>
    </>
  );
}

const styles = scaled({
  // It fills the row's height, and stands as close to its end as to its edges.
  inLowRow: { marginRight: -16 },
  counting: { borderWidth: pt(1), borderColor: colors.disabled, backgroundColor: 'transparent' },
  countingText: { color: colors.textFaint },
});
