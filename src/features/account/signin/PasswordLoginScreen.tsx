import { useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import type { InputHandle } from '@/ui/TextInput';

import { ErrorLine } from '../fields/ErrorLine';
import { FieldRow } from '../fields/FieldRow';
import { FormLink } from '../fields/FormLink';
import { PasswordField } from '../fields/PasswordField';
import { PhoneField } from '../fields/PhoneField';
import { useFaults } from '../fields/useFaults';
import { finishSignIn, lastUsedPhone, SIGN_IN_FAILED } from './signedIn';

/** Signing in with a password, on a page of its own: where a password reset ends. */
export default function PasswordLoginScreen() {
  const navigation = useNavigation();
  const route = useRoute();
  const [phone, setPhone] = useState(lastUsedPhone);
  const [password, setPassword] = useState('');
  const passwordInput = useRef<InputHandle>(null);
  const faults = useFaults<'password'>();

  const signIn = usePreventDoubleClick(() => {
    Keyboard.dismiss();
    if (phone.mobile.length < 6) return faults.toast('請輸入正確的手機號碼');
    if (!password) return faults.toast('請輸入密碼');
    faults.clear();
    void UserStore.mobileLoginPassword(phone.countryCode, phone.mobile, password, (ok, failure) => {
      if (ok) finishSignIn(route, phone);
      else faults.sayAloud(failure.errMessage || SIGN_IN_FAILED, 'password');
    });
  });
  const resetPassword = usePreventDoubleClick(() => navigation.navigate('PhoneVerification'), 2000);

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
        <FieldRow color={colors.field} isWrong={faults.isWrong('password')}>
          <PasswordField
            ref={passwordInput}
            value={password}
            onChangeText={faults.typing(setPassword)}
            placeholder="请输入密码"
            canShow
            returnKeyType="done"
            onSubmitEditing={signIn}
          />
        </FieldRow>
        <ErrorLine numberOfLines={2}>{faults.line}</ErrorLine>
        <Button
          title="登录"
          onPress={signIn}
          isReady={!!phone.mobile && !!password}
          restingColor={colors.textFaint}
          style={styles.submit}
        />
        <FormLink title="忘记密码" onPress={resetPassword} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const styles = scaled({
  form: { gap: 24, padding: 40 },
  submit: { marginTop: 40 },
});
