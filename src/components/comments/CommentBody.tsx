import noPicture from '@assets/common/icon_Nopicture_3.png';
import { type StyleProp, type TextStyle } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumCommentRecord } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  comment: ForumCommentRecord;
  /** Gets the path of the picture. */
  onPicturePress: (url: string) => void;
  textStyle?: StyleProp<TextStyle>;
};

/** What somebody has written, and the picture that goes with it. */
export function CommentBody({ comment: { postContent, attachments }, onPicturePress, textStyle }: Props) {
  const [picture] = attachments ?? [];
  return (
    <>
      {!isEmptyStr(postContent) && <Text style={[styles.text, textStyle]}>{postContent}</Text>}
      {picture && (
        <Touchable
          exact
          style={styles.frame}
          role="button"
          aria-label="查看图片"
          disabled={isEmptyStr(picture.url)}
          onPress={() => onPicturePress(picture.url)}
        >
          <VelAsyncImage imagePath={picture.url} defaultImage={noPicture} style={styles.picture} />
        </Touchable>
      )}
    </>
  );
}

const styles = scaled({
  text: { fontSize: 30, lineHeight: 44, color: colors.text },
  frame: { alignSelf: 'flex-start' },
  picture: { width: 150, height: 150, borderRadius: 12, backgroundColor: colors.page },
});
