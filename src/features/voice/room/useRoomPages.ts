/*
 * Offers the page changes of a voice room as functions bound to the room from the context. The
 * target pages receive what they need as route parameters, so callers supply at most an id.
 */
import { useNavigation } from '@react-navigation/native';

import { useVoice } from './voiceContext';

const backView = 'VChatRoomMainView';

/** The pages that a voice room opens. The room continues below them. */
export function useRoomPages() {
  const { room } = useVoice();
  const navigation = useNavigation();
  // These pages can only be opened once the room has loaded.
  const about = () => ({ roomInfo: room.roomInfo! });

  // roomInfo and choices are read when one of these functions runs, not when the hook does, so a
  // page gets the values of that moment.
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
    // The argument's name is also the key of the route parameter, so changing its spelling would
    // change what the page receives.
    showSolution: (graphicSolutioId: string) =>
      navigation.navigate('VChatRoomRoutingView', { graphicSolutioId, backView }),
  };
}
