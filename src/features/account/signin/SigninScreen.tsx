import logo from '@assets/images/logo_large.png';
import { useNavigation, useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { sendCode } from '@/services/accountCalls';
import { fetchIpData } from '@/services/identity';
import { PRIVACY_POLICY, SERVER_AGREEMENT } from '@/services/settings';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { CheckIcon } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth, pt, scaled, SCREEN_WIDTH } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { CodeField, type CodeFieldHandle } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { FieldRow } from '../fields/FieldRow';
import { FormLink } from '../fields/FormLink';
import { PhoneField } from '../fields/PhoneField';
import { isWholePhone } from '../fields/rules';
import { useFaults } from '../fields/useFaults';
import { useSmsCode } from '../fields/useSmsCode';
import { codeFault, finishSignIn, lastUsedPhone, rememberPhone } from './signedIn';
import { SwiperComponent } from './SwiperComponent';

/** The earlier page for signing in with an SMS code; it still answers to its route. */
export default function SigninScreen() {
  const navigation = useNavigation();
  const route = useRoute();
  const [phone, setPhone] = useState(lastUsedPhone);
  const [agreed, setAgreed] = useState(false);
  const sms = useSmsCode(phone);
  const codeField = useRef<CodeFieldHandle>(null);
  const faults = useFaults<'phone' | 'code'>();

  const askForCode = async () => {
    codeField.current?.focus();
    sms.setCode('');
    if (!isWholePhone(phone)) return faults.say('手机格式错误', 'phone');
    faults.clear();
    codeField.current?.startCountdown();
    const reply = await sendCode(phone.countryCode, phone.mobile, await fetchIpData());
    if (!reply?.success) return VelToast.toast('发送验证码失败');
    void rememberPhone(phone);
    sms.keep(reply.data?.token);
    VelToast.toast('发送验证码成功');
  };

  const signIn = usePreventDoubleClick(() => {
    if (!isWholePhone(phone) || !agreed || !sms.code) return;
    Keyboard.dismiss();
    faults.clear();
    void UserStore.mobileLoginVerify(sms.token, sms.code, (ok, failure) => {
      if (ok) finishSignIn(route, phone);
      else faults.say(codeFault(failure), 'code');
    });
  }, 2000);

  const openPasswordLogin = usePreventDoubleClick(() => navigation.navigate('PasswordLogin'), 2000);
  const openPage = (title: string, requestUrl: string) => () =>
    navigation.navigate('VeltraWebView', { requestUrl, showTopNaviBar: true, showBackArrow: true, title });

  return (
    <CommonPageLayout title="验证码登录" scrollEnabled={false} contentBackgroundColor={colors.white}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <Image source={logo} style={styles.logo} contentFit="contain" />
        <FieldRow color={colors.field} isWrong={faults.isWrong('phone')}>
          <PhoneField
            phone={phone}
            onChange={faults.typing(setPhone)}
            onSubmitEditing={() => codeField.current?.focus()}
          />
        </FieldRow>
        <FieldRow color={colors.field} isWrong={faults.isWrong('code')}>
          <CodeField ref={codeField} code={sms.code} onChange={faults.typing(sms.setCode)} onAsk={askForCode} />
        </FieldRow>
        <ErrorLine>{faults.line}</ErrorLine>

        <View style={styles.agreement}>
          <Touchable
            onPress={() => setAgreed(!agreed)}
            role="checkbox"
            aria-checked={agreed}
            aria-label="同意用户协议和隐私政策"
          >
            <CheckIcon size={calculateResponsiveWidth(40)} isChecked={agreed} />
          </Touchable>
          <Text style={styles.agreementText}>
            首次登录会自动创建新账号，且代表同意
            <Text style={styles.page} role="link" onPress={openPage('用户协议', SERVER_AGREEMENT)}>
              《用户协议》
            </Text>
            和
            <Text style={styles.page} role="link" onPress={openPage('隐私政策', PRIVACY_POLICY)}>
              《隐私政策》
            </Text>
          </Text>
        </View>

        <Button
          title="登录"
          onPress={signIn}
          isReady={agreed && !!phone.mobile && !!sms.code}
          restingColor={colors.textFaint}
        />
        <FormLink title="账号密码登录" onPress={openPasswordLogin} />

        <Text style={styles.heading}>登录后你可以:</Text>
        <View style={styles.carousel}>
          <SwiperComponent
            width={SCREEN_WIDTH - calculateResponsiveWidth(80) - 2}
            height={calculateResponsiveWidth(272) - 2}
          />
        </View>
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const styles = scaled({
  form: { gap: 24, padding: 40 },
  logo: { width: 190, height: 104, alignSelf: 'center', marginBottom: 16 },
  agreement: { flexDirection: 'row', gap: 12, paddingHorizontal: 8 },
  agreementText: { flex: 1, fontSize: 24, lineHeight: 40, color: colors.textSoft },
  page: { color: colors.primary },
  heading: { fontSize: 30, fontWeight: '600', color: colors.text },
  carousel: { height: 272, overflow: 'hidden', borderWidth: pt(1), borderColor: colors.primary, borderRadius: 20 },
});
