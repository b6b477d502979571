/*
 * Signs a person in with a phone number and a password. Both fields live in local state, and each
 * render builds the request anew from them through byPassword, so a submission uses what is typed
 * at that time. The button and the keyboard's done key share one submit function, with check as
 * its test of the input. Messages about the password pass through faults, which connects the
 * fields, the password row and the error line.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { Button } from '@/ui/buttons/Button';
import { FieldRow } from '@/ui/forms/FieldRow';
import { useFaults } from '@/ui/forms/useFaults';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import type { InputHandle } from '@/ui/TextInput';

import { ErrorLine } from '../fields/ErrorLine';
import { FormLink } from '../fields/FormLink';
import { PhoneField } from '../fields/PhoneField';
import { PasswordField } from './PasswordField';
import { byPassword, lastUsedPhone } from './signIn';

/** Signing in with a password, on a page of its own: where a password reset ends. */
export default function PasswordLoginScreen() {
  const navigation = useNavigation();
  const route = useRoute();
  // Only the first render uses this starting value; afterwards the state holds what the person
  // types.
  const [phone, setPhone] = useState(lastUsedPhone);
  const [password, setPassword] = useState('');
  // Lets the phone field's submit key move the focus on to the password.
  const passwordInput = useRef<InputHandle>(null);
  const faults = useFaults<'password'>();

  // The spread comes first, so the options written after it win over any of the same name from
  // byPassword.
  const signIn = useSubmit({
    ...byPassword(route, phone, password),
    faults,
    throttle: 1000,
    // The phone is tested first, so with both fields wrong only its message is returned. A number
    // of 5 characters is refused and one of 6 goes on to the password, which here must merely not
    // be empty: the rules for a new password are not applied to an existing one.
    check() {
      if (phone.mobile.length < 6) return { toast: '請輸入正確的手機號碼' };
      if (!password) return { toast: '請輸入密碼' };
    },
  });

  // The page's own scrolling is off because the form sits in KeyboardScroll. Both setters are
  // wrapped in faults.typing, so the fault state hears of edits in either field.
  return (
    <CommonPageLayout title="密码登录" scrollEnabled={false} contentBackgroundColor={colors.white}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <FieldRow color={colors.field}>
          <PhoneField
            phone={phone}
            onChange={faults.typing(setPhone)}
            onSubmitEditing={() => passwordInput.current?.focus()}
          />
        </FieldRow>
        <FieldRow color={colors.field} {...faults.at('password')}>
          <PasswordField
            ref={passwordInput}
            value={password}
            onChangeText={faults.typing(setPassword)}
            placeholder="请输入密码"
            canShow
            returnKeyType="done"
            onSubmitEditing={signIn.submit}
          />
        </FieldRow>
        <ErrorLine numberOfLines={2}>{faults.line}</ErrorLine>
        <Button
          title="登录"
          onPress={signIn.submit}
          isReady={!!phone.mobile && !!password}
          restingColor={colors.textFaint}
          style={styles.submit}
        />
        <FormLink title="忘记密码" onPress={() => navigation.navigate('PhoneVerification')} throttle={2000} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

/**
 * The gap of 24 and the margin of 40 add up to 64 above the button.
 */
const styles = scaled({
  form: { gap: 24, padding: 40 },
  submit: { marginTop: 40 },
});
