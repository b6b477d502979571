/*
 * Draws one seat in one of three sizes, either taken or free. The size picks a row of design
 * lengths from SIZES, which inPoints converts at render time, while the fixed styles are scaled
 * once when the module loads. The room from the context decides the wording, the label and the
 * microphone state, and taps go to the handlers of useSeatTaps. Taken seats of the tile size also
 * get rings driven by the speaker's volume.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { observer } from 'mobx-react-lite';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { visitorName } from '@/components/rooms/visitorName';
import { colors } from '@/lib/colors';
import type { SeatUser } from '@/lib/records';
import { isMe } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { PlusIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { MicIcon } from '../icons';
import { useVoice } from '../room/voiceContext';
import { useSeatTaps } from './useSeatTaps';
import { WaveView } from './WaveView';

/** In design units. */
const SIZES = {
  /** For two seats in a row. */
  tile: { width: 350, height: 220, disc: 120, avatar: 116, label: 60, labelText: 20, mic: 30, name: 24 },
  /** The only one there is. */
  whole: { width: 700, height: 440, disc: 240, avatar: 232, label: 120, labelText: 40, mic: 60, name: 28 },
  /** Over a picture. */
  small: { width: 120, height: 120, disc: 74, avatar: 70, label: 42, labelText: 16, mic: 30, name: 20 },
};

/**
 * The size names come from the keys of SIZES, so a row added there becomes a valid size at once.
 */
type Props = { seat?: SeatUser; size: keyof typeof SIZES };

/** A seat with whoever holds it, or one that can be taken. */
export const SeatTile = ({ seat, size }: Props) =>
  seat ? <TakenSeat seat={seat} size={size} /> : <FreeSeat size={size} />;

const FreeSeat = observer(function FreeSeat({ size }: Pick<Props, 'size'>) {
  const { room } = useVoice();
  const { takeSeat } = useSeatTaps();
  // Here name is a font size, not a text. For a tile, 24 gives a line height of 24 * 1.35 = 32.4
  // before scaling.
  const { width, height, name } = SIZES[size];
  const words = room.isRoomOwner ? '邀请连麦' : '申请连麦';
  return (
    <Touchable
      exact
      role="button"
      aria-label={words}
      style={[styles.seat, styles.free, inPoints({ width, height })]}
      onPress={takeSeat}
    >
      <PlusIcon size={calculateResponsiveWidth(60)} color={colors.white} />
      <Text style={[styles.name, inPoints({ fontSize: name, lineHeight: name * 1.35 })]}>{words}</Text>
    </Touchable>
  );
});

const TakenSeat = observer(function TakenSeat({ seat, size }: Required<Props>) {
  const { room } = useVoice();
  const { touchSeat } = useSeatTaps();
  // The disc is slightly larger than the avatar centred in it, and the difference shows as a
  // coloured border: for a tile 120 - 116 = 4, so 2 units on each side.
  const { width, height, disc, avatar, label, labelText, mic, name } = SIZES[size];
  const { userId, userInfo } = seat;
  const isOwner = userId === room.roomInfo?.userId;
  const isOwn = isMe(userId);
  // The owner test comes first, so owners see their own seat marked as the owner's, not as their
  // own. An empty title leaves the label out.
  const title = isOwner ? '房主' : isOwn ? '我' : '';
  // Only a visitor's own seat gets the special colour; an owner's own seat looks like the others.
  // Border and label share it.
  const color = checkBorderColor(isOwn && !isOwner);
  const canSpeak = room.canSpeak(seat);
  // A seat can lack userInfo; then the name is empty and the avatar has no path, only its default
  // image.
  const called = userInfo ? visitorName(userInfo) : '';

  return (
    <Touchable
      exact
      role="button"
      aria-label={`${called}，麦克风${canSpeak ? '已开启' : '已关闭'}`}
      style={[styles.seat, styles.taken, inPoints({ width, height })]}
      onPress={() => touchSeat(seat)}
    >
      <View style={[styles.disc, inPoints({ width: disc, height: disc, borderRadius: disc / 2 })]}>
        {size === 'tile' && <Rings seat={seat} />}
        <View style={[styles.ground, { backgroundColor: color }]} />
        <Avatar path={userInfo?.avatar} size={avatar} defaultImage={headshot} />
        {!!title && (
          <View style={[styles.label, { backgroundColor: color }, inPoints({ width: label, height: label / 2 })]}>
            <Text style={[styles.title, inPoints({ fontSize: labelText, lineHeight: label / 2 })]}>{title}</Text>
          </View>
        )}
        <View style={[styles.mic, inPoints({ borderRadius: mic / 2 })]}>
          <MicIcon size={calculateResponsiveWidth(mic)} isOpen={canSpeak} />
        </View>
      </View>
      <Text
        style={[styles.name, inPoints({ maxWidth: width - 20, fontSize: name, lineHeight: name * 1.35 })]}
        numberOfLines={1}
      >
        {called}
      </Text>
    </Touchable>
  );
});

/** They grow while the person speaks. */
const Rings = observer(function Rings({ seat }: { seat: SeatUser }) {
  // The volume is read here and not in TakenSeat, so a change of volume redraws the rings without
  // the rest of the seat. A person without an entry counts as 0.
  const { room } = useVoice();
  return (
    <WaveView
      size={calculateResponsiveWidth(SIZES.tile.disc)}
      duration={1200}
      scaleFrom={1}
      scaleTo={1.5}
      borderColor={ColorConfig.findColor('vchatRoom_voiceWave')}
      borderWidth={1}
      isActive={room.canSpeak(seat)}
      volume={room.volumes.get(seat.userId) ?? 0}
    />
  );
});

const checkBorderColor = (isOwnSeat: boolean) =>
  ColorConfig.findColor(isOwnSeat ? 'expertforum_itemColor_isTop' : 'btn_border_chose');

/**
 * Each value must be a plain length in design units. Colours and percentages have to stay outside,
 * as they would be passed to the conversion too.
 */
const inPoints = (lengths: Record<string, number>): StyleProp<ViewStyle> & object =>
  Object.fromEntries(Object.entries(lengths).map(([name, length]) => [name, calculateResponsiveWidth(length)]));

/**
 * Order matters where these are combined: free comes after seat in the style array, so its gap of
 * 4 replaces the 12.
 */
const styles = scaled({
  seat: { alignItems: 'center', justifyContent: 'center', gap: 12, borderRadius: 16 },
  taken: { backgroundColor: ColorConfig.findColor('vchatRoom_ownerHead_bg') },
  free: { gap: 4, backgroundColor: ColorConfig.findColor('vchatRoom_upUser_noUser_bg') },
  disc: { alignItems: 'center', justifyContent: 'center' },
  ground: { position: 'absolute', width: '100%', height: '100%', borderRadius: 999 },
  label: { position: 'absolute', bottom: -6, borderRadius: 30, alignItems: 'center' },
  title: { fontWeight: 'bold', color: colors.white },
  mic: { position: 'absolute', left: -4, top: -4, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  name: { color: colors.white },
});
