/*
 * Offers sign-in by password or by SMS code on one card, with a phone and a `faults` object that
 * both ways share. `loginType` decides which second field is shown and which of the two
 * submissions the button runs. Each submission takes its request and its ending from `byPassword`
 * or `byCode`, and both end in `finishSignIn` only when the answer holds an `accessToken`. The
 * links lead on to registration and, on the password tab, to the reset of a forgotten password.
 */
import passwordPicture from '@assets/images/icon_register_password.png';
import phonePicture from '@assets/images/icon_register_phone.png';
import headerPicture from '@assets/images/login_bg.jpg';
import logo from '@assets/images/logo_large.png';
import { useNavigation, useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldRow } from '@/ui/forms/FieldRow';
import { useFaults } from '@/ui/forms/useFaults';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CloseIcon, MessageIcon } from '@/ui/icons/icons';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useGoBack } from '@/ui/screens/useGoBack';
import { calculateResponsiveWidth, pt, scaled, useStatusBarHeight } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';
import type { InputHandle } from '@/ui/TextInput';

import { CodeField } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { FormLink } from '../fields/FormLink';
import { PhoneField } from '../fields/PhoneField';
import { isWholePhone } from '../fields/phones';
import { useSmsCode } from '../fields/useSmsCode';
import { PasswordField } from './PasswordField';
import { byCode, byPassword, lastUsedPhone, rememberPhone, sendSignInCode } from './signIn';

type LoginType = 'password' | 'verification';

/**
 * The keys are what `Tabs` hands back to `switchLoginType`. Which tab is open at first is set by
 * the initial `loginType`, not by this list.
 */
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
  // Shared by both tabs, so a number typed for one is still there after a switch. It begins with
  // the last used phone.
  const [phone, setPhone] = useState(lastUsedPhone);
  const [password, setPassword] = useState('');
  const passwordInput = useRef<InputHandle>(null);
  const faults = useFaults<'phone' | 'code' | 'password'>();
  const hasPassword = loginType === 'password';

  const sms = useSmsCode(phone, {
    faults,
    send: sendSignInCode,
    // Here a failed request marks the phone row and shows a toast, but gives no text for the error
    // line.
    refused: ({ errMessage }) => ({ toast: errMessage || '发送验证码失败', at: 'phone' }),
    done: rememberPhone,
  });

  // Hooks must run in the same order on every render, so both submissions are set up whichever tab
  // is open, and `signIn` picks one afterwards.
  const withPassword = useSubmit({
    ...byPassword(route, phone, password),
    faults,
    throttle: 2000,
    // Asks only for a whole phone and a filled password, and leaves it to the server whether the
    // password is right. Neither fault names a row, so these two show as toasts alone; a refusal
    // by the server marks the password row as well.
    check() {
      if (!isWholePhone(phone)) return { toast: '手机格式错误' };
      if (!password) return { toast: '請輸入密碼' };
    },
  });

  const withCode = useSubmit({
    ...byCode(route, phone, sms),
    faults,
    throttle: 2000,
    check: sms.check,
  });

  // The button and the done key of the password field both use this, so they follow the open tab.
  const signIn = hasPassword ? withPassword : withCode;

  // The faults have to go with the tab: the error line is shared, so a refused password would
  // otherwise still be explained above the button while the code field is shown. The phone and the
  // typed password are kept.
  const switchLoginType = (type: LoginType) => {
    setLoginType(type);
    faults.clear();
    sms.forget();
  };

  const close = useGoBack();

  // The negative margin draws the header picture higher by the height of the status bar; with a
  // bar of 44 it is -44. On the phone row the submit key goes to whichever second field is shown,
  // since only one of them is mounted at a time.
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
          <FieldRow icon={phonePicture} {...faults.at('phone')}>
            <PhoneField
              label="手机号"
              phone={phone}
              onChange={faults.typing(setPhone)}
              onSubmitEditing={() => (hasPassword ? passwordInput.current?.focus() : sms.focus())}
            />
          </FieldRow>
          {hasPassword ? (
            <FieldRow icon={passwordPicture} {...faults.at('password')}>
              <PasswordField
                label="密码"
                ref={passwordInput}
                value={password}
                onChangeText={faults.typing(setPassword)}
                placeholder="请输入密码"
                returnKeyType="done"
                onSubmitEditing={signIn.submit}
              />
            </FieldRow>
          ) : (
            <FieldRow icon={<MessageIcon size={calculateResponsiveWidth(44)} />} {...faults.at('code')}>
              <CodeField label="验证码" {...sms.field} />
            </FieldRow>
          )}
          <ErrorLine>{faults.line}</ErrorLine>

          <Button title="登录" onPress={signIn.submit} style={styles.submit} />
          <View style={styles.links}>
            <FormLink title="立即注册" onPress={() => navigation.navigate('Register')} throttle={2000} />
            {hasPassword && (
              <>
                <View style={styles.divider} />
                <FormLink title="忘记密码" onPress={() => navigation.navigate('PhoneVerification')} throttle={2000} />
              </>
            )}
          </View>
        </KeyboardScroll>
      </View>
    </CommonPageLayout>
  );
}

/**
 * The card's margin of -60 lays it over the bottom of the picture, which is 400 high, so the card
 * starts at 340 and the picture shows behind its rounded corners. The logo is positioned
 * absolutely and adds no height. `marginLeft: 'auto'` pushes the close button to the right end of
 * the row.
 */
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

/**
 * Kept apart from `styles` because the whole object goes to `Tabs` as its `looks`, so its keys
 * have to be the ones `Tabs` reads.
 */
const tabLooks = scaled({
  row: { gap: 40 },
  title: { fontSize: 32, fontWeight: '600', color: colors.textFaint },
  chosenTitle: { color: colors.primary },
  line: { width: '100%', height: 4, borderRadius: 0 },
});
