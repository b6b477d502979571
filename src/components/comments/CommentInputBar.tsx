import pictureIcon from '@assets/detail/detail_headIinput_small.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { colors } from '@/lib/colors';
import type { AttachmentRecord, PickedPhoto } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { EmojiBar } from '@/ui/forms/EmojiBar';
import { useBusy } from '@/ui/hooks/useBusy';
import { VelToast } from '@/ui/overlays/Toast';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import type { InputHandle } from '@/ui/TextInput';

import { PhotoHandler } from '../pictures/PhotoHandler';
import { PictureStrip } from '../pictures/PictureStrip';
import { draftOf, textField, type Writable } from '../writing/drafts';

type Props = {
  /** What is commented on. "tk" (newspapers and all around them) needs words; a "post" also takes a picture alone. */
  postType: 'tk' | 'post';
  /** The thing that is commented on. What was written about it and not sent shows here again. */
  thing: string;
  /** The name of the person who is answered. */
  whom?: string;
  /** Sends the comment and returns whether it was sent. If not, it stays in the bar. */
  onSend: (text: string, attachments: AttachmentRecord[]) => Promise<boolean>;
};

const COMMENT: Writable<{ text: string; photos: PickedPhoto[] }> = {
  empty: { text: '', photos: [] },
  isBlank: ({ text, photos }) => !text && !photos.length,
};

/** The bar in which a comment is written, with emoji and one picture. */
export const CommentInputBar = observer(function CommentInputBar({ postType, thing, whom = '', onSend }: Props) {
  const draft = draftOf(`comment ${thing}`, COMMENT);
  const { text, photos } = draft.content;
  const [showsPictures, setShowsPictures] = useState(photos.length > 0);
  const [isSending, run] = useBusy();
  const input = useRef<InputHandle>(null);
  // The user wants to type after opening the bar or choosing another person to answer.
  useEffect(() => input.current?.focus(), [whom]);

  const send = async () => {
    const hasEnough = !!text.trim() || (postType === 'post' && photos.length > 0);
    if (!hasEnough) return VelToast.toast('请输入评论内容');
    const attachments = await PhotoHandler.uploadAll(photos);
    if (!attachments || !(await onSend(text, attachments))) return;
    Keyboard.dismiss();
    // What the user has typed since stays.
    draft.edit(now => ({ text: now.text === text ? '' : now.text, photos: [] }));
    setShowsPictures(false);
  };

  const togglePictures = () => {
    Keyboard.dismiss();
    setShowsPictures(!showsPictures);
  };

  return (
    <EmojiBar
      {...textField(draft)}
      inputRef={input}
      placeholder={whom ? `回复 ${whom}` : '请输入...'}
      sendButton={
        <Button
          title="发送"
          style={styles.send}
          titleStyle={styles.sendTitle}
          busy={isSending}
          throttle={2000}
          onPress={() => void run(send)}
        />
      }
      end={
        <Touchable role="button" aria-label="图片" aria-expanded={showsPictures} onPress={togglePictures}>
          <Image source={pictureIcon} style={styles.icon} contentFit="contain" />
        </Touchable>
      }
    >
      {/* The field itself shows the name only while it is empty. */}
      {!!whom && !!text && (
        <Text style={styles.whom} numberOfLines={1}>
          回复 {whom}
        </Text>
      )}
      {showsPictures && <PictureStrip photos={photos} onChange={chosen => draft.edit({ photos: chosen })} />}
    </EmojiBar>
  );
});

const styles = scaled({
  send: { width: 112, height: 60, paddingHorizontal: 0 },
  sendTitle: { fontSize: 28, lineHeight: 38 },
  icon: { width: pt(30), height: pt(30) },
  whom: {
    marginTop: -4,
    paddingBottom: 12,
    paddingHorizontal: 48,
    fontSize: 24,
    lineHeight: 32,
    color: colors.textFaint,
  },
});
