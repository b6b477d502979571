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
  /** What the row says, which may be known better by now. */
  isFollowed?: boolean;
  /** Guests may try, and are told by the service to sign in; without this they are taken there. */
  guestsMayTry?: boolean;
  /** Says why the service refuses to let go, too. */
  tellsRefusal?: boolean;
  /** Shows no button once the person is followed. */
  hidesFollowed?: boolean;
  /** Hears of a change that the service has taken. */
  onChange?: (isFollowed: boolean) => void;
  /** Takes the place of following and letting go. */
  onPress?: () => void;
  labels?: readonly [follow: string, followed: string];
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Over the grey look that the button has once the person is followed. */
  followedStyle?: StyleProp<ViewStyle>;
  followedTextStyle?: StyleProp<TextStyle>;
};

/** Follows a person, or after a question no longer does. On the user's own name there is no button. */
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
  const [asks, setAsks] = useState(false);
  if (!userId || isMe(userId)) return null;

  const isFollowed = MarkStore.isFollowed(userId, said);
  if (isFollowed && hidesFollowed) return null;
  const follow = async (wanted: boolean) => {
    if (await MarkStore.follow(userId, wanted, { tellsRefusal })) onChange?.(wanted);
  };
  const change = () => (isFollowed ? setAsks(true) : void follow(true));
  const letGo = () => {
    setAsks(false);
    void follow(false);
  };
  return (
    <>
      <Touchable
        style={[styles.button, style, isFollowed && [styles.followed, followedStyle]]}
        role="button"
        onPress={onPress ?? (guestsMayTry ? change : () => whenSignedIn(change))}
      >
        <Text style={[styles.text, textStyle, isFollowed && [styles.followedText, followedTextStyle]]}>
          {labels[isFollowed ? 1 : 0]}
        </Text>
      </Touchable>
      <NoticeDialog visible={asks} viewData={LET_GO} onConfirm={letGo} onClose={() => setAsks(false)} />
    </>
  );
});

const LET_GO: NoticeOptions = { type: 2 };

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
