/*
 * Draws a voice room as a card with its newspaper series, title, note and a strip of members'
 * pictures. The series name is looked up in the store while the card is drawn, so the observer
 * draws the card again when that list changes. A tap anywhere hands the room record to focusClick.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import talking from '@assets/icon/icon_VoiceChat_Chatting.gif';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import { SingletonStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { RoomCardProps } from './LiveLotteryListItemChatRoom';

/**
 * Looked up once, when the module loads. `as const` keeps the type a pair of colours instead of an
 * array of unknown length.
 */
const GROUND = [
  ColorConfig.findColor('livelottery_voiceChat_start'),
  ColorConfig.findColor('livelottery_voiceChat_end'),
] as const;

/** A voice room; two stand side by side. */
export const LiveLotteryListItemVoiceChat = observer(function LiveLotteryListItemVoiceChat({
  data,
  focusClick,
}: RoomCardProps) {
  const { title, note, gameSerialNo, userPicList = [] } = data;
  // The first picture is drawn large and at most four others small: of seven, two aren't shown. An
  // empty or absent list leaves `first` undefined and the strip bare.
  const [first, ...others] = userPicList;
  // Small pictures get falling zIndex values, 0, -1, -2, -3, so each lies over the one after it.
  // Their place serves as the key, since a path may occur twice. A series code that isn't in the
  // store's list leaves the series text empty, but it still takes up its space.
  return (
    <Touchable exact throttle={1000} role="button" aria-label={title} onPress={() => focusClick?.(data)}>
      <LinearGradient colors={GROUND} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.card}>
        <View style={styles.head}>
          <Text style={styles.series} numberOfLines={1}>
            {getGameSerialName(gameSerialNo)}
          </Text>
          <View style={styles.talking}>
            <Image source={talking} style={styles.talkingIcon} />
            <Text style={styles.talkingText}>热聊中</Text>
          </View>
        </View>
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
        <Text style={styles.note} numberOfLines={1}>
          {note}
        </Text>
        <View style={styles.people}>
          {first !== undefined && (
            <View style={styles.first}>
              <Avatar path={first} size={80} defaultImage={headshot} />
            </View>
          )}
          {others.slice(0, 4).map((path, place) => (
            <View key={place} style={[styles.other, { zIndex: -place }]}>
              <Avatar path={path} size={40} defaultImage={headshot} />
            </View>
          ))}
        </View>
      </LinearGradient>
    </Touchable>
  );
});

/** The newspaper series that a room talks about, of the chosen lottery's. */
const getGameSerialName = (code?: string) =>
  SingletonStore.kvTkSerialList.find(({ seriesCode }) => seriesCode === code)?.seriesName;

/**
 * The strip's automatic margins push it to the lower right corner. The large picture of 80 starts
 * 40 left of the strip, so half of it hangs out, and the padding of 52 leaves 12 between its edge
 * and the small ones. Four of those, each overlapping by 10, take 130 and end at 182 of 283.
 */
const styles = scaled({
  card: {
    width: 360,
    height: 285,
    padding: 20,
    borderWidth: pt(1),
    borderRadius: 16,
    borderColor: '#F3E6C4',
  },
  head: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 8 },
  series: { flex: 1, fontSize: 24, lineHeight: 34, color: colors.accent },
  talking: {
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  talkingIcon: { width: 24, height: 24 },
  talkingText: { fontSize: 22, lineHeight: 40, color: colors.accent },
  title: { marginTop: 12, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  note: { marginTop: 4, fontSize: 24, lineHeight: 34, color: colors.textFaint },
  people: {
    width: 283,
    height: 50,
    marginTop: 'auto',
    marginLeft: 'auto',
    paddingLeft: 52,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 25,
    backgroundColor: ColorConfig.findColor('home_topNavigation_bg'),
  },
  first: { position: 'absolute', left: -40, bottom: 0 },
  // Each picture covers the edge of its neighbour.
  other: { marginRight: -10 },
});
