/*
 * Lets users change their nickname. Each edit keeps the new text and checks it against the rule;
 * the outcome colours the row, shows the rule below it and helps to decide whether the button can
 * be pressed. Saving goes through `useRecordSave`.
 */
import { useState } from 'react';

import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { updateNickname } from '@/services/accountCalls';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { FieldInput } from '@/ui/forms/FieldInput';
import { FieldRow } from '@/ui/forms/FieldRow';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { ErrorLine } from '../fields/ErrorLine';
import { isNickname, NICKNAME_RULE } from '../rules';
import { useRecordSave } from './useRecordSave';

export default function ModifyUserNicknameView() {
  const [nickname, setNickname] = useState(UserStore.userInfo.nickname ?? '');
  // An old name that breaks the rule is accepted until it is edited.
  const [isWrong, setIsWrong] = useState(false);
  // Emptiness is tested apart from the rule because an account without a nickname starts with an
  // empty field that does not count as wrong, and that must not be sent.
  const isReady = !isWrong && !!nickname;

  // A text that breaks the rule still stays in the field, so the user can go on correcting it.
  // Setting both states here keeps the verdict in step with the text.
  const edit = (text: string) => {
    setNickname(text);
    setIsWrong(!isNickname(text));
  };
  const save = useRecordSave({
    // Sends the nickname exactly as typed, without trimming it here.
    send: () => updateNickname(nickname),
    failed: '修改失败，请稍后重试',
    closeAfter: 200,
    throttle: 3000,
  });

  return (
    <CommonPageLayout title="我的昵称" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <FieldRow isWrong={isWrong} wrongColor="#FFF5F5" style={styles.row}>
          <FieldInput value={nickname} onChangeText={edit} placeholder="请输入昵称" maxLength={24} autoFocus />
        </FieldRow>
        <ErrorLine>{isWrong ? NICKNAME_RULE : ''}</ErrorLine>
        <Button
          title="保存"
          onPress={save.submit}
          isReady={isReady}
          disabled={!isReady}
          busy={save.sending}
          style={styles.submit}
        />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const styles = scaled({
  form: { gap: 20, padding: 32 },
  row: { paddingHorizontal: 28, borderWidth: 0 },
  submit: { marginTop: 36 },
});
