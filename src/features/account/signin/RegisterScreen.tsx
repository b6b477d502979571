/*
 * Collects the phone, SMS code, password and optional extras for a new account and submits them in
 * one call. `sms` handles the code request and holds the token and code; `registration` checks the
 * fields, sends them and, on success, hands over to `finishSignIn`, which shows a toast, stores
 * the phone, announces the login and leaves the form. Both write to the same `faults`, whose keys
 * tie a refusal to its row.
 */
import invitePicture from '@assets/images/icon_register_invite.png';
import nicknamePicture from '@assets/images/icon_register_nickname.png';
import passwordPicture from '@assets/images/icon_register_password.png';
import phonePicture from '@assets/images/icon_register_phone.png';
import { useRoute } from '@react-navigation/native';
import { type ComponentProps, useRef, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldInput } from '@/ui/forms/FieldInput';
import { FieldRow } from '@/ui/forms/FieldRow';
import { useFaults } from '@/ui/forms/useFaults';
import { useSubmit } from '@/ui/forms/useSubmit';
import { BackArrow } from '@/ui/icons/icons';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useGoBack } from '@/ui/screens/useGoBack';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import type { InputHandle } from '@/ui/TextInput';

import { CodeField } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { PhoneField } from '../fields/PhoneField';
import { isWholePhone, type Phone, SMS_CODE_LENGTH } from '../fields/phones';
import { useSmsCode } from '../fields/useSmsCode';
import { inviteCodeOf, isNickname, isPassword, NICKNAME_RULE, PASSWORD_RULE } from '../rules';
import { PasswordField } from './PasswordField';
import { finishSignIn } from './signIn';

/**
 * The invite code has no key, because no check or refusal points at it and its row takes no fault.
 */
type Field = 'phone' | 'code' | 'password' | 'repeat' | 'nickname';

/**
 * Fallback text for error 10029, which is handled in two places: when a code is requested and when
 * the registration is sent.
 */
const REGISTERED = '该手机号已注册，请直接登录';

