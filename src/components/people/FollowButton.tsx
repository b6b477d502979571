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
  /** There is no button for somebody who is followed already. */
  hidesFollowed?: boolean;
  /** Hears of a change that the service has taken. */
  onChange?: (isFollowed: boolean) => void;
  /** Takes the place of following and letting go. */
  onPress?: () => void;
  labels?: readonly [follow: string, followed: string];
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Over the grey of somebody who is followed. */
  followedStyle?: StyleProp<ViewStyle>;
  followedTextStyle?: StyleProp<TextStyle>;
};

/** Follows somebody, or lets go of them after a question. There is none for oneself. */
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
