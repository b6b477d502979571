/*
 * Empties a draft into a room in two stages, text first and pictures after. Each stage clears what
 * it has sent, so a failure leaves the remainder ready for another try. The pictures go one after
 * the other, which keeps their order.
 */
import { runInAction } from 'mobx';
import { Keyboard } from 'react-native';

import { PhotoHandler } from '@/components/pictures/PhotoHandler';
import { MESSAGE_TYPES } from '@/lib/constants';
import type { PickedPhoto } from '@/lib/records';
import { uploadImageAction } from '@/services/uploads';
import { Loading } from '@/ui/overlays/Loading';
import { VelToast } from '@/ui/overlays/Toast';

import type { ChatRoom } from '../room/ChatRoom';
import type { Draft } from './Draft';

/**
 * Sends the text, then the pictures, all as answers to the same message. What can't be sent stays in the draft. Calls
 * `onSent` as soon as something was sent.
 */
export async function sendDraft(draft: Draft, room: ChatRoom, onSent: () => void) {
  const { text, photos } = draft;
  // Kept here because the reply is cleared once the text is out, while the pictures still have to
  // answer it.
  const answered = room.replyTarget;
  if (text.trim()) {
    // A refused text ends everything: text, reply and pictures all stay as they were.
    if (!room.sendMessageBtn(text, MESSAGE_TYPES.TEXT, answered)) return;
    draft.setText('');
    room.setReplyTarget(null);
    onSent();
  }
  Keyboard.dismiss();
  if (!photos.length) return;

  // If the second of three pictures fails, the third is still sent and this holds the second
  // alone.
  const lost: PickedPhoto[] = [];
  await Loading.during('上传中', async () => {
    for (const photo of photos) {
      const [small] = (await PhotoHandler.compressImages([photo])) ?? [];
      const path = small && (await uploadImageAction(small, 'chat/message/img'));
      if (path && room.sendMessageBtn(path, MESSAGE_TYPES.IMAGE, answered)) onSent();
      else lost.push(photo);
    }
  });
  // One action, so observers see the reply and the photos change together. With pictures left
  // over, the reply is set again for the next try.
  runInAction(() => {
    room.setReplyTarget(lost.length ? answered : null);
    if (lost.length) draft.setPhotos(lost);
    else draft.closeAlbum();
  });
  if (lost.length) VelToast.toast('图片上传失败');
}
