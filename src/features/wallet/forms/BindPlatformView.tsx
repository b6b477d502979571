/*
 * Collects a partner, a name and an account, and sends them to be bound to the user. One sheet
 * serves two purposes, choosing the partner to bind and choosing one to sign up with, and its
 * purpose decides what a tap on a row does. The form waits for the first load of platforms and
 * accounts; after a failed load it is shown with a line to retry.
 */
import { useState } from 'react';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { ask } from '@/services/client';
import { signInFirst } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldInput } from '@/ui/forms/FieldInput';
import { FieldRow } from '@/ui/forms/FieldRow';
import { useSubmit } from '@/ui/forms/useSubmit';
import { RetryLine } from '@/ui/lists/RetryLine';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { openLink } from '@/ui/sharing/openLink';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ChoiceRow } from './ChoiceRow';
import { FormCard } from './FormCard';
import { FormSpinner } from './FormSpinner';
import { newPlatforms } from './platforms';
import { PlatformSheet } from './PlatformSheet';
import { usePlatforms } from './usePlatforms';

const CHOOSE = '选择兑换平台';
const SIGN_UP = '选择注册平台';

/** Tells the app of an account that the user has with a partner, so that stars can be paid out to it. */
export default function BindPlatformView() {
  const source = usePlatforms();
  const [platName, setPlatName] = useState('');
  const [userName, setUserName] = useState('');
  const [platAccount, setPlatAccount] = useState('');
  // The purpose is both the title of the sheet and what its rows go by, so the two can't disagree.
  const [sheet, setSheet] = useState({ isOpen: false, purpose: CHOOSE });
  const open = (purpose: string) => setSheet({ isOpen: true, purpose });
  // Only isOpen changes: the purpose stays, so that the title is the same while the sheet closes.
  const close = () => setSheet({ ...sheet, isOpen: false });

  const form = useSubmit({
    // The first thing missing is the one told. Signing in comes last, so a guest is sent to it
    // only with all three fields filled.
    check() {
      if (!platName) return { toast: '请选择兑换平台' };
      if (!userName) return { toast: '请输入平台姓名' };
      if (!platAccount) return { toast: '请输入平台账号' };
      return signInFirst();
    },
    send: () => ask('withdrawalPlatBind', { platName, platAccount, userName }),
    refused({ errMessage }, answered) {
      // The account may be bound all the same.
      source.reload();
      // Without an answer the user is told that the request failed, whatever message the failure
      // carries, since nobody has refused the account.
      return { toast: answered ? errMessage || '绑定失败' : '绑定请求失败，请稍后重试' };
    },
    done: () => VelToast.toast('绑定成功'),
    closeAfter: 0,
  });

  const signUpWith = async (name: string) => {
    // A partner that isn't found, or has no url, leaves url undefined, and the tap then does
    // nothing. The toast is for a link that exists but doesn't open.
    const { url } = source.platforms.find(found => found.platName === name) ?? {};
    if (url && !(await openLink(url))) VelToast.toast('无法打开链接');
  };
  const rows = newPlatforms(source.platforms, source.accounts).map(({ platName: name }) => ({
    name,
    onPress() {
      // Signing up neither fills in the partner nor closes the sheet, so another one can be tried.
      // Choosing does both.
      if (sheet.purpose === SIGN_UP) return void signUpWith(name);
      setPlatName(name);
      close();
    },
  }));

  return (
    <CommonPageLayout title="绑定平台账号" scrollEnabled={false} contentBackgroundColor="#FAFAFA">
      {source.loading ? (
        <FormSpinner />
      ) : (
        <KeyboardScroll contentContainerStyle={styles.content}>
          {source.failed && <RetryLine onRetry={source.reload} />}
          <ChoiceRow label="兑换平台：" value={platName || '请选择兑换平台'} onPress={() => open(CHOOSE)} />
          <FormCard title="平台姓名">
            <FieldRow color={colors.field}>
              <FieldInput value={userName} onChangeText={setUserName} placeholder="请输入平台姓名" />
            </FieldRow>
          </FormCard>
          <FormCard title="平台账号">
            <FieldRow color={colors.field}>
              <FieldInput value={platAccount} onChangeText={setPlatAccount} placeholder="请输入平台账号" />
            </FieldRow>
            <Touchable
              style={styles.link}
              onPress={() => (platName ? void signUpWith(platName) : open(SIGN_UP))}
              role="link"
            >
              <Text style={styles.linkText}>没有账号?点击注册</Text>
            </Touchable>
          </FormCard>
          <Button title="绑定" onPress={form.submit} busy={form.sending} style={styles.submit} />
        </KeyboardScroll>
      )}
      <PlatformSheet visible={sheet.isOpen} onClose={close} title={sheet.purpose} rows={rows} source={source} />
    </CommonPageLayout>
  );
}

const styles = scaled({
  content: { gap: 20, padding: 32 },
  link: { alignSelf: 'flex-start' },
  linkText: { fontSize: 26, lineHeight: 36, color: colors.accent },
  submit: { marginTop: 40 },
});
