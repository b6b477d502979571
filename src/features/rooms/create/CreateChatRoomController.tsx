/*
 * Collects a title, a note and, for a voice room, a series or newspaper, then asks the service for
 * the room and puts that room in the form's place. The texts live in local state and the paper in
 * useNewRoomPaper; createChatRoom joins both into one request. useSubmit ties the steps together:
 * check may stop with a toast, send creates the room, and done opens it by its id. The newspaper
 * chooser is a screen of its own, which gets the current choices as params and returns them
 * through a callback.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { roomScreen } from '@/components/rooms/openRoom';
import { issueFields, issueName, type RoomPaper, seriesNameOf } from '@/components/rooms/roomPaper';
import { RoomPaperFields } from '@/components/rooms/RoomPaperFields';
import { RoomTextFields } from '@/components/rooms/RoomTextFields';
import { CommonString } from '@/lib/constants';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { ask } from '@/services/client';
import { DomainSimpleStore, sendSurely, signInFirst, UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { replaceScreen } from '@/ui/screens/navigation';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { findOwnRoom } from '../roomPages';
import { rememberedChoices } from './rememberedChoices';
import { useNewRoomPaper } from './useNewRoomPaper';

/** What the newspaper chooser hands back. */
type Chosen = { choseNewspaper?: RoomPaper; createChatRoomData?: { roomText: string; noteText: string } };

/** Opens a room of the user's own: a text room by its name, a voice room also by what it talks about. */
export default observer(function CreateChatRoomController() {
  const route = useRoute();
  const navigation = useNavigation();
  // Every type other than 'vchat' gives a text room.
  const isVoice = useParams<'CreateChatRoomController'>().type === 'vchat';
  const type = isVoice ? 'VOICE' : 'CHAT';
  const [title, setTitle] = useState('');
  const [note, setNote] = useState('');
  // choose(null) doesn't leave the room without a paper: it goes back to the first series of the
  // lottery. Only while no fitting series are there is paper undefined.
  const { paper, gameType, choose, clearNewspaper } = useNewRoomPaper();

  const createChatRoom = async () => {
    const { nickname, userId } = UserStore.userInfo;
    // A text room may get here without a paper, and the empty object then gives an undefined
    // gameSerialNo instead of an error.
    const { seriesCode: gameSerialNo } = paper ?? {};
    // A text room sends just the common fields, since spreading false adds nothing. For a voice
    // room about a whole series issueFields is empty, so no issue goes along.
    const content = {
      manageSetId: DomainSimpleStore.manageSiteId,
      nickname,
      note,
      title,
      type,
      userId,
      ...(isVoice && paper && { gameType, gameSerialNo, seriesName: seriesNameOf(paper), ...issueFields(paper) }),
    };
    // Serves both loadEvidence and the lookup after an answer without an id, so both go by the
    // same type, title and note as the request.
    const findRoom = () => findOwnRoom(type, title, note);
    // The kind is made of type, title and note. A change to one of them gives another kind, a
    // change of paper alone doesn't.
    const outcome = await sendSurely({
      kind: ['room', type, title, note].join('\n'),
      name: '创建房间',
      content,
      send: () => ask('voiceRoomCreateRequest', content),
      // Earlier rooms with these words are closed as a rule. If one isn't, the user is led there instead of opening a twin.
      evidenceBefore: [],
      // A failed lookup is passed on as it is, so that it isn't taken for "no such room", which
      // gives an empty list.
      async loadEvidence() {
        const room = await findRoom();
        return room.ok ? { ok: true, data: room.data ? [room.data] : [] } : room;
      },
    });
    // The room was created, but the answer lacks its id: look it up.
    return outcome.ok && !outcome.data ? findRoom() : outcome;
  };
  const form = useSubmit({
    // The tests run from the form to the user: first the title, where spaces alone count as empty,
    // then the paper of a voice room, which is missing while the series load, and sign-in last.
    check() {
      if (!title.trim()) {
        return { toast: isVoice ? CommonString.CreateVChatRoomNoTitle : CommonString.CreateChatRoomNoTitle };
      }
      return isVoice && !paper ? { toast: '请选择语音房关联系列' } : signInFirst();
    },
    send: createChatRoom,
    refused: '创建失败',
    done(roomId) {
      // Even the lookup may find no room. Without an id there is nothing to open, so the form
      // stays.
      if (!roomId) return;
      // If a part is missing, the chain ends in a falsy value and the spread below adds no key at
      // all.
      const asyncStorageRoomInfoData = isVoice && paper && gameType && rememberedChoices(roomId, gameType, paper);
      replaceScreen(route, roomScreen(type), {
        roomId,
        type: 'createChatRoom',
        ...(asyncStorageRoomInfoData && { asyncStorageRoomInfoData }),
      });
    },
  });

  // The texts typed so far travel with the paper, because the chooser can hand back both.
  const choseNewspaper = () =>
    navigation.navigate('NewspaperListView', {
      choseNewspaper: paper ?? null,
      createChatRoomData: { roomText: title, noteText: note },
      // Both parts are optional: without a paper the present choice stays, and without texts the
      // title and note stay as typed.
      onSubmitPost({ choseNewspaper: chosen, createChatRoomData: texts }: Chosen) {
        if (chosen) choose(chosen);
        if (!texts) return;
        setTitle(texts.roomText);
        setNote(texts.noteText);
      },
    });

  return (
    <CommonPageLayout title={isVoice ? '创建语音房' : '创建聊天室'} scrollEnabled={false} showDivider>
      <KeyboardScroll contentContainerStyle={styles.form} doneText="完成">
        {isVoice && (
          <RoomPaperFields
            labels={LABELS}
            seriesName={seriesNameOf(paper)}
            seriesCode={paper?.seriesCode}
            newspaperName={issueName(paper)}
            onLottery={() => choose(null)}
            onSeries={choose}
            onNewspaper={choseNewspaper}
            onClear={clearNewspaper}
          />
        )}
        <RoomTextFields type={type} title={title} note={note} onTitle={setTitle} onNote={setNote} />
        <View style={styles.create}>
          <Button title="創建聊天室" busy={form.sending} onPress={form.submit} />
        </View>
      </KeyboardScroll>
    </CommonPageLayout>
  );
});

/**
 * Kept outside the component, so that each render passes the same object.
 */
const LABELS = { lottery: '选择平台:', series: '语音房关联系列:', newspaper: '选择图纸:' };

const styles = scaled({
  form: { padding: 20, gap: 20 },
  create: { width: 600, marginTop: 20, alignSelf: 'center' },
});
