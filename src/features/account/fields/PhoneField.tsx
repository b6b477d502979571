/*
 * Joins a calling code, a number input and the country sheet into one field. The parent owns the
 * phone: typing and picking both send back a whole new Phone, and the only state here is whether
 * the sheet is open. Typed text goes through `mobileOf` together with the phone before the edit,
 * because the result depends on both.
 */
import { type Ref, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldInput } from '@/ui/forms/FieldInput';
import { Labelled } from '@/ui/forms/Labelled';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import type { InputHandle } from '@/ui/TextInput';

import { CountryCodeSelector } from './CountryCodeSelector';
import { mobileOf, type Phone } from './phones';

type Props = {
  phone: Phone;
  /**
   * With +86 and no number yet, a pasted "+86 138-0013-8000" arrives as 13800138000.
   */
  onChange: (phone: Phone) => void;
  /** Where the calling code stands fixed. */
  hasOneCountry?: boolean;
  /**
   * Also names the input for screen readers; without it the placeholder does.
   */
  label?: string;
  placeholder?: string;
  onSubmitEditing?: () => void;
  /**
   * Travels with `onSubmitEditing` in `...input` to the FieldInput, so the handle is that of the
   * number input, not of the row.
   */
  ref?: Ref<InputHandle>;
};

/** A phone number behind its calling code; a tap on the code shows the others. */
export function PhoneField({ phone, onChange, hasOneCountry, label, placeholder = '请输入手机号', ...input }: Props) {
  const [picking, setPicking] = useState(false);
  const close = () => setPicking(false);
  // The number input may still have the focus, so the keyboard is sent away before the sheet
  // opens.
  const pick = () => {
    Keyboard.dismiss();
    setPicking(true);
  };

  return (
    <Labelled label={label}>
      <Touchable style={styles.code} onPress={pick} disabled={hasOneCountry} role="button">
        <Text style={styles.codeText}>+{phone.countryCode}</Text>
        {!hasOneCountry && <ChevronIcon size={calculateResponsiveWidth(28)} color={colors.textSoft} direction="down" />}
      </Touchable>
      <View style={styles.divider} />
      <FieldInput
        {...input}
        aria-label={label ?? placeholder}
        value={phone.mobile}
        onChangeText={text => onChange({ ...phone, mobile: mobileOf(text, phone) })}
        placeholder={placeholder}
        keyboardType="number-pad"
        autoComplete="tel-national"
      />
      <CountryCodeSelector
        visible={picking}
        countryCode={phone.countryCode}
        sureAction={({ code }) => {
          // The digits stay as they are. If 13800138000 was typed under 86 and 852 is picked, all
          // eleven remain, and `isWholePhone` is false until the user shortens them to eight.
          onChange({ ...phone, countryCode: code });
          close();
        }}
        cancleAction={close}
      />
    </Labelled>
  );
}

const styles = scaled({
  code: { height: 80, flexDirection: 'row', alignItems: 'center', gap: 6 },
  codeText: { fontSize: 30, fontWeight: '600', color: colors.text },
  divider: { width: pt(1), height: 32, backgroundColor: colors.disabled },
});
