import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { changeMobileSendCode, changeMobileVerify } from '@/services/accountCalls';
import { fetchIpData } from '@/services/identity';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { CodeField, type CodeFieldHandle } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { FieldRow } from '../fields/FieldRow';
import { PhoneField } from '../fields/PhoneField';
import { isWholePhone, type Phone } from '../fields/rules';
import { useFaults } from '../fields/useFaults';
import { useSmsCode } from '../fields/useSmsCode';
import { useRecordSave } from './useRecordSave';

/** The phone of the account, proved with an SMS code. */
export default function ModifyUserPhoneView() {
  const [boundPhone] = useState(() => masked(UserStore.userInfo.mobile));
  const [phone, setPhone] = useState<Phone>({ countryCode: '86', mobile: '' });
  const sms = useSmsCode(phone);
  const codeField = useRef<CodeFieldHandle>(null);
  const faults = useFaults<'phone'>();
  const [saving, save] = useRecordSave({
    failed: '修改失败',
    closeAfter: 500,
    onRefusal: message => faults.say(message, 'phone'),
  });

  const askForCode = async () => {
    codeField.current?.focus();
    sms.setCode('');
    if (!isWholePhone(phone)) return faults.say('手机格式错误', 'phone');
    faults.clear();
    try {
      const reply = await changeMobileSendCode(phone.countryCode, phone.mobile, await fetchIpData());
      if (!reply.success) return faults.say(reply.errMessage || '发送验证码失败', 'phone');
      sms.keep(reply.data?.token);
      VelToast.success('发送验证码成功');
      codeField.current?.startCountdown();
    } catch {
      VelToast.error('发送验证码失败');
    }
  };

  const verify = usePreventDoubleClick(() => {
    Keyboard.dismiss();
    void save(async () => changeMobileVerify(sms.token, sms.code, await fetchIpData()));
  }, 3000);

  const submit = usePreventDoubleClick(() => {
    if (!isWholePhone(phone)) return faults.toast('请输入手机号', 'phone');
    if (!sms.code) return VelToast.warning('请输入验证码');
    verify();
  }, 2000);

  return (
    <CommonPageLayout title="更换手机号" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <Text style={styles.heading}>
          请输入该账号绑定的原手机号{'\n'}
          {boundPhone}，完成手机验证
        </Text>
        <View style={styles.card}>
          <Text style={styles.title}>请验证当前绑定手机号</Text>
          <FieldRow color={colors.field} isWrong={faults.isWrong('phone')}>
            <PhoneField
              phone={phone}
              onChange={faults.typing(setPhone)}
              onSubmitEditing={() => codeField.current?.focus()}
            />
          </FieldRow>
          <FieldRow color={colors.field}>
            <CodeField
              ref={codeField}
              code={sms.code}
              onChange={faults.typing(sms.setCode)}
              onAsk={askForCode}
              labelAfterCount="获取验证码"
            />
          </FieldRow>
          <ErrorLine>{faults.line}</ErrorLine>
        </View>
        <Button title="下一步" onPress={submit} busy={saving} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const masked = (mobile = '') => (mobile.length < 8 ? '' : `${mobile.slice(0, 2)}*****${mobile.slice(-4)}`);

const styles = scaled({
  form: { gap: 40, padding: 32 },
  heading: { textAlign: 'center', fontSize: 28, lineHeight: 44, color: colors.textSoft },
  card: { gap: 24, padding: 28, borderRadius: 20, backgroundColor: colors.white },
  title: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
});
