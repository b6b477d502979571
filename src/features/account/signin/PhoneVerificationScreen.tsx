/*
 * Renders a phone row and an SMS code row, and trades an accepted code for the token that the
 * ResetPassword route takes. The code request (`sms`) and the verification share one `faults`
 * object, so a refusal of either can mark a row or fill the single error line. `verification`
 * sends the token and code held by `sms`, and its `done` passes the answer's token on together
 * with the phone.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { FieldRow } from '@/ui/forms/FieldRow';
import { useFaults } from '@/ui/forms/useFaults';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { CodeField } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { FormLink } from '../fields/FormLink';
import { PhoneField } from '../fields/PhoneField';
import type { Phone } from '../fields/phones';
import { useSmsCode } from '../fields/useSmsCode';
import { lastUsedPhone, rememberPhone } from './signIn';

/** The first step to a new password: an SMS code proves whose phone it is. It works for Chinese numbers only. */
export default function PhoneVerificationScreen() {
  const navigation = useNavigation();
  // The '86' stands after the spread, so it replaces whatever country code was remembered while
  // the remembered number stays. The function form keeps the lookup from running again on later
  // renders.
  const [phone, setPhone] = useState<Phone>(() => ({ ...lastUsedPhone(), countryCode: '86' }));
  const faults = useFaults<'phone' | 'code'>();

  const sms = useSmsCode(phone, {
    faults,
    send: ({ countryCode, mobile }) => UserStore.resetPasswordSendCode(countryCode, mobile),
    refused({ errCode, errMessage }) {
      // No `at` and no `line` here: an unregistered phone gets a toast alone, and its row stays
      // unmarked. `String` lets the code match whether it comes as a number or as text.
      if (String(errCode) === '10114') return { toast: errMessage || '该手机号未注册，请先注册' };
      const reason = errMessage || '发送验证码失败';
      return { toast: reason, line: reason, at: 'phone' };
    },
    done: rememberPhone,
  });

  const verification = useSubmit({
    faults,
    throttle: 2000,
    check: sms.check,
    send: () => UserStore.verifyResetCode(sms.token, sms.code),
    refused: ({ errMessage }) => ({ line: errMessage || '验证码错误', at: 'code' }),
    done(answer) {
      // The user may have left the screen meanwhile.
      if (!navigation.isFocused()) return;
      const { countryCode, mobile } = phone;
      // An answer without a token leaves the param undefined; the reset form then treats it as
      // empty and asks for the old password.
      navigation.navigate('ResetPassword', { token: answer?.token, phone: mobile, countryCode, fromSettings: false });
    },
  });

  return (
    <CommonPageLayout title="修改密码" scrollEnabled={false} contentBackgroundColor={colors.white}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <FieldRow color={colors.field} {...faults.at('phone')}>
          <PhoneField phone={phone} onChange={faults.typing(setPhone)} hasOneCountry onSubmitEditing={sms.focus} />
        </FieldRow>
        <FieldRow color={colors.field} {...faults.at('code')}>
          <CodeField {...sms.field} />
        </FieldRow>
        <ErrorLine>{faults.line}</ErrorLine>
        <Button title="下一步" onPress={verification.submit} style={styles.submit} />
        <FormLink title="无法获取验证码" onPress={() => navigation.navigate('CustomerService')} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const styles = scaled({
  form: { gap: 24, padding: 40 },
  submit: { marginTop: 40 },
});
