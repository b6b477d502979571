/*
 * Shows the feed of the voice room as an inverted list and picks the kind of bubble for each entry
 * by its code: entering the room gives a notice, and any other code is drawn as a message. The
 * list starts at the bottom, so room.feed has to hold the latest entry first, and each entry needs
 * a msgId as its key.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { FlatList, StyleSheet, View } from 'react-native';

import { SERVER_CODES } from '@/lib/constants';
import type { ChatMessage } from '@/lib/records';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';

import { useVoice } from '../room/voiceContext';
import { VChatRoomItemJoinTextView, VChatRoomItemMessageTextView } from './FeedBubble';

/**
 * Has to be a colour of six hex digits, because the fade appends 00 to it as the alpha value to
 * get the same colour fully transparent.
 */
const ground = ColorConfig.findColor('vchatRoom_bg');

/** Who comes and what is said, the latest at the bottom. It fades out at its top, except over a picture. */
export const VoiceFeed = observer(function VoiceFeed({ overPicture }: { overPicture: boolean }) {
  const { room, showUser } = useVoice();
  const ownerId = room.ownerInfo?.userId;
  const onUserIconClick = (item: ChatMessage) => {
    // Looked up at the moment of the tap. Only an explicit false keeps the card shut, so a sender
    // whose record doesn't say so yet can still be opened.
    const { userId, userExists } = room.people.senderOf(item);
    if (userExists !== false) showUser(userId);
  };
  return (
    <View style={styles.area}>
      <FlatList
        inverted
        style={StyleSheet.absoluteFill}
        contentContainerStyle={styles.entries}
        data={room.feed}
        keyExtractor={({ msgId }) => msgId!}
        renderItem={({ item }) =>
          item.code === SERVER_CODES.USER_ENTER_ROOM ? (
            <VChatRoomItemJoinTextView item={item} onUserIconClick={onUserIconClick} />
          ) : (
            <VChatRoomItemMessageTextView
              item={item}
              onUserIconClick={onUserIconClick}
              isOwner={item.body?.userId === ownerId}
            />
          )
        }
        showsVerticalScrollIndicator={false}
        bounces={false}
        keyboardShouldPersistTaps="handled"
      />
      {!overPicture && <LinearGradient colors={[ground, `${ground}00`]} style={styles.fade} pointerEvents="none" />}
    </View>
  );
});

/**
 * The list fills the area absolutely and gives it no height, so the area needs its flex. In an
 * inverted list flex-start is the bottom edge, where a few entries gather instead of hanging from
 * the top.
 */
const styles = scaled({
  area: { flex: 1, marginHorizontal: 20, marginBottom: 20 },
  entries: { flexGrow: 1, justifyContent: 'flex-start' },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: 60 },
});
