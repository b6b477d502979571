import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { isMe, MarkStore, whenSignedIn } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  userId?: string;
  /** Whether the row says so. `MarkStore` may know better. */
  isFollowed?: boolean;
  /** Sends a guest's request too, which the service answers by asking to sign in. Otherwise the sign-in opens. */
  guestsMayTry?: boolean;
  /** Shows the service's reason also when unfollowing is refused. */
  tellsRefusal?: boolean;
  /** Shows no button once the person is followed. */
  hidesFollowed?: boolean;
  /** Called when the service has accepted the change. */
  onChange?: (isFollowed: boolean) => void;
  /** Replaces following and unfollowing. */
  onPress?: () => void;
  labels?: readonly [follow: string, followed: string];
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Added to the grey style of the button once the person is followed. */
  followedStyle?: StyleProp<ViewStyle>;
  followedTextStyle?: StyleProp<TextStyle>;
};

/** Follows a person, or unfollows after a confirmation. There is no button to follow oneself. */
export const FollowButton = observer(function FollowButton({
  userId,
  isFollowed: said,
  guestsMayTry,
  tellsRefusal,
  hidesFollowed,
  onChange,
  onPress,
  labels = ['+ 关注', '已关注'],
  style,
  textStyle,
  followedStyle,
  followedTextStyle,
}: Props) {
  const [isConfirming, setConfirming] = useState(false);
  if (!userId || isMe(userId)) return null;

  const isFollowed = MarkStore.isFollowed(userId, said);
  if (isFollowed && hidesFollowed) return null;
  const follow = async (wanted: boolean) => {
    if (await MarkStore.follow(userId, wanted, { tellsRefusal })) onChange?.(wanted);
  };
  const change = () => (isFollowed ? setConfirming(true) : void follow(true));
  const unfollow = () => {
    setConfirming(false);
    void follow(false);
  };
  return (
    <>
      <Touchable
        style={[styles.button, style, isFollowed && [styles.followed, followedStyle]]}
        role="button"
        throttle={DOUBLE_TAP}
        onPress={onPress ?? (guestsMayTry ? change : () => whenSignedIn(change))}
      >
        <Text style={[styles.text, textStyle, isFollowed && [styles.followedText, followedTextStyle]]}>
          {labels[isFollowed ? 1 : 0]}
        </Text>
      </Touchable>
      <NoticeDialog
        visible={isConfirming}
        viewData={UNFOLLOW}
        onConfirm={unfollow}
        onClose={() => setConfirming(false)}
      />
    </>
  );
});

/** Milliseconds. The second of two quick taps on "关注" must not ask whether to unfollow. */
const DOUBLE_TAP = 500;
const UNFOLLOW: NoticeOptions = { type: 2 };

const styles = scaled({
  button: {
    height: 52,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 26,
    borderColor: colors.primary,
  },
  followed: { borderColor: colors.line },
  text: { fontSize: 26, fontWeight: '500', color: colors.primary },
  followedText: { color: colors.textFaint },
});
