/*
 * Draws the podium: three places in the order second, first, third, each a framed picture that
 * opens the person, standing on a step with nickname and value. The place is zero-based and picks
 * the person, the frame image and the sizes alike, so the arrays indexed by it must stay in the
 * same order. A ranking with fewer than three people still gets all three places, the empty ones
 * with a placeholder and no press.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import top1 from '@assets/growth/top1.png';
import top2 from '@assets/growth/top2.png';
import top3 from '@assets/growth/top3.png';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { openPerson } from '@/components/people/openPerson';
import { colors } from '@/lib/colors';
import type { RankingEntry } from '@/lib/records';
import { formatNumberWithCommas } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { RankingKind } from './rankings';

type Props = { people: RankingEntry[]; kind: RankingKind };

/** The winner stands in the middle. */
const PLACES = [1, 0, 2];

/** The first three on their podium. */
export const RankingTopView = ({ people, kind }: Props) => (
  <View style={styles.podium}>
    {PLACES.map(place => (
      <Place key={place} place={place} person={people[place]} kind={kind} />
    ))}
  </View>
);

type PlaceProps = Omit<Props, 'people'> & { place: number; person?: RankingEntry };

/**
 * Without a person the press is disabled, the button role and label drop out, and 暂无排名 stands in
 * for the nickname; no value is formatted, since there is none to read.
 */
function Place({ place, person, kind }: PlaceProps) {
  // The place comes from PLACES and is 0, 1 or 2, which looks covers; a fourth would need entries
  // in looks and pictures as well.
  const { frame, avatar, step } = looks[place]!;
  return (
    <View style={styles.place}>
      <Touchable
        style={frame}
        disabled={!person}
        throttle={1000}
        onPress={() => openPerson(person?.userId, person)}
        role={person && 'button'}
        aria-label={person?.nickname}
      >
        <Avatar path={person?.avatar} size={avatar} defaultImage={headshot} style={styles.avatar} />
        <Image source={pictures[place]} style={styles.frame} accessibilityLabel={`第${place + 1}名`} />
      </Touchable>
      <LinearGradient colors={STEP_COLORS} style={[styles.step, step]}>
        <Text style={styles.name} numberOfLines={1}>
          {person ? person.nickname : '暂无排名'}
        </Text>
        {person && (
          <Text style={styles.value} numberOfLines={1}>
            {kind.onPodium(formatNumberWithCommas(person[kind.field]))}
          </Text>
        )}
      </LinearGradient>
    </View>
  );
}

const pictures = [top1, top2, top3];
const STEP_COLORS = ['rgba(255, 255, 255, 0.36)', 'rgba(255, 255, 255, 0.08)'] as const;

/**
 * Frame and step together fill the podium's height for the winner: 200 + 150 = 350. The others
 * reach 160 + 128 = 288 and 160 + 112 = 272, aligned at the bottom.
 */
const sizes = scaled({
  first: { width: 176, height: 200 },
  other: { width: 141, height: 160 },
  high: { height: 150 },
  middle: { height: 128 },
  low: { height: 112 },
});

/**
 * Indexed by place. It reads sizes while the module loads, so sizes has to be declared first.
 */
const looks = [
  { frame: sizes.first, avatar: 122, step: sizes.high },
  { frame: sizes.other, avatar: 98, step: sizes.middle },
  { frame: sizes.other, avatar: 98, step: sizes.low },
];

const styles = scaled({
  podium: { height: 350, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  place: { flex: 1, alignItems: 'center' },
  // The ring of the frame lies a little below its middle.
  avatar: { position: 'absolute', alignSelf: 'center', top: '25.5%' },
  frame: { width: '100%', height: '100%' },
  step: { width: '100%', alignItems: 'center', paddingTop: 14, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  name: { paddingHorizontal: 12, fontSize: 28, lineHeight: 40, fontWeight: '600', color: colors.white },
  value: { paddingHorizontal: 8, fontSize: 24, lineHeight: 34, color: colors.white },
});
