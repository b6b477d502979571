import headerPicture from '@assets/images/login_bg.jpg';
import logo from '@assets/images/logo_large.png';
import { useNavigation, useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { sendCode } from '@/services/accountCalls';
import { fetchIpData } from '@/services/identity';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { CloseIcon, MessageIcon } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { afterTransitions, closeScreen } from '@/ui/screens/navigation';
import { calculateResponsiveWidth, pt, scaled, useStatusBarHeight } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';
import type { InputHandle } from '@/ui/TextInput';

import { CodeField, type CodeFieldHandle } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { FieldRow } from '../fields/FieldRow';
import { FormLink } from '../fields/FormLink';
import { PasswordField } from '../fields/PasswordField';
import { PhoneField } from '../fields/PhoneField';
import { isWholePhone } from '../fields/rules';
import { useFaults } from '../fields/useFaults';
import { useSmsCode } from '../fields/useSmsCode';
import { codeFault, finishSignIn, lastUsedPhone, rememberPhone, SIGN_IN_FAILED } from './signedIn';

type LoginType = 'password' | 'verification';

const TABS: { key: LoginType; title: string }[] = [
  { key: 'password', title: '账号密码登录' },
  { key: 'verification', title: '验证码登录' },
];

/** Where everybody signs in, with a password or an SMS code; what needs a signed-in user opens it. */
export default function UnifiedLoginScreen() {
  const navigation = useNavigation();
  const route = useRoute();
  const statusBarHeight = useStatusBarHeight();

  const [loginType, setLoginType] = useState<LoginType>('password');
  const [phone, setPhone] = useState(lastUsedPhone);
  const [password, setPassword] = useState('');
  const passwordInput = useRef<InputHandle>(null);
  const sms = useSmsCode(phone);
  const codeField = useRef<CodeFieldHandle>(null);
  const faults = useFaults<'phone' | 'code' | 'password'>();
  const byPassword = loginType === 'password';

  const switchLoginType = (type: LoginType) => {
    setLoginType(type);
    faults.clear();
    sms.forget();
  };

  const askForCode = async () => {
    codeField.current?.focus();
    if (!isWholePhone(phone)) return faults.say('手机格式错误', 'phone');
    faults.clear();
    const reply = await sendCode(phone.countryCode, phone.mobile, await fetchIpData());
    if (!reply?.success) return faults.toast(reply?.errMessage || '发送验证码失败', 'phone');
    void rememberPhone(phone);
    sms.keep(reply.data?.token);
    codeField.current?.startCountdown();
    VelToast.toast('发送验证码成功');
  };

  const signInByCode = () => {
    if (!isWholePhone(phone)) return faults.toast('手机格式错误', 'phone');
    if (!sms.isSent) return faults.toast('请点击获取验证码');
    if (!sms.code) return faults.toast('请输入验证码', 'code');
    Keyboard.dismiss();
    faults.clear();
    void UserStore.mobileLoginVerify(sms.token, sms.code, (ok, failure) => {
      if (ok) finishSignIn(route, phone);
      else faults.say(codeFault(failure), 'code');
    });
  };

  const signInByPassword = () => {
    Keyboard.dismiss();
    if (!isWholePhone(phone)) return faults.toast('手机格式错误');
    if (!password) return faults.toast('請輸入密碼');
    faults.clear();
    void UserStore.mobileLoginPassword(phone.countryCode, phone.mobile, password, (ok, failure) => {
      if (ok) finishSignIn(route, phone);
      else faults.sayAloud(failure.errMessage || SIGN_IN_FAILED, 'password');
    });
  };

  const signIn = usePreventDoubleClick(byPassword ? signInByPassword : signInByCode, 2000);
  const register = usePreventDoubleClick(() => navigation.navigate('Register'), 2000);
  const resetPassword = usePreventDoubleClick(() => navigation.navigate('PhoneVerification'), 2000);
  const close = () => afterTransitions(() => closeScreen(route));

  return (
    <CommonPageLayout showHeader={false} scrollEnabled={false} headerBackgroundColor="transparent">
      <View style={{ marginTop: -statusBarHeight }}>
        <Image source={headerPicture} style={styles.picture} contentFit="cover" />
        <Image source={logo} style={styles.logo} contentFit="contain" />
      </View>

      <View style={styles.card}>
        <View style={styles.head}>
          <Tabs tabs={TABS} chosen={loginType} onPress={switchLoginType} packed looks={tabLooks} />
          <Touchable style={styles.close} onPress={close} role="button" aria-label="关闭">
            <CloseIcon size={calculateResponsiveWidth(56)} />
          </Touchable>
        </View>

        <KeyboardScroll contentContainerStyle={styles.form}>
          <FieldRow icon="icon_register_phone" isWrong={faults.isWrong('phone')}>
            <PhoneField
              label="手机号"
              phone={phone}
              onChange={faults.typing(setPhone)}
              onSubmitEditing={() => (byPassword ? passwordInput.current?.focus() : codeField.current?.focus())}
            />
          </FieldRow>
          {byPassword ? (
            <FieldRow icon="icon_register_password" isWrong={faults.isWrong('password')}>
              <PasswordField
                label="密码"
                ref={passwordInput}
                value={password}
                onChangeText={faults.typing(setPassword)}
                placeholder="请输入密码"
                returnKeyType="done"
                onSubmitEditing={signIn}
              />
            </FieldRow>
          ) : (
            <FieldRow icon={<MessageIcon size={calculateResponsiveWidth(44)} />} isWrong={faults.isWrong('code')}>
              <CodeField
                label="验证码"
                ref={codeField}
                code={sms.code}
                onChange={faults.typing(sms.setCode)}
                onAsk={askForCode}
              />
            </FieldRow>
          )}
          <ErrorLine>{faults.line}</ErrorLine>

          <Button title="登录" onPress={signIn} style={styles.submit} />
          <View style={styles.links}>
            <FormLink title="立即注册" onPress={register} />
            {byPassword && <View style={styles.divider} />}
            {byPassword && <FormLink title="忘记密码" onPress={resetPassword} />}
          </View>
        </KeyboardScroll>
      </View>
    </CommonPageLayout>
  );
}

const styles = scaled({
  picture: { width: '100%', height: 400 },
  logo: { position: 'absolute', top: 70, alignSelf: 'center', width: 200, height: 200 },
  card: {
    flex: 1,
    marginTop: -60,
    borderTopLeftRadius: 40,
    borderTopRightRadius: 40,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingTop: 30, paddingHorizontal: 40 },
  close: { marginLeft: 'auto', padding: 8 },
  form: { gap: 20, padding: 40 },
  submit: { marginTop: 40 },
  links: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  divider: { width: pt(1), height: 28, backgroundColor: colors.disabled },
});

const tabLooks = scaled({
  row: { gap: 40 },
  title: { fontSize: 32, fontWeight: '600', color: colors.textFaint },
  chosenTitle: { color: colors.primary },
  line: { width: '100%', height: 4, borderRadius: 0 },
});
