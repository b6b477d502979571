import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { updateNickname } from '@/services/accountCalls';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { ErrorLine } from '../fields/ErrorLine';
import { FieldInput } from '../fields/FieldInput';
import { isNickname, NICKNAME_RULE } from '../fields/rules';
import { useRecordSave } from './useRecordSave';

export default function ModifyUserNicknameView() {
  const [nickname, setNickname] = useState(UserStore.userInfo.nickname ?? '');
  // Names from before the rule are taken as they are, until somebody edits them.
  const [isWrong, setIsWrong] = useState(false);
  const [saving, save] = useRecordSave({ failed: '修改失败，请稍后重试', closeAfter: 200 });
  const send = usePreventDoubleClick(() => save(() => updateNickname(nickname)), 3000);
  const isReady = !isWrong && !!nickname;

  const edit = (text: string) => {
    setNickname(text);
    setIsWrong(!isNickname(text));
  };
  const submit = () => {
    if (isReady) send();
  };

  return (
    <CommonPageLayout title="我的昵称" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <View style={[styles.row, isWrong && styles.wrongRow]}>
          <FieldInput value={nickname} onChangeText={edit} placeholder="请输入昵称" maxLength={24} autoFocus />
        </View>
        <ErrorLine>{isWrong ? NICKNAME_RULE : ''}</ErrorLine>
        <Button title="保存" onPress={submit} isReady={isReady} busy={saving} style={styles.submit} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const styles = scaled({
  form: { gap: 20, padding: 32 },
  row: { paddingVertical: 8, paddingHorizontal: 28, borderRadius: 20, backgroundColor: colors.white },
  wrongRow: { backgroundColor: '#FFF5F5' },
  submit: { marginTop: 36 },
});
