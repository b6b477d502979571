/*
 * Shows the user's inviter or, when there is none, a form that finds a person by code and asks for
 * confirmation. `usePromoter` holds the state of loading, searching and binding, and the page
 * picks one of four views from it. The outcome appears in a dialog, and closing that dialog can
 * also leave the page.
 */
import picture from '@assets/images/invite.png';
import { useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';

import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { Button } from '@/ui/buttons/Button';
import { leaveForm } from '@/ui/forms/leaveForm';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { InviteCodeField } from './InviteCodeField';
import { PromoterCard } from './PromoterCard';
import { ResultDialog } from './ResultDialog';
import { usePromoter } from './usePromoter';

/** Who has invited the user. A user without an inviter can name one, which can't be changed later. */
export default function MyUserInviteView() {
  const route = useRoute();
  const promoter = usePromoter();
  // `inviter` is tested before the flags of `own`, so a known inviter is shown whatever the state
  // of that load.
  const { own, inviter, result, closeResult } = promoter;

  // `result` belongs to this render and can still be read after `closeResult`. Only a success
  // leaves the page; otherwise the user stays and can try again.
  const close = () => {
    closeResult();
    if (result?.type === 'success') void leaveForm(route);
  };

  return (
    <CommonPageLayout title="我的邀请人" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.content}>
        <Image source={picture} style={styles.picture} contentFit="contain" />
        {inviter ? (
          <PromoterCard promoter={inviter} />
        ) : own.loading ? (
          <Spinner size="large" style={styles.spinner} />
        ) : own.failed ? (
          <LoadErrorView failure={own.failure} onRetry={own.reload} />
        ) : (
          <Choice {...promoter} />
        )}
      </KeyboardScroll>
      <ResultDialog result={result} onClose={close} />
    </CommonPageLayout>
  );
}

/**
 * Appears once loading has ended without a failure and without an inviter. The field is locked
 * during a search and during binding, so the code can't change under a running request. While
 * binding, a spinner replaces the candidate's card.
 */
const Choice = ({ candidate, code, setCode, search, binding, confirm }: ReturnType<typeof usePromoter>) => (
  <>
    <InviteCodeField
      code={code}
      onChange={setCode}
      onSearch={search.submit}
      isSearching={search.sending}
      isLocked={search.sending || binding.sending}
    />
    {binding.sending ? (
      <Spinner size="large" style={styles.spinner} />
    ) : (
      candidate && <PromoterCard promoter={candidate} />
    )}
    {candidate && (
      // A double tap must not bind somebody whose card has only just come.
      <Button title="确认添加" onPress={confirm} throttle={1000} busy={binding.sending} />
    )}
  </>
);

const styles = scaled({
  content: { gap: 32, padding: 32 },
  picture: { width: 650, height: 376, alignSelf: 'center' },
  spinner: { height: 166 },
});
