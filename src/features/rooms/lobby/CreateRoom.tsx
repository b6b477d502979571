/*
 * Finds out whether the user may create a room and leads through the choice of its kind. The
 * button opens the sheet, from which a text room goes straight to the form. For a voice room the
 * service is first asked whether the user has one: if so, a notice offers a visit, otherwise the
 * form opens. The sheet stays open during that check, and closing it makes the late answer count
 * for nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { openRoom } from '@/components/rooms/openRoom';
import { newest } from '@/lib/newest';
import { ask } from '@/services/client';
import { DomainSimpleStore, tellFailure, UserStore, whenSignedIn } from '@/stores';
import { CreateButton } from '@/ui/buttons/CreateButton';
import { ColorConfig } from '@/ui/ColorConfig';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { useBusy } from '@/ui/hooks/useBusy';
import { useLoad } from '@/ui/lists/useLoad';
import { scaled } from '@/ui/sizing';

import { type CreateLabel, CreateLiveTypeSheet } from './CreateLiveTypeSheet';

/**
 * The button to open a room of one's own, for users who are allowed to. A user who already has a voice room can visit
 * it instead.
 */
export const CreateRoom = observer(function CreateRoom() {
  const navigation = useNavigation();
  const [isChoosing, setChoosing] = useState(false);
  // The voice room that the check found. Closing the notice leaves the id in place; asksToVisit
  // alone decides whether the notice shows.
  const [existing, setExisting] = useState<string>();
  const [asksToVisit, setAsksToVisit] = useState(false);
  const [isChecking, run] = useBusy();
  // useState calls newest once and keeps its result, so that close can drop a check that an
  // earlier render began.
  const [latest] = useState(newest);
  const { isLogin, userId } = UserStore;
  const allowed = useLoad(isLogin ? () => ask('adminWhitelistRequest', {}) : undefined);
  // Nothing shows while there is no list or the user's id isn't in it. The return has to stay
  // below the hooks, since React needs the same hooks at each render.
  if (!allowed.data?.some(({ setId }) => setId === userId)) return null;

  /** Closes the sheet and ignores the answer of a running check. */
  const close = () => {
    latest.drop();
    setChoosing(false);
  };
  // The form goes by 'vchat', while the service and openRoom call the same kind 'VOICE'.
  const openForm = (type: 'chat' | 'vchat') => {
    close();
    navigation.navigate('CreateChatRoomController', { type });
  };
  const openVoiceRoom = async () => {
    // Taken before the question goes out, so that a close during the wait can be noticed
    // afterwards.
    const isWanted = latest();
    const { manageSiteId: manage_set_id } = DomainSimpleStore;
    const outcome = await ask('checkRoomExistRequest', { userId, type: 'VOICE', manage_set_id });
    // Has to come before any effect of the answer, or a user who closed the sheet would still be
    // sent to the form.
    if (!isWanted()) return;
    // Success without data means that there is no voice room yet. openForm closes the sheet
    // itself.
    if (outcome.ok && !outcome.data) return openForm('vchat');
    close();
    if (outcome.ok) {
      setExisting(outcome.data);
      setAsksToVisit(true);
    } else tellFailure(outcome, '檢查房間失敗');
  };
  // run covers just the voice room's check, which is why the sheet's busy label is that of the
  // voice room.
  const create = (label: CreateLabel) =>
    whenSignedIn(() => (label === '语音房' ? void run(openVoiceRoom) : openForm('chat')));
  const gotoRoom = () => {
    setAsksToVisit(false);
    if (existing) void openRoom({ roomId: existing, type: 'VOICE' });
  };

  return (
    <>
      <View style={styles.button}>
        <CreateButton topText="创建" setText="直播" btnAction={() => whenSignedIn(() => setChoosing(true))} />
      </View>
      <CreateLiveTypeSheet
        visible={isChoosing}
        onClose={close}
        clickTypeBtn={create}
        busy={isChecking ? '语音房' : undefined}
      />
      <NoticeDialog
        visible={asksToVisit}
        viewData={STILL_OPEN}
        onConfirm={gotoRoom}
        onClose={() => setAsksToVisit(false)}
      />
    </>
  );
});

const STILL_OPEN: NoticeOptions = {
  type: 4,
  title: '提示',
  content: '您还有未解散的房间,请解散后再重新创建',
  cancelBtn: { content: '返回' },
  confirmBtn: { content: '查看', buttonColor: ColorConfig.findColor('btn_border_chose') },
};

const styles = scaled({ button: { position: 'absolute', right: 30, bottom: 100 } });
