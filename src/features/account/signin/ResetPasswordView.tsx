/*
 * Changes a password in one of two modes: with the old password, or with a token from the route
 * params. `knowsOld` settles the mode, and everything else follows it: the rows shown, the fields
 * `check` asks for, the store call, the wording of a refusal and the place the user goes next. The
 * button and the keyboard's done key on the last row both run `save.submit`, so they pass through
 * the same checks.
 */
import { useRoute } from '@react-navigation/native';
import { type ComponentProps, useRef, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { FieldRow } from '@/ui/forms/FieldRow';
import { useFaults } from '@/ui/forms/useFaults';
import { useSubmit } from '@/ui/forms/useSubmit';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import type { InputHandle } from '@/ui/TextInput';

import { formatPhone } from '../fields/phones';
import { isPassword, PASSWORD_RULE } from '../rules';
import { PasswordField } from './PasswordField';
import { leaveSignIn, rememberPhone } from './signIn';

type Field = 'old' | 'new' | 'repeat';

/** Sets a new password, for a user who knows the old one or has a token for their phone. */
export default function ResetPasswordView() {
  const route = useRoute();
  const { fromSettings, token = '', phone, countryCode } = useParams<'ResetPassword'>();
  // `fromSettings` wins even when a token is present. Without a token the old password is the only
  // proof left, so that mode also serves params that lack one; only `fromSettings` false with a
  // filled token gives the reset mode.
  const knowsOld = fromSettings || !token;

  const [oldPassword, setOldPassword] = useState('');
  const [password, setPassword] = useState('');
  const [repeat, setRepeat] = useState('');
  const newInput = useRef<InputHandle>(null);
  const repeatInput = useRef<InputHandle>(null);
  const faults = useFaults<Field>();

  const save = useSubmit({
    faults,
    throttle: 2000,
    check() {
      // The old password need only be filled; `PASSWORD_RULE` is applied to the new one alone. In
      // token mode its row is not shown, so it must not be asked for.
      if (knowsOld && !oldPassword) return { toast: '请输入旧密码', at: 'old' };
      // Gathers the empty fields so that one press marks them together: both blank gives ['new',
      // 'repeat'], a blank repeat alone gives ['repeat']. A filled field leaves `false` in the
      // array, which the filter drops.
      const empty = ([!password && 'new', !repeat && 'repeat'] as const).filter(field => field !== false);
      if (empty.length) return { toast: '请输入新密码', at: empty };
      if (!isPassword(password)) return { toast: PASSWORD_RULE, at: 'new' };
      // Both fields are filled and the new password is valid by now, so a difference can be put
      // down to the repeat row.
      if (repeat !== password) return { toast: '密码不一致，请重新输入', at: 'repeat' };
    },
    send: () => (knowsOld ? UserStore.updatePassword(oldPassword, password) : UserStore.resetPassword(token, password)),
    refused({ errMessage }, answered) {
      // The answer was lost, so the new password may already be valid.
      if (!answered) return { toast: '修改结果还不清楚，请稍后用新密码登录试试' };
      // In token mode there is no old password row to mark, so the refusal is a toast alone.
      return knowsOld ? { toast: errMessage || '密码修改失败', at: 'old' } : { toast: errMessage || '密码重置失败' };
    },
    // In token mode the phone is stored before the form closes, because the sign-in forms read the
    // last used phone for their first value.
    async done() {
      VelToast.success(knowsOld ? '密码修改成功' : '密码重置成功');
      // No next route is named in this mode. The token mode names one: UserSetting for a user who
      // is signed in, PasswordLogin for anybody else.
      if (knowsOld) return leaveSignIn(route);
      // Both parts are needed to store a phone; if either is missing, the one remembered earlier
      // stays.
      if (phone && countryCode) await rememberPhone({ countryCode, mobile: phone });
      return leaveSignIn(route, UserStore.isLogin ? 'UserSetting' : 'PasswordLogin');
    },
  });

  // The button counts as ready once the visible fields are filled. Whether the new password is
  // valid and repeated correctly is left to `check`, which can name the reason.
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
              fault={faults.at('old')}
              value={oldPassword}
              onChangeText={faults.typing(setOldPassword)}
              placeholder="请输入旧密码"
              onSubmitEditing={() => newInput.current?.focus()}
            />
          )}
          <Row
            ref={newInput}
            label="新密码："
            fault={faults.at('new')}
            value={password}
            onChangeText={faults.typing(setPassword)}
            placeholder="请输入新密码（6到16位）"
            isNew
            onSubmitEditing={() => repeatInput.current?.focus()}
          />
          <Row
            ref={repeatInput}
            label="重复新密码："
            fault={faults.at('repeat')}
            value={repeat}
            onChangeText={faults.typing(setRepeat)}
            placeholder="请再输入一次新密码"
            isNew
            returnKeyType="done"
            onSubmitEditing={save.submit}
          />
        </View>
        <Button
          title={knowsOld ? '完成' : '确认修改'}
          onPress={save.submit}
          isReady={!!password && !!repeat && (!knowsOld || !!oldPassword)}
          style={styles.submit}
        />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

type RowProps = ComponentProps<typeof PasswordField> & { label: string; fault: object };

/**
 * `fault` is spread on the frame, and what remains goes to the input, `ref` included. That is how
 * `newInput` and `repeatInput` reach the fields they focus.
 */
const Row = ({ label, fault, ...input }: RowProps) => (
  <FieldRow {...fault} wrongColor="#FFF5F5" style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <PasswordField {...input} />
  </FieldRow>
);

/**
 * The rows have square corners, so `overflow: 'hidden'` on the group is what cuts them to its
 * rounded ones. The fixed label width makes the inputs start at the same place.
 */
const styles = scaled({
  form: { padding: 32 },
  phone: { paddingHorizontal: 8, paddingBottom: 24, fontSize: 28, color: colors.textSoft },
  rows: { overflow: 'hidden', borderRadius: 20, backgroundColor: colors.white },
  // The rows of a group, with a line between them in place of a frame.
  row: { paddingHorizontal: 28, gap: 0, borderWidth: 0, borderBottomWidth: pt(1), borderRadius: 0 },
  label: { width: 200, fontSize: 30, lineHeight: 42, color: colors.text },
  submit: { marginTop: 56 },
});
