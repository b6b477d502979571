/*
 * Edits a room's title, note, lottery, series and newspaper, and sends them in a single
 * roomUpdateRequest. Title and note are state of the form, while useRoomPaper holds the rest and
 * hands over its part of the request as fields. To choose a newspaper the form gives way to the
 * list screen and passes its unsaved values along as route params, which are its starting values
 * when it is mounted again. Leaving by the header or by the system's back goes through backClick.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { issueName } from '@/components/rooms/roomPaper';
import { RoomPaperFields } from '@/components/rooms/RoomPaperFields';
import { RoomPicture } from '@/components/rooms/RoomPicture';
import { RoomTextFields } from '@/components/rooms/RoomTextFields';
import { CommonString } from '@/lib/constants';
import type { RootStackParamList } from '@/lib/routes';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { ask } from '@/services/client';
import { signInFirst } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { replaceScreen } from '@/ui/screens/navigation';
import { useGoBack } from '@/ui/screens/useGoBack';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { useSystemBack } from '../useSystemBack';
import { useRoomPaper } from './useRoomPaper';

/** Where the owner changes what a voice room is called and what it talks about. The room itself tells everybody. */
export default function VChatRoomSettingView() {
  const settings = useParams<'VChatRoomSettingView'>();
  // Form and its hooks read roomInfo without asking whether it exists, so they are mounted only
  // when it does. Otherwise just the titled page shows.
  return settings.roomInfo ? <Form {...settings} /> : <CommonPageLayout title={TITLE} />;
}

const TITLE = '语音房资料';

const Form = observer(function Form(settings: RootStackParamList['VChatRoomSettingView']) {
  const route = useRoute();
  // Text brought back from the choice of a newspaper wins over the record. The record steps in
  // only for undefined, so a title that the owner had emptied comes back empty.
  const { roomInfo: room, roomText = room.title ?? '', noteText = room.note ?? '' } = settings;
  const goBack = useGoBack();
  const [title, setTitle] = useState(roomText);
  const [note, setNote] = useState(noteText);
  const paper = useRoomPaper(settings);

  const saveSetting = useSubmit({
    // Trimming serves this test only: three blanks are refused as no title, but a title with
    // blanks around it is sent as typed. The sign-in comes up only once the form itself is
    // complete.
    check() {
      if (!title.trim()) return { toast: CommonString.CreateVChatRoomNoTitle };
      if (!paper.seriesCode) return { toast: '请选择语音房关联系列' };
      return signInFirst();
    },
    send: () => ask('roomUpdateRequest', { roomId: room.roomId, title, note, ...paper.fields }),
    refused: '网络请求失败',
    closeAfter: 0,
  });
  // The order of the spreads matters: the current values must replace those left in settings by an
  // earlier round. Passing roomText also tells useRoomPaper that the owner is returning, so it
  // keeps the lottery chosen meanwhile instead of showing the room's own.
  const choseNewspaper = () => {
    const changed = { ...paper.choices, roomText: title, noteText: note };
    replaceScreen(route, 'VChatRoomSettingNewspaperListView', { ...settings, ...changed });
  };
  // While a save is on its way, going back does nothing. Otherwise the shared choice of lottery is
  // first set back to the one in the room's record, because the owner may have changed it here
  // without saving.
  const backClick = () => {
    if (saveSetting.sending) return;
    paper.showRoomLottery();
    goBack();
  };
  useSystemBack(backClick);

  return (
    <CommonPageLayout title={TITLE} scrollEnabled={false} showDivider onBack={backClick}>
      <KeyboardScroll contentContainerStyle={styles.form}>
        <View style={styles.people}>
          <RoomPicture avatars={room.first4UserInfo?.map(({ avatar }) => avatar)} size={200} />
        </View>
        <RoomPaperFields
          labels={LABELS}
          seriesName={paper.seriesName}
          seriesCode={paper.seriesCode}
          newspaperName={issueName(paper.issue)}
          onLottery={paper.beginAnew}
          onSeries={paper.setSeries}
          onNewspaper={choseNewspaper}
          onClear={paper.clearNewspaper}
        />
        <RoomTextFields type="VOICE" title={title} note={note} onTitle={setTitle} onNote={setNote} />
        <View style={styles.save}>
          <Button title="保存" busy={saveSetting.sending} onPress={saveSetting.submit} />
        </View>
      </KeyboardScroll>
      <RoomEndDialog />
    </CommonPageLayout>
  );
});

const LABELS = { lottery: '关联平台:', series: '关联系列:', newspaper: '关联图纸:' };

const styles = scaled({
  form: { padding: 20, gap: 20 },
  people: { paddingVertical: 20, alignItems: 'center' },
  save: { width: 600, marginTop: 20, alignSelf: 'center' },
});
