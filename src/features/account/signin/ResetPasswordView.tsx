import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ComponentProps, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { RootStackParamList } from '@/lib/routes';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import type { InputHandle } from '@/ui/TextInput';

import { leaveForm } from '../fields/leaveForm';
import { PasswordField } from '../fields/PasswordField';
import { formatPhone } from '../fields/phoneTexts';
import { isPassword, PASSWORD_RULE } from '../fields/rules';
import { useFaults } from '../fields/useFaults';
import { rememberPhone } from './signedIn';

type Field = 'old' | 'new' | 'repeat';

/** A new password: for somebody who knows the old one, or for the phone that a token speaks for. */
export default function ResetPasswordView() {
  const route = useRoute<RouteProp<RootStackParamList, 'ResetPassword'>>();
  const { fromSettings, token = '', phone, countryCode } = route.params ?? {};
  const knowsOld = fromSettings || !token;

  const [oldPassword, setOldPassword] = useState('');
  const [password, setPassword] = useState('');
  const [repeat, setRepeat] = useState('');
  const newInput = useRef<InputHandle>(null);
  const repeatInput = useRef<InputHandle>(null);
  const faults = useFaults<Field>();

  const change = () =>
    UserStore.updatePassword(oldPassword, password, (ok, answer) => {
      if (!ok) return faults.toast(answer.errMessage || '密码修改失败', 'old');
      VelToast.success('密码修改成功');
      leaveForm(route);
    });

  const reset = () =>
    UserStore.resetPassword(token, password, (ok, answer) => {
      if (!ok) return faults.toast(answer.errMessage || '密码重置失败');
      if (phone && countryCode) void rememberPhone({ countryCode, mobile: phone });
      VelToast.success('密码重置成功');
      leaveForm(route, UserStore.isLogin ? 'UserSetting' : 'PasswordLogin');
    });

  const save = usePreventDoubleClick(() => {
    Keyboard.dismiss();
    if (knowsOld && !oldPassword) return faults.toast('请输入旧密码', 'old');
    const empty = ([!password && 'new', !repeat && 'repeat'] as const).filter(field => field !== false);
    if (empty.length) return faults.toast('请输入新密码', ...empty);
    if (!isPassword(password)) return faults.toast(PASSWORD_RULE, 'new');
    if (repeat !== password) return faults.toast('密码不一致，请重新输入', 'repeat');
    faults.clear();
    void (knowsOld ? change() : reset());
  }, 2000);

  return (
    <CommonPageLayout title="修改密码" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        {!knowsOld && !!phone && (
          <Text style={styles.phone}>
            为 +{countryCode} {formatPhone(phone)} 设置新密码
          </Text>
        )}
        <View style={styles.rows}>
          {knowsOld && (
            <Row
              label="旧密码："
              isWrong={faults.isWrong('old')}
              value={oldPassword}
              onChangeText={faults.typing(setOldPassword)}
              placeholder="请输入旧密码"
              onSubmitEditing={() => newInput.current?.focus()}
            />
          )}
          <Row
            ref={newInput}
            label="新密码："
            isWrong={faults.isWrong('new')}
            value={password}
            onChangeText={faults.typing(setPassword)}
            placeholder="请输入新密码（6到16位）"
            isNew
            onSubmitEditing={() => repeatInput.current?.focus()}
          />
          <Row
            ref={repeatInput}
            label="重复新密码："
            isWrong={faults.isWrong('repeat')}
            value={repeat}
            onChangeText={faults.typing(setRepeat)}
            placeholder="请再输入一次新密码"
            isNew
            returnKeyType="done"
            onSubmitEditing={save}
          />
        </View>
        <Button
          title={knowsOld ? '完成' : '确认修改'}
          onPress={save}
          isReady={!!password && !!repeat && (!knowsOld || !!oldPassword)}
          style={styles.submit}
        />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

type RowProps = ComponentProps<typeof PasswordField> & { label: string; isWrong: boolean };

const Row = ({ label, isWrong, ...input }: RowProps) => (
  <View style={[styles.row, isWrong && styles.wrongRow]}>
    <Text style={styles.label}>{label}</Text>
    <PasswordField {...input} />
  </View>
);

const styles = scaled({
  form: { padding: 32 },
  phone: { paddingHorizontal: 8, paddingBottom: 24, fontSize: 28, color: colors.textSoft },
  rows: { overflow: 'hidden', borderRadius: 20, backgroundColor: colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 28,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  wrongRow: { backgroundColor: '#FFF5F5' },
  label: { width: 200, fontSize: 30, lineHeight: 42, color: colors.text },
  submit: { marginTop: 56 },
});
