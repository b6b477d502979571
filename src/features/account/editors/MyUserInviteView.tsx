import picture from '@assets/images/invite.png';
import { useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { Button } from '@/ui/buttons/Button';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { leaveForm } from '../fields/leaveForm';
import { InviteCodeField } from './InviteCodeField';
import { PromoterCard } from './PromoterCard';
import { ResultDialog } from './ResultDialog';
import { usePromoter } from './usePromoter';

/** Who brought the user into the community. Whoever has no inviter yet can name one, once and for all. */
export default function MyUserInviteView() {
  const route = useRoute();
  const [code, setCode] = useState('');
  const { inviter, candidate, step, result, search, confirm, closeResult } = usePromoter();
  const person = inviter ?? candidate;

  const startSearch = () => {
    Keyboard.dismiss();
    search(code);
  };
  // A double tap must not bind somebody whose card has only just come.
  const add = usePreventDoubleClick(() => confirm(code));
  const close = () => {
    closeResult();
    if (result?.type === 'success') leaveForm(route);
  };

  return (
    <CommonPageLayout title="我的邀请人" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.content}>
        <Image source={picture} style={styles.picture} contentFit="contain" />
        {!inviter && step !== 'loading' && (
          <InviteCodeField
            code={code}
            onChange={setCode}
            onSearch={startSearch}
            isSearching={step === 'searching'}
            isLocked={!!step}
          />
        )}
        {step === 'loading' || step === 'binding' ? (
          <Spinner size="large" style={styles.spinner} />
        ) : (
          person && <PromoterCard promoter={person} />
        )}
        {!inviter && candidate && <Button title="确认添加" onPress={add} busy={step === 'binding'} />}
      </KeyboardScroll>
      <ResultDialog result={result} onClose={close} />
    </CommonPageLayout>
  );
}

const styles = scaled({
  content: { gap: 32, padding: 32 },
  picture: { width: 650, height: 376, alignSelf: 'center' },
  spinner: { height: 166 },
});
