import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { updateMemo } from '@/services/accountCalls';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import { TextInput } from '@/ui/TextInput';

import { INTRODUCTION_LENGTH, limitIntroduction } from './limitIntroduction';
import { useRecordSave } from './useRecordSave';

export default function ModifyUserIntroductionView() {
  const [introduction, setIntroduction] = useState(UserStore.userInfo.userMemo ?? '');
  const save = useRecordSave({
    send: () => updateMemo(introduction),
    failed: '修改失败，请稍后再试',
    closeAfter: 500,
    throttle: 3000,
  });

  return (
    <CommonPageLayout title="我的简介" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <View style={styles.card}>
          <Text style={styles.label}>简介内容:</Text>
          <TextInput
            style={styles.input}
            value={introduction}
            onChangeText={text => setIntroduction(limitIntroduction(text))}
            placeholder="请填写兴趣爱好,特色等个人简介"
            aria-label="简介内容"
            multiline
            numberOfLines={5}
            maxLength={INTRODUCTION_LENGTH}
          />
          <Text style={styles.count}>
            {introduction.length}/{INTRODUCTION_LENGTH}
          </Text>
        </View>
        <Button title="保存" onPress={save.submit} busy={save.sending} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
}

const styles = scaled({
  form: { gap: 56, padding: 32 },
  card: { padding: 28, borderRadius: 20, backgroundColor: colors.white },
  label: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  input: { height: 230, marginTop: 16, fontSize: 30, lineHeight: 46, textAlignVertical: 'top', color: colors.text },
  count: { marginTop: 8, textAlign: 'right', fontSize: 24, lineHeight: 34, color: colors.textFaint },
});
