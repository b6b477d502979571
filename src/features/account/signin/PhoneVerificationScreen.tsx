import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { CodeField, type CodeFieldHandle } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { FieldRow } from '../fields/FieldRow';
import { FormLink } from '../fields/FormLink';
import { PhoneField } from '../fields/PhoneField';
import { isWholePhone, type Phone } from '../fields/rules';
import { useFaults } from '../fields/useFaults';
import { useSmsCode } from '../fields/useSmsCode';
import { lastUsedPhone, rememberPhone } from './signedIn';

/** The first step to a new password: an SMS code proves whose phone it is. Only Chinese numbers can take this road. */
export default function PhoneVerificationScreen() {
  const navigation = useNavigation();
  const [phone, setPhone] = useState<Phone>(() => ({ ...lastUsedPhone(), countryCode: '86' }));
  const sms = useSmsCode(phone);
  const codeField = useRef<CodeFieldHandle>(null);
  const faults = useFaults<'phone' | 'code'>();

  const askForCode = async () => {
    codeField.current?.focus();
    if (!isWholePhone(phone)) return faults.say('手机格式错误', 'phone');
    faults.clear();
    await UserStore.resetPasswordSendCode(phone.countryCode, phone.mobile, (ok, answer) => {
      if (ok) {
        void rememberPhone(phone);
        sms.keep(answer.token);
        codeField.current?.startCountdown();
        return VelToast.toast('发送验证码成功');
      }
      const { errCode, errMessage } = answer;
      if (String(errCode) === '10114') return VelToast.toast(errMessage || '该手机号未注册，请先注册');
      faults.sayAloud(errMessage || '发送验证码失败', 'phone');
    });
  };

  const goOn = usePreventDoubleClick(() => {
    if (!isWholePhone(phone)) return faults.toast('手机格式错误', 'phone');
    if (!sms.isSent) return faults.toast('请点击获取验证码');
    if (!sms.code) return faults.toast('请输入验证码', 'code');
    Keyboard.dismiss();
    void UserStore.verifyResetCode(sms.token, sms.code, (ok, answer) => {
      if (!ok) return faults.say(answer.errMessage || '验证码错误', 'code');
      // Whoever has gone back meanwhile is not called forward again.
      if (!navigation.isFocused()) return;
      const { countryCode, mobile } = phone;
      navigation.navigate('ResetPassword', { token: answer.token, phone: mobile, countryCode, fromSettings: false });
    });
  }, 2000);

  return (
    <CommonPageLayout title="修改密码" scrollEnabled={false} contentBackgroundColor={colors.white}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <FieldRow color={colors.field} isWrong={faults.isWrong('phone')}>
          <PhoneField
            phone={phone}
            onChange={faults.typing(setPhone)}
            hasOneCountry
            onSubmitEditing={() => codeField.current?.focus()}
          />
        </FieldRow>
        <FieldRow color={colors.field} isWrong={faults.isWrong('code')}>
          <CodeField ref={codeField} code={sms.code} onChange={faults.typing(sms.setCode)} onAsk={askForCode} />
        </FieldRow>
        <ErrorLine>{faults.line}</ErrorLine>
        <Button title="下一步" onPress={goOn} style={styles.submit} />
        <FormLink title="无法获取验证码" onPress={() => navigation.navigate('CustomerService')} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const styles = scaled({
  form: { gap: 24, padding: 40 },
  submit: { marginTop: 40 },
});
