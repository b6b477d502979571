import pictureIcon from '@assets/detail/detail_headIinput_small.png';
import { Image } from 'expo-image';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { AttachmentRecord, PickedPhoto } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { EmojiBar } from '@/ui/forms/EmojiBar';
import { useBusy } from '@/ui/hooks/useBusy';
import { VelToast } from '@/ui/overlays/Toast';
import { pt, scaled } from '@/ui/sizing';

import { PhotoHandler } from '../pictures/PhotoHandler';
import { PictureStrip } from '../pictures/PictureStrip';

type Props = {
  /** What is commented on: a newspaper and all around it ("tk") wants words, a post takes a picture alone too. */
  postType: 'tk' | 'post';
  placeholder?: string;
  /** Sends what was written, and says whether it has gone out. What has not stays in the bar. */
  onSend: (text: string, attachments: AttachmentRecord[]) => Promise<boolean>;
};

/** The bar in which a comment is written, with emoji and one picture. */
export function CommentInputBar({ postType, placeholder = '请输入...', onSend }: Props) {
  const [text, setText] = useState('');
  const [photos, setPhotos] = useState<PickedPhoto[]>([]);
  const [showsPictures, setShowsPictures] = useState(false);
  const [isSending, run] = useBusy();

  const send = async () => {
    const hasEnough = !!text.trim() || (postType === 'post' && photos.length > 0);
    if (!hasEnough) return VelToast.toast('请输入评论内容');
    const attachments = await PhotoHandler.uploadAll(photos);
    if (!attachments || !(await onSend(text, attachments))) return;
    Keyboard.dismiss();
    // Whoever has gone on writing meanwhile keeps that.
    setText(current => (current === text ? '' : current));
    setPhotos([]);
    setShowsPictures(false);
  };

  const togglePictures = () => {
    Keyboard.dismiss();
    setShowsPictures(!showsPictures);
  };

  return (
    <EmojiBar
      text={text}
      setText={setText}
      placeholder={placeholder}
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
      {showsPictures && <PictureStrip photos={photos} onChange={setPhotos} />}
    </EmojiBar>
  );
}

const styles = scaled({
  send: { width: 112, height: 60, paddingHorizontal: 0 },
  sendTitle: { fontSize: 28, lineHeight: 38 },
  icon: { width: pt(30), height: pt(30) },
});
