/*
 * Shows a card about one user in a sheet, from the moment the user's data and follow state are
 * both loaded. The owner controls it by `userId`: a new one starts a lookup in `useCard`, and the
 * sheet opens when the loaded card matches it. A failed lookup shows a message and calls
 * `onClose`, so the owner can clear the id. `Person` then follows `MarkStore`, so the number of
 * followers moves with the visitor's own taps.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { BatchUserInfo } from '@/lib/records';
import { digitalConversion } from '@/lib/texts';
import { MarkStore, peopleOf, tellFailure } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { useLatest } from '@/ui/hooks/useLatest';
import { CloseIcon } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { Avatar } from '../people/Avatar';
import { FollowButton } from '../people/FollowButton';

type Props = {
  /** The user to show; without one the card is closed. If the user can't be loaded, a message tells so. */
  userId?: string;
  /**
   * Must clear `userId`. The lookup runs when the id changes, so with the old id still set,
   * choosing the same person again would do nothing.
   */
  onClose: () => void;
  /** Leads to the user's public page. */
  clickUserViewBtn: (userId: string) => void;
};

/** The card of somebody in a room: how popular they are, a way to follow them, and one to their page. */
export function ChatRoomUserInfoPopup({ userId, onClose, clickUserViewBtn }: Props) {
  const user = useCard(userId, onClose);
  const view = () => {
    // Closes the card before leading away, so that the sheet doesn't stay over the page that
    // opens.
    onClose();
    if (user) clickUserViewBtn(user.userId);
  };
  // The loaded user may still be the previous one while the next is on its way. Comparing the ids
  // keeps the sheet shut until the right person is there, instead of flashing the wrong one.
  return (
    <Sheet visible={!!userId && user?.userId === userId} onClose={onClose}>
      <View style={styles.card}>
        {user && <Person user={user} />}
        <Button title="查看主页" style={styles.view} onPress={view} />
        <Touchable style={styles.close} role="button" aria-label="关闭" onPress={onClose}>
          <CloseIcon size={calculateResponsiveWidth(60)} />
        </Touchable>
      </View>
    </Sheet>
  );
}

/**
 * `isFocus` is the follow state at loading time. It stays fixed as the base from which `Person`
 * counts later changes.
 */
type Card = BatchUserInfo & { isFocus: boolean };

/** The user, once it is also known whether the visitor follows them. The last user stays while the card closes. */
function useCard(userId: string | undefined, onMissing: () => void) {
  const [card, setCard] = useState<Card>();
  // The effect reads the callback through this, as an inline `onClose` is new at each render and
  // would start the lookup again if the effect depended on it.
  const missing = useLatest(onMissing);
  useEffect(() => {
    if (!userId) return;
    let isWanted = true;
    const lookUp = async () => {
      // Both are awaited together because `isFollowed` is read from the store right after. Only
      // the user's outcome is kept; the follows are left in `MarkStore`.
      const [outcome] = await Promise.all([peopleOf([userId]), MarkStore.lookUpFollows([userId])]);
      // The id has changed or the card is gone, so a late answer must neither replace the newer
      // user nor show a message.
      if (!isWanted) return;
      const user = outcome.ok && outcome.data?.get(userId);
      if (user) setCard({ ...user, isFocus: MarkStore.isFollowed(userId) });
      else {
        // The request succeeded but its answer lacks this user, so there is no failure to tell and
        // a general message stands in.
        if (outcome.ok) VelToast.toast('数据异常');
        else tellFailure(outcome);
        missing.current();
      }
    };
    void lookUp();
    return () => {
      // Runs before the next lookup and on unmounting, and makes the pending answer be ignored;
      // the request itself goes on.
      isWanted = false;
    };
  }, [userId, missing]);
  return card;
}

const Person = observer(function Person({ user }: { user: Card }) {
  // With 10 followers loaded and `isFocus` false, following gives 1 - 0 = 1 and shows 11; undoing
  // it gives 0 and shows 10 again. If the visitor already followed at loading, unfollowing gives 0
  // - 1 = -1 and shows 9.
  const { userId, nickname, avatar, fans = 0, likeAndCollectCount = 0, isFocus } = user;
  // Corrects the loaded number of followers by the visitor's own change since.
  const change = Number(MarkStore.isFollowed(userId, isFocus)) - Number(isFocus);
  return (
    <>
      <Avatar path={avatar} size={116} defaultImage={headshot} />
      <Text style={styles.name} numberOfLines={1}>
        {nickname}
      </Text>
      <View style={styles.counts}>
        <Count value={fans + change} label="粉丝" />
        <View style={styles.divider} />
        <Count value={likeAndCollectCount} label="喜欢与收藏" />
      </View>
      <FollowButton userId={userId} isFollowed={isFocus} guestsMayTry labels={['关注', '已关注']} />
    </>
  );
});

const Count = ({ value, label }: { value: number; label: string }) => (
  <Text style={styles.label}>
    <Text style={styles.count}>{digitalConversion(value)}</Text> {label}
  </Text>
);

/**
 * The card's minimum height together with the button's automatic top margin pushes the button to
 * the bottom when the content is short.
 */
const styles = scaled({
  card: { minHeight: 530, padding: 20, paddingTop: 70, alignItems: 'center', gap: 20 },
  name: { maxWidth: '80%', fontSize: 36, lineHeight: 50, fontWeight: '600', color: colors.text },
  counts: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  divider: { width: pt(1), height: 28, backgroundColor: colors.line },
  label: { fontSize: 26, lineHeight: 44, color: colors.textSoft },
  count: { fontSize: 32, fontWeight: '600', color: colors.text },
  view: { alignSelf: 'stretch', marginTop: 'auto' },
  close: { position: 'absolute', top: 15, right: 30 },
});
