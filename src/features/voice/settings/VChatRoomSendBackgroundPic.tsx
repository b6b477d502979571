/*
 * Shows the background picture of a voice room and lets it be uploaded, replaced or removed.
 * Uploading and removing both end in save, which sends the path with roomUpdateRequest and changes
 * the local picture only after a good answer. That picture then decides what the page offers: two
 * buttons and the image, or the placeholder and a single upload button. The work on the network
 * runs through useBusy, so the buttons can show it.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import { useState } from 'react';
import { ScrollView } from 'react-native';

import { PhotoHandler } from '@/components/pictures/PhotoHandler';
import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import type { PickedPhoto } from '@/lib/records';
import { ask } from '@/services/client';
import { UserStore } from '@/stores';
import { ResetAndConfirm } from '@/ui/buttons/ResetAndConfirm';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { useBusy } from '@/ui/hooks/useBusy';
import { Empty } from '@/ui/lists/Empty';
import { VelToast } from '@/ui/overlays/Toast';
import { EncipheredImage } from '@/ui/pictures/EncipheredImage';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { BarButton } from '../BarButton';

/** Where the owner puts a picture behind the voice room, or takes it away. The room itself tells everybody. */
export default function VChatRoomSendBackgroundPic() {
  const { roomInfo } = useParams<'VChatRoomSendBackgroundPic'>();
  // Starts from the route's record and is then changed by save alone, so a later change of that
  // record doesn't show on an open page.
  const [picture, setPicture] = useState(roomInfo?.customizedImg ?? '');
  const [isConfirming, setConfirming] = useState(false);
  const [busy, run] = useBusy();

  const save = async (customizedImg: string, thanks: string) => {
    if (!UserStore.isLogin) return;
    const outcome = await ask('roomUpdateRequest', { roomId: roomInfo.roomId, customizedImg });
    // After a refusal the old picture stays on the page, as it does in the room.
    if (outcome.ok) setPicture(customizedImg);
    VelToast.toast(outcome.ok ? thanks : '上传失败');
  };
  const upload = async (photo: PickedPhoto) => {
    // uploadAll works on a list, so the one photo goes in and comes out as the only item. When
    // nothing comes back, stored is undefined and save isn't called.
    const [stored] = (await PhotoHandler.uploadAll([photo])) ?? [];
    // An empty path would take the old picture away.
    if (stored?.url) await save(stored.url, picture ? '编辑成功' : '上传成功');
  };
  // The picker opens before run begins, so the page isn't busy while the owner is still looking
  // for a photo. Leaving the picker without one ends here.
  const pick = async () => {
    const photo = await PhotoHandler.openImagePicker();
    if (photo) await run(() => upload(photo));
  };
  // The dialog closes before the request starts; from then on the busy button and the toast tell
  // how it goes.
  const remove = () => {
    setConfirming(false);
    void run(() => save('', '删除成功'));
  };

  return (
    <CommonPageLayout title="上传背景图片" scrollEnabled={false}>
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        {picture ? (
          <EncipheredImage path={picture} width={WIDTH} ownShape style={styles.picture} />
        ) : (
          <Empty icon={noPicture} tips="暂无背景图片" />
        )}
      </ScrollView>
      {picture ? (
        <BottomBar>
          <ResetAndConfirm
            resetTitle="删除"
            confirmTitle="重新上传"
            busy={busy}
            onReset={() => setConfirming(true)}
            onConfirm={() => void pick()}
          />
        </BottomBar>
      ) : (
        <BarButton title="上传" busy={busy} onPress={() => void pick()} />
      )}
      <NoticeDialog visible={isConfirming} viewData={REMOVE} onClose={() => setConfirming(false)} onConfirm={remove} />
      <RoomEndDialog />
    </CommonPageLayout>
  );
}

const REMOVE: NoticeOptions = { type: 2, content: '确认要删除背景图吗？', confirmBtn: { content: '删除' } };

/**
 * The same 730 stands in styles.picture, so change both together.
 */
const WIDTH = calculateResponsiveWidth(730);

const styles = scaled({ page: { flexGrow: 1, padding: 10, alignItems: 'center' }, picture: { width: 730 } });
