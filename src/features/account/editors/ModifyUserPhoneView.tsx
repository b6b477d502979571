/*
 * Asks for the phone number bound to the account, has a code sent to it by SMS and submits that
 * code. `useSmsCode` supplies the code and the token, and `useRecordSave` checks the input and
 * makes the final call. Both are given the same `faults`, so a refusal from either can mark the
 * phone row and fill the line under the fields.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { changeMobileSendCode, changeMobileVerify } from '@/services/accountCalls';
import { fetchIpData } from '@/services/identity';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { FieldRow } from '@/ui/forms/FieldRow';
import { useFaults } from '@/ui/forms/useFaults';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { CodeField } from '../fields/CodeField';
import { ErrorLine } from '../fields/ErrorLine';
import { PhoneField } from '../fields/PhoneField';
import { isWholePhone, type Phone } from '../fields/phones';
import { useSmsCode } from '../fields/useSmsCode';
import { useRecordSave } from './useRecordSave';

/** The phone of the account, proved with an SMS code. */
export default function ModifyUserPhoneView() {
  // Masked once at mount, so the heading keeps its number while the screen is open, even if the
  // user's record changes.
  const [boundPhone] = useState(() => masked(UserStore.userInfo.mobile));
  const [phone, setPhone] = useState<Phone>({ countryCode: '86', mobile: '' });
  const faults = useFaults<'phone'>();

  const sms = useSmsCode(phone, {
    faults,
    // `fetchIpData` has to finish first, since its result is an argument of the call.
    send: async ({ countryCode, mobile }) => changeMobileSendCode(countryCode, mobile, await fetchIpData()),
    // An answered refusal marks the phone row, with the answer's own message if it has one.
    // Without an answer nothing is known against the number, so there is only a toast.
    refused: ({ errMessage }, answered) =>
      answered ? { line: errMessage || '发送验证码失败', at: 'phone' } : { toast: '发送验证码失败' },
    startsOver: true,
  });

  const save = useRecordSave({
    faults,
    // Gives the first problem found, the phone before the code, or undefined when both are filled
    // in.
    check() {
      if (!isWholePhone(phone)) return { toast: '请输入手机号', at: 'phone' };
      if (!sms.code) return { toast: '请输入验证码' };
    },
    // The number itself is not passed on here: the token and the code stand for it.
    send: async () => changeMobileVerify(sms.token, sms.code, await fetchIpData()),
    failed: '修改失败',
    // The default text serves a refusal that brings no message.
    refused: (line = '手机格式或验证码错误') => ({ line, at: 'phone' }),
    closeAfter: 500,
    throttle: 3000,
  });

  return (
    <CommonPageLayout title="更换手机号" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <Text style={styles.heading}>
          请输入该账号绑定的原手机号{'\n'}
          {boundPhone}，完成手机验证
        </Text>
        <View style={styles.card}>
          <Text style={styles.title}>请验证当前绑定手机号</Text>
          <FieldRow color={colors.field} {...faults.at('phone')}>
            <PhoneField phone={phone} onChange={faults.typing(setPhone)} onSubmitEditing={sms.focus} />
          </FieldRow>
          <FieldRow color={colors.field}>
            <CodeField {...sms.field} labelAfterCount="获取验证码" />
          </FieldRow>
          <ErrorLine>{faults.line}</ErrorLine>
        </View>
        <Button title="下一步" onPress={save.submit} busy={save.sending} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

/**
 * Keeps the first two and the last four characters around five stars, whatever the length:
 * '12345678901' becomes '12*****8901'. A missing number or one under eight characters gives an
 * empty text, as six visible characters would reveal nearly all of it.
 */
const masked = (mobile = '') => (mobile.length < 8 ? '' : `${mobile.slice(0, 2)}*****${mobile.slice(-4)}`);

const styles = scaled({
  form: { gap: 40, padding: 32 },
  heading: { textAlign: 'center', fontSize: 28, lineHeight: 44, color: colors.textSoft },
  card: { gap: 24, padding: 28, borderRadius: 20, backgroundColor: colors.white },
  title: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
});
