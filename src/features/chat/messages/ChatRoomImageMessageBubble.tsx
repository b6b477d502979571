/*
 * Puts a picture into a rounded frame of fixed width and reports presses to its caller.
 * `isCurrentUser` changes nothing but the ground behind the picture.
 */
import noPicture from '@assets/common/post_Nopicture.png';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { ShapedImage } from '@/ui/pictures/ShapedImage';
import { scaled } from '@/ui/sizing';

type Props = { imagePath: string; isCurrentUser?: boolean; onPress: () => void };

/** A picture that somebody shows: always as wide, and as high as it is itself. */
export const ChatRoomImageMessageBubble = ({ imagePath, isCurrentUser = false, onPress }: Props) => (
  <Touchable
    still
    exact
    style={[styles.bubble, isCurrentUser && styles.own]}
    role="button"
    aria-label="图片"
    onPress={onPress}
  >
    <ShapedImage path={imagePath} defaultImage={noPicture} />
  </Touchable>
);

/**
 * `own` comes after `bubble` in the style list, so its background wins. The hidden overflow cuts
 * the picture to the round corners.
 */
const styles = scaled({
  bubble: { width: 300, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.white },
  own: { backgroundColor: ColorConfig.findColor('chatRoom_message_bg') },
});
