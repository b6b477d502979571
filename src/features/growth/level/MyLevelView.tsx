/*
 * Loads the user's level and shows it in a strip of all levels and on a card with the progress to
 * the next. The level picks the colours of page and bar from LEVEL_COLORS, and progressOf supplies
 * the bar's length and text. Without data, NoContent takes the place of strip and card and offers
 * to load again.
 */
import hills from '@assets/growth/hills.png';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import type { VipLevelInfo } from '@/lib/records';
import { ask } from '@/services/client';
import { findImage } from '@/ui/icons/getImage';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LEVEL_COLORS } from './levelColors';
import { LevelStrip } from './LevelStrip';
import { progressOf } from './progress';

/** The user's level among all levels, and the way to the next one. */
export default function MyLevelView() {
  const { data, loading, failed, failure, reload } = useLoad(() => ask('myVipRequest'));
  // Level 0 stands in until data comes, which gives the page the white background of the first
  // entry in LEVEL_COLORS.
  const { userCurrentVip: level = 0, maxVip = 0 } = data ?? {};
  const { topColer, bottomColor } = colorsOf(level);

  // The layout's own background has to be transparent, or it would cover the gradient and the
  // hills behind it.
  return (
    <LinearGradient colors={[topColer, bottomColor]} style={styles.page}>
      <Image source={hills} style={styles.hills} />
      <CommonPageLayout title="会员等级" scrollEnabled={false} contentBackgroundColor="transparent">
        {data ? (
          <>
            <View style={styles.strip}>
              <LevelStrip level={level} highest={maxVip} />
            </View>
            <LevelCard level={level} info={data} />
          </>
        ) : (
          <NoContent loading={loading} failed={failed} failure={failure} onRetry={reload} />
        )}
      </CommonPageLayout>
    </LinearGradient>
  );
}

/** Only the levels that the app knows have a card. */
function LevelCard({ level, info }: { level: number; info: VipLevelInfo }) {
  // The picture decides whether there is a card at all; a level without one still shows in the
  // strip.
  const picture = findImage(`mine/icon_vip_${level}.png`);
  if (!picture) return null;

  // The part lies between 0 and 1, so the bar can't outgrow its track: 120 of 300 points give 0.4,
  // a width of 40% and 240 of the 600 units. The text is empty when the scores aren't usable, but
  // the bar stays.
  const { part, text } = progressOf(info);
  const { progressOnColor, progressOFFColor } = colorsOf(level);
  return (
    <View style={styles.card}>
      <Image source={picture} style={styles.picture} accessibilityLabel={`VIP${level}`} />
      <View style={styles.progress}>
        <Text style={[styles.text, { color: progressOnColor }]}>{text}</Text>
        <View style={[styles.bar, { backgroundColor: progressOFFColor }]} role="progressbar" aria-valuenow={part * 100}>
          <View style={[styles.filled, { width: `${part * 100}%`, backgroundColor: progressOnColor }]} />
        </View>
      </View>
    </View>
  );
}

/** A level that the app doesn't know yet looks like none. */
const colorsOf = (level: number) => LEVEL_COLORS[level] ?? LEVEL_COLORS[0];

/**
 * The progress lies over the card's picture: 45 on the left and a bar of 600 leave another 45 of
 * the 690 on the right.
 */
const styles = scaled({
  page: { flex: 1 },
  hills: { position: 'absolute', bottom: 0, width: 750, height: 700 },
  strip: { paddingTop: 40, paddingBottom: 44 },
  card: { width: 690, height: 365, alignSelf: 'center' },
  picture: { width: 690, height: 365 },
  progress: { position: 'absolute', left: 45, bottom: 36, gap: 12 },
  text: { fontSize: 20, lineHeight: 28 },
  bar: { width: 600, height: 8, borderRadius: 4, overflow: 'hidden' },
  filled: { height: 8, borderRadius: 4 },
});
