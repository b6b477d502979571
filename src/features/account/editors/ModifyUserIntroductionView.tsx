/*
 * Lets users rewrite the introduction on their profile. Each change passes through
 * `limitIntroduction` before it is kept, and the button hands the text to `useRecordSave`, which
 * is given the request, the failure text and the timing.
 */
import { useState } from 'react';

import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { updateMemo } from '@/services/accountCalls';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { LongField } from '@/ui/forms/LongField';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { INTRODUCTION_LENGTH, limitIntroduction } from './limitIntroduction';
import { useRecordSave } from './useRecordSave';

export default function ModifyUserIntroductionView() {
  // Read from the store at mount only. Typing changes this state and leaves the store alone until
  // something is saved.
  const [introduction, setIntroduction] = useState(UserStore.userInfo.userMemo ?? '');
  const save = useRecordSave({
    // Sends the text as it stands, also when it is empty.
    send: () => updateMemo(introduction),
    failed: '修改失败，请稍后再试',
    closeAfter: 500,
    throttle: 3000,
  });

  return (
    <CommonPageLayout title="我的简介" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <LongField
          label="简介内容:"
          value={introduction}
          onChangeText={text => setIntroduction(limitIntroduction(text))}
          placeholder="请填写兴趣爱好,特色等个人简介"
          maxLength={INTRODUCTION_LENGTH}
        />
        <Button title="保存" onPress={save.submit} busy={save.sending} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const styles = scaled({ form: { gap: 56, padding: 32 } });
