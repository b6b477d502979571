import { useRoute } from '@react-navigation/native';
import { type ComponentProps, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { Failure } from '@/lib/records';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { BackArrow } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { afterTransitions, closeScreen } from '@/ui/screens/navigation';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import type { InputHandle } from '@/ui/TextInput';

import { CodeField, type CodeFieldHandle } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { FieldInput } from '../fields/FieldInput';
import { FieldRow } from '../fields/FieldRow';
import { PasswordField } from '../fields/PasswordField';
import { PhoneField } from '../fields/PhoneField';
import {
  inviteCodeOf,
  isNickname,
  isPassword,
  isWholePhone,
  NICKNAME_RULE,
  PASSWORD_RULE,
  type Phone,
  SMS_CODE_LENGTH,
} from '../fields/rules';
import { useFaults } from '../fields/useFaults';
import { useSmsCode } from '../fields/useSmsCode';
import { finishSignIn } from './signedIn';

type Field = 'phone' | 'code' | 'password' | 'repeat' | 'nickname';

const REGISTERED = '该手机号已注册，请直接登录';

/** A new account for a phone that the person proves with an SMS code. */
export default function RegisterScreen() {
  const route = useRoute();
  const [phone, setPhone] = useState<Phone>({ countryCode: '86', mobile: '' });
  const [password, setPassword] = useState('');
  const [repeat, setRepeat] = useState('');
  const [nickname, setNickname] = useState('');
  const [inviteCode, setInviteCode] = useState('');
  const sms = useSmsCode(phone);
  const codeField = useRef<CodeFieldHandle>(null);
  const faults = useFaults<Field>();
  const passwordInput = useRef<InputHandle>(null);
  const repeatInput = useRef<InputHandle>(null);
  const nicknameInput = useRef<InputHandle>(null);
  const inviteInput = useRef<InputHandle>(null);

  const askForCode = async () => {
    sms.setCode('');
    if (!isWholePhone(phone)) return faults.say('手机格式错误', 'phone');
    faults.clear();
    codeField.current?.startCountdown();
    await UserStore.registerSendCode(phone.countryCode, phone.mobile, (ok, answer) => {
      if (ok) {
        sms.keep(answer.token);
        VelToast.toast('发送验证码成功');
        return codeField.current?.focus();
      }
      const { errCode, errMessage } = answer;
      if (String(errCode) === '10029') return VelToast.toast(errMessage || REGISTERED);
      faults.sayAloud(errMessage || '发送验证码失败', 'phone');
    });
  };

  const explain = ({ errCode, errMessage }: Failure) => {
    switch (String(errCode)) {
      case '10029':
        return VelToast.toast(errMessage || REGISTERED);
      case '10030':
        return faults.sayAloud(errMessage || '验证码已过期，请重新获取', 'code');
      case '10031':
        return faults.sayAloud(errMessage || '验证码不正确', 'code');
      case '10100':
        return faults.toast(errMessage || '两次输入的密码不一致', 'repeat');
      default:
        return VelToast.toast(errMessage || '注册失败，请稍后再试');
    }
  };

  const register = usePreventDoubleClick(() => {
    Keyboard.dismiss();
    if (!isWholePhone(phone)) return faults.say('手机格式错误', 'phone');
    if (sms.code.length !== SMS_CODE_LENGTH) return faults.say('请输入验证码', 'code');
    faults.clear();
    if (!isPassword(password)) return faults.toast(PASSWORD_RULE, 'password');
    if (repeat !== password) return faults.toast('两次输入的密码不一致，请重新确认', 'repeat');
    if (nickname && !isNickname(nickname)) return faults.toast(NICKNAME_RULE, 'nickname');
    void UserStore.register(sms.token, sms.code, password, nickname, inviteCode, (ok, failure) => {
      if (ok) finishSignIn(route, phone, '注册成功');
      else explain(failure);
    });
  }, 2000);

  const isReady = isWholePhone(phone) && sms.code.length === SMS_CODE_LENGTH && !!password && !!repeat;

  return (
    <CommonPageLayout
      headerComponent={<Header onBack={() => afterTransitions(() => closeScreen(route))} />}
      headerBackgroundColor={colors.primary}
      contentBackgroundColor={colors.white}
      scrollEnabled={false}
    >
      <KeyboardScroll contentContainerStyle={styles.form}>
        <Row icon="icon_register_phone" isWrong={faults.isWrong('phone')}>
          <PhoneField
            label="手机号"
            phone={phone}
            onChange={faults.typing(setPhone)}
            onSubmitEditing={() => codeField.current?.focus()}
          />
        </Row>
        <Row isWrong={faults.isWrong('code')}>
          <CodeField
            label="验证码"
            ref={codeField}
            code={sms.code}
            onChange={faults.typing(sms.setCode)}
            onAsk={askForCode}
            placeholder="请输入验证码"
            onSubmitEditing={() => passwordInput.current?.focus()}
          />
        </Row>
        <Row icon="icon_register_password" isWrong={faults.isWrong('password')}>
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
        <Row isWrong={faults.isWrong('repeat')}>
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
        <Row
          icon="icon_register_nickname"
          isWrong={faults.isWrong('nickname') || (!!nickname && !isNickname(nickname))}
        >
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
        <Row icon="icon_register_invite">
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
        <Button title="注册" onPress={register} isReady={isReady} style={styles.submit} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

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
