/*
 * Draws one entry of the voice room's feed: the sender's picture, a line with their name, and
 * below it either a fixed notice of arrival or the text of the message. Both exported components
 * are thin wrappers around Bubble, which isNotice switches between the two forms. The sender is
 * looked up among the people of the room, and a tap on the picture hands the whole message back to
 * the list.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { VipLevelBadge } from '@/components/people/VipLevelBadge';
import { visitorName } from '@/components/rooms/visitorName';
import { colors } from '@/lib/colors';
import type { ChatMessage } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { useVoice } from '../room/voiceContext';

type Props = { item: ChatMessage; onUserIconClick: (item: ChatMessage) => void };

/** Somebody has come. */
export const VChatRoomItemJoinTextView = (props: Props) => <Bubble {...props} isNotice />;

/** Somebody says something. */
export const VChatRoomItemMessageTextView = (props: Props & { isOwner: boolean }) => <Bubble {...props} />;

/**
 * Both flags are optional, as each wrapper passes only its own: a notice never gets isOwner and so
 * carries no owner's badge.
 */
type BubbleProps = Props & { isNotice?: boolean; isOwner?: boolean };

/**
 * As an observer it is drawn again when observable data it has read changes. A notice depends on
 * that, since it draws nothing until its sender has a name. A message is shown at once, even
 * without a name.
 */
const Bubble = observer(function Bubble({ item, onUserIconClick, isNotice, isOwner }: BubbleProps) {
  const sender = useVoice().room.people.senderOf(item);
  const name = visitorName(sender);
  // The name is still being looked up.
  if (isNotice && !name) return null;
  // Becomes false or the level itself. A missing level turns into NaN and fails the comparison,
  // and so does '0', which would count as true if it were tested as a string. False also draws
  // nothing, while a bare 0 would be text outside a Text element.
  const level = Number(sender.vipLevel) > 0 && !isNotice && sender.vipLevel;
  return (
    <View style={styles.bubble}>
      <Touchable exact role="button" aria-label={name} onPress={() => onUserIconClick(item)}>
        <Avatar path={sender.avatar} size={70} defaultImage={headshot} />
      </Touchable>
      <View style={styles.column}>
        <View style={styles.head}>
          {isOwner && <Text style={styles.owner}>房主</Text>}
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
          {level && <VipLevelBadge level={level} />}
        </View>
        {isNotice ? (
          <Text style={styles.notice}>进入语音房</Text>
        ) : (
          <Text style={styles.message}>{item.body?.msg as string}</Text>
        )}
      </View>
    </View>
  );
});

/**
 * Shared by the owner's badge and the notice of arrival, so both change together.
 */
const accent = ColorConfig.findColor('btn_border_chose');

/**
 * The radius of a bubble is half its minimum height, 45 of 90, which gives a bubble with a single
 * line fully round ends. The owner's badge does the same with 15 of 30, and its line height equals
 * its height to centre the text vertically.
 */
const styles = scaled({
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: 590,
    minHeight: 90,
    marginVertical: 15,
    padding: 10,
    flexDirection: 'row',
    gap: 10,
    borderRadius: 45,
    backgroundColor: ColorConfig.findColor('vchatRoom_ownerHead_bg'),
  },
  column: { flexShrink: 1, paddingRight: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  owner: {
    width: 60,
    height: 30,
    borderRadius: 15,
    overflow: 'hidden',
    fontSize: 20,
    lineHeight: 30,
    fontWeight: 'bold',
    textAlign: 'center',
    color: colors.white,
    backgroundColor: accent,
  },
  name: { flexShrink: 1, maxWidth: 370, fontSize: 24, lineHeight: 32, color: ColorConfig.findColor('home_list_bg') },
  notice: { fontSize: 24, lineHeight: 33, color: accent },
  message: { maxWidth: 400, fontSize: 28, lineHeight: 38, color: colors.white },
});
