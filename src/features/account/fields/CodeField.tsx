/*
 * Puts the input for an SMS code next to the button that asks for one. The code is held by the
 * parent and the seconds by CountdownButton, so this component has no state. A tap on the button
 * just calls `onAsk`; the count begins when the parent calls `startCountdown` through the ref, as
 * useSmsCode does once a code was sent, or right at the tap with `countsAtOnce`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { FieldInput } from '@/ui/forms/FieldInput';
import { pt, scaled } from '@/ui/sizing';
import type { InputHandle } from '@/ui/TextInput';

import { CountdownButton, type CountdownHandle } from './CountdownButton';
import { digitsOf, SMS_CODE_LENGTH } from './phones';

export type CodeFieldHandle = { focus: () => void; startCountdown: () => void };

type Props = {
  code: string;
  /**
   * Receives digits, six at most: "12 34-567" arrives as "123456".
   */
  onChange: (code: string) => void;
  /** A tap on the button that asks for a code. */
  onAsk: () => void;
  /**
   * Makes the button busy, except while it counts.
   */
  asking: boolean;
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
  asking,
  label,
  placeholder = '输入验证码',
  labelAfterCount = '重新获取',
  onSubmitEditing,
  ref,
}: Props) {
  const input = useRef<InputHandle>(null);
  const button = useRef<CountdownHandle>(null);

  // There is no dependency list, so the handle is renewed with each render and `startCountdown`
  // uses the current `labelAfterCount`.
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    startCountdown() {
      // The new label stays hidden behind the seconds until the count reaches 0. Calling this
      // again during a count doesn't restart it, because `resetTimer` then returns early.
      button.current?.reSetTip(labelAfterCount);
      button.current?.resetTimer();
    },
  }));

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
          onPress={onAsk}
          busy={asking}
          disabledButtonStyle={styles.counting}
          disabledTextStyle={styles.countingText}
        />
      </View>
    </>
  );
}

const styles = scaled({
  // Fills the height of the row, with the same small margin at its end.
  inLowRow: { marginRight: -16 },
  counting: { borderWidth: pt(1), borderColor: colors.disabled, backgroundColor: 'transparent' },
  countingText: { color: colors.textFaint },
});
