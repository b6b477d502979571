import { useNavigation } from '@react-navigation/native';

import { useVoice } from './voiceContext';

const backView = 'VChatRoomMainView';

/** The pages that a voice room leads to. It goes on under them. */
export function useRoomPages() {
  const { room } = useVoice();
  const navigation = useNavigation();
  // Nothing leads on before the room is loaded.
  const about = () => ({ roomInfo: room.roomInfo! });

  return {
    showMembers: () => navigation.navigate('VChatRoomUserListView', about()),
    inviteFriends: () =>
      navigation.navigate('VChatRoomUserListView', { ...about(), roomId: room.roomId, viewType: 'invite' }),
    chooseNewspaper: () =>
      navigation.navigate('VChatRoomChoseNewspaperListView', { ...about(), choseNewspaper: room.choseNewspaper }),
    showSettings: () =>
      navigation.navigate('VChatRoomSettingView', {
        ...about(),
        type: 'vchat',
        asyncStorageRoomInfoData: room.choices,
        comeView: 'vchatRoomMain',
      }),
    sendBackground: () => navigation.navigate('VChatRoomSendBackgroundPic', about()),
    showPerson: (targetUserId: string) => navigation.navigate('VChatRoomRoutingView', { targetUserId, backView }),
    showSolution: (graphicSolutioId: string) =>
      navigation.navigate('VChatRoomRoutingView', { graphicSolutioId, backView }),
  };
}