/** A new account for a phone that the person proves with an SMS code. */
export default function RegisterScreen() {
  // Handed to `finishSignIn` as the form to leave.
  const route = useRoute();
  const goBack = useGoBack();
  // Starts empty, unlike the sign-in forms, which begin with the last used phone.
  const [phone, setPhone] = useState<Phone>({ countryCode: '86', mobile: '' });
  const [password, setPassword] = useState('');
  const [repeat, setRepeat] = useState('');
  const [nickname, setNickname] = useState('');
  const [inviteCode, setInviteCode] = useState('');
  const faults = useFaults<Field>();
  // The keyboard's submit key walks down the form through these handles: code to password,
  // password to repeat, repeat to nickname, nickname to invite code. The first step, from phone to
  // code, uses `sms.focus` instead.
  const passwordInput = useRef<InputHandle>(null);
  const repeatInput = useRef<InputHandle>(null);
  const nicknameInput = useRef<InputHandle>(null);
  const inviteInput = useRef<InputHandle>(null);

  const sms = useSmsCode(phone, {
    faults,
    send: ({ countryCode, mobile }) => UserStore.registerSendCode(countryCode, mobile),
    refused({ errCode, errMessage }) {
      // A phone that is already taken gets a toast only. Other failures also fill the error line
      // and mark the phone row.
      if (String(errCode) === '10029') return { toast: errMessage || REGISTERED };
      const reason = errMessage || '发送验证码失败';
      return { toast: reason, line: reason, at: 'phone' };
    },
    countsAtOnce: true,
    startsOver: true,
  });

  // An empty nickname is allowed, so only a filled one is tested. The result is worked out anew on
  // each render: the row turns wrong while the user types, and `check` uses the same value to hold
  // back the submission.
  const hasOddNickname = !!nickname && !isNickname(nickname);
  const registration = useSubmit({
    faults,
    throttle: 2000,
    // Reports the first fault from the top of the form down, or undefined when everything passes.
    // With a partial phone number and differing passwords, only the phone is reported.
    check() {
      if (!isWholePhone(phone)) return { line: '手机格式错误', at: 'phone' };
      if (sms.code.length !== SMS_CODE_LENGTH) return { line: '请输入验证码', at: 'code' };
      // From here on the reason is shown as a toast and `at` marks the row; the two checks above
      // put theirs in the error line instead.
      if (!isPassword(password)) return { toast: PASSWORD_RULE, line: '', at: 'password' };
      // Two equal but invalid entries pass this comparison, so the rule for the password has to be
      // tested before it.
      if (repeat !== password) return { toast: '两次输入的密码不一致，请重新确认', line: '', at: 'repeat' };
      if (hasOddNickname) return { toast: NICKNAME_RULE, line: '', at: 'nickname' };
    },
    // The phone is not an argument; the token and code go in its place. `repeat` stays here too,
    // as it only serves the comparison in `check`. A blank nickname or invite code is sent as an
    // empty string.
    send: () => UserStore.register(sms.token, sms.code, password, nickname, inviteCode),
    refused({ errCode, errMessage }) {
      // Puts one reason in both the toast and the error line; the caller adds `at` for the row.
      const sayAloud = (reason: string) => ({ toast: reason, line: reason });
      // Compared as text, so 10030 and '10030' reach the same case. A failure without a code
      // becomes 'undefined' and falls through to the default, which marks no row.
      switch (String(errCode)) {
        case '10029':
          return { toast: errMessage || REGISTERED };
        case '10030':
          return { ...sayAloud(errMessage || '验证码已过期，请重新获取'), at: 'code' };
        case '10031':
          return { ...sayAloud(errMessage || '验证码不正确'), at: 'code' };
        case '10100':
          return { toast: errMessage || '两次输入的密码不一致', at: 'repeat' };
        default:
          return { toast: errMessage || '注册失败，请稍后再试' };
      }
    },
    // Calls the shared ending directly, with its own message in place of the default one. The
    // password and SMS sign-ins reach it through `whenBegun`.
    done: () => finishSignIn(route, phone, '注册成功'),
  });

  // Looser than `check`: the passwords need only be filled, not valid or equal. With a whole
  // phone, a full code and the passwords 'a' and 'b' the form counts as ready, and `check` then
  // says what is wrong.
  const isReady = isWholePhone(phone) && sms.code.length === SMS_CODE_LENGTH && !!password && !!repeat;

  // In the nickname row `isWrong` is spread after the fault, so an odd nickname marks the row even
  // when no fault points there. The invite code is stored as `inviteCodeOf` returns it from the
  // new text and the current value, which may differ from what was typed.
  return (
    <CommonPageLayout
      headerComponent={<Header onBack={goBack} />}
      headerBackgroundColor={colors.primary}
      contentBackgroundColor={colors.white}
      scrollEnabled={false}
    >
      <KeyboardScroll contentContainerStyle={styles.form}>
        <Row icon={phonePicture} {...faults.at('phone')}>
          <PhoneField label="手机号" phone={phone} onChange={faults.typing(setPhone)} onSubmitEditing={sms.focus} />
        </Row>
        <Row {...faults.at('code')}>
          <CodeField
            label="验证码"
            {...sms.field}
            placeholder="请输入验证码"
            onSubmitEditing={() => passwordInput.current?.focus()}
          />
        </Row>
        <Row icon={passwordPicture} {...faults.at('password')}>
          <PasswordField
            label="密码"
            ref={passwordInput}
            value={password}
            onChangeText={faults.typing(setPassword)}
            placeholder="请设置一个6到16位的密码"
            isNew
            canShow
            contextMenuHidden
            onSubmitEditing={() => repeatInput.current?.focus()}
          />
        </Row>
        <Row {...faults.at('repeat')}>
          <PasswordField
            label="重复密码"
            ref={repeatInput}
            value={repeat}
            onChangeText={faults.typing(setRepeat)}
            placeholder="请再次输入密码"
            isNew
            canShow
            contextMenuHidden
            onSubmitEditing={() => nicknameInput.current?.focus()}
          />
        </Row>
        <Row icon={nicknamePicture} {...faults.at('nickname')} {...(hasOddNickname && { isWrong: true })}>
          <FieldInput
            label="用户昵称"
            ref={nicknameInput}
            value={nickname}
            onChangeText={faults.typing(setNickname)}
            placeholder="请输入您的昵称（可不填）"
            maxLength={24}
            onSubmitEditing={() => inviteInput.current?.focus()}
          />
        </Row>
        <Row icon={invitePicture}>
          <FieldInput
            label="邀请码"
            ref={inviteInput}
            value={inviteCode}
            onChangeText={text => setInviteCode(inviteCodeOf(text, inviteCode))}
            placeholder="请输入您的邀请码（可不填）"
            keyboardType="number-pad"
            returnKeyType="done"
          />
        </Row>
        <ErrorLine>{faults.line}</ErrorLine>
        <Button title="注册" onPress={registration.submit} isReady={isReady} style={styles.submit} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

/**
 * The back button is positioned absolutely, so it takes no space in the row and the title stays
 * centred on the full width of the header.
 */
const Header = ({ onBack }: { onBack: () => void }) => (
  <View style={styles.header}>
    <Touchable style={styles.back} onPress={onBack} role="button" aria-label="返回">
      <BackArrow size={calculateResponsiveWidth(60)} color={colors.white} />
    </Touchable>
    <Text style={styles.title} role="heading">
      手机注册
    </Text>
  </View>
);

/** A field without a picture stands in line with the others. */
const Row = ({ icon = <View style={styles.noIcon} />, ...props }: ComponentProps<typeof FieldRow>) => (
  <FieldRow {...props} icon={icon} />
);

const styles = scaled({
  header: { height: 88, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.primary },
  back: { position: 'absolute', left: 20, padding: 8 },
  title: { fontSize: 36, fontWeight: '600', color: colors.white },
  form: { gap: 20, padding: 32, paddingBottom: 60 },
  noIcon: { width: 44 },
  submit: { marginTop: 28 },
});
