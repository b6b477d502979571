/*
 * Signs a user in with a phone and an SMS code, once the box for the agreements is ticked. `sms`
 * requests the code and holds it with its token; `byCode` turns these into the submission, and an
 * answer with an `accessToken` leads to `finishSignIn`. The phone and code rows and the error line
 * read the `faults` that both requests share. Below the form a carousel shows what signing in
 * offers.
 */
import logo from '@assets/images/logo_large.png';
import { useNavigation, useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { PRIVACY_POLICY, SERVER_AGREEMENT } from '@/services/settings';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldRow } from '@/ui/forms/FieldRow';
import { useFaults } from '@/ui/forms/useFaults';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CheckIcon } from '@/ui/icons/icons';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth, pt, scaled, SCREEN_WIDTH } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { CodeField } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { FormLink } from '../fields/FormLink';
import { PhoneField } from '../fields/PhoneField';
import { isWholePhone } from '../fields/phones';
import { useSmsCode } from '../fields/useSmsCode';
import { byCode, lastUsedPhone, rememberPhone, sendSignInCode } from './signIn';
import { SwiperComponent } from './SwiperComponent';

/** The earlier page for signing in with an SMS code; it still answers to its route. */
export default function SigninScreen() {
  const navigation = useNavigation();
  const route = useRoute();
  // The function itself is passed, not its result, so the stored phone is read for the first value
  // and not again on each render.
  const [phone, setPhone] = useState(lastUsedPhone);
  const [agreed, setAgreed] = useState(false);
  const faults = useFaults<'phone' | 'code'>();

  const sms = useSmsCode(phone, {
    faults,
    send: sendSignInCode,
    // Shows one fixed text whatever the server answered, and marks no row.
    refused: () => ({ toast: '发送验证码失败' }),
    done: rememberPhone,
    countsAtOnce: true,
    startsOver: true,
  });

  // `byCode` supplies `send`, `refused` and `done`, built on each render from that render's phone,
  // token and code. The options after it add what belongs to this form.
  const signIn = useSubmit({
    ...byCode(route, phone, sms),
    faults,
    throttle: 2000,
    // An empty object is still a fault, so it holds the submission back, but it carries no toast,
    // line or field to show; undefined lets it go. The test is stricter than the button's
    // `isReady`, which is content with any non-empty number.
    check: () => (isWholePhone(phone) && agreed && sms.code ? undefined : {}),
  });

  // Returns the press handler instead of navigating itself, so that `openPage(...)` can be called
  // in the JSX without opening a page during the render.
  const openPage = (title: string, requestUrl: string) => () =>
    navigation.navigate('VeltraWebView', { requestUrl, showTopNaviBar: true, showBackArrow: true, title });

  // The checkbox stands beside the text instead of around it, so a press on one of the two links
  // does not change the agreement. The carousel needs its size as numbers: the screen's width less
  // the form's padding of 40 on each side, less 2 for the frame. If the scaled 80 comes to 40 on a
  // screen 390 wide, that leaves 348.
  return (
    <CommonPageLayout title="验证码登录" scrollEnabled={false} contentBackgroundColor={colors.white}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <Image source={logo} style={styles.logo} contentFit="contain" />
        <FieldRow color={colors.field} {...faults.at('phone')}>
          <PhoneField phone={phone} onChange={faults.typing(setPhone)} onSubmitEditing={sms.focus} />
        </FieldRow>
        <FieldRow color={colors.field} {...faults.at('code')}>
          <CodeField {...sms.field} />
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
          onPress={signIn.submit}
          isReady={agreed && !!phone.mobile && !!sms.code}
          restingColor={colors.textFaint}
        />
        <FormLink title="账号密码登录" onPress={() => navigation.navigate('PasswordLogin')} throttle={2000} />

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

/**
 * The padding of `form` and the height of `carousel` appear again as 80 and 272 in the size given
 * to `SwiperComponent`. Change them together, or the slides no longer fit their frame.
 */
const styles = scaled({
  form: { gap: 24, padding: 40 },
  logo: { width: 190, height: 104, alignSelf: 'center', marginBottom: 16 },
  agreement: { flexDirection: 'row', gap: 12, paddingHorizontal: 8 },
  agreementText: { flex: 1, fontSize: 24, lineHeight: 40, color: colors.textSoft },
  page: { color: colors.primary },
  heading: { fontSize: 30, fontWeight: '600', color: colors.text },
  carousel: { height: 272, overflow: 'hidden', borderWidth: pt(1), borderColor: colors.primary, borderRadius: 20 },
});
