/*
 * Draws a horizontal strip of the levels from 1 to the highest, with a dot for those passed, one
 * marker for the user's own and another for those ahead. After a pause, an effect scrolls the
 * strip so that the own level comes to the middle.
 */
import current from '@assets/mine/mine_vip_current.png';
import future from '@assets/mine/mine_vip_future.png';
import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { calculateResponsiveWidth, pt, scaled, SCREEN_WIDTH } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Serves both as the width of an item in the styles and in the scroll position, which would miss
 * the middle if the two differed.
 */
const ITEM = 110;
/** The user sees the whole strip before it moves to their own level. */
const PAUSE = 500;

/**
 * Counts from 1: 3.7 gives 1, 2, 3, and zero or a negative count gives an empty list.
 */
export const generateNumberArray = (count: number) =>
  Array.from({ length: Math.max(Math.floor(count), 0) }, (_, index) => index + 1);

/** All levels side by side, with the user's own in the middle. */
export function LevelStrip({ level: own, highest }: { level: number; highest: number }) {
  const strip = useRef<ScrollView>(null);
  useEffect(() => {
    // A level outside the strip, such as the 0 of a user without one, has no item to scroll to.
    if (own < 1 || own > highest) return;
    // Half an item is taken off to hit its middle: level 5 lies at 4.5 * 110 = 495 before scaling.
    // For the first levels the result is negative, so the scroll below stops at 0.
    const x = calculateResponsiveWidth((own - 0.5) * ITEM) - SCREEN_WIDTH / 2;
    const timer = setTimeout(() => strip.current?.scrollTo({ x: Math.max(x, 0), animated: true }), PAUSE);
    // Drops a scroll still waiting when the level changes or the strip goes away.
    return () => clearTimeout(timer);
  }, [own, highest]);

  return (
    <ScrollView ref={strip} horizontal bounces={false} showsHorizontalScrollIndicator={false} style={styles.strip}>
      {generateNumberArray(highest).map(level => (
        <View key={level} style={styles.item} aria-current={level === own ? 'step' : undefined}>
          <Text style={[styles.name, level > own && styles.futureName, level === own && styles.ownName]}>
            VIP{level}
          </Text>
          <View style={styles.line} />
          <View style={styles.place}>
            {level < own ? (
              <View style={styles.reached} />
            ) : (
              <Image source={level === own ? current : future} style={styles.marker} />
            )}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = scaled({
  strip: { height: 65, flexGrow: 0 },
  item: { width: ITEM, height: 65, alignItems: 'center' },
  name: { fontSize: 24, lineHeight: 30, color: '#956C5A' },
  ownName: { fontWeight: '700' },
  futureName: { color: '#C0B8B3' },
  line: { position: 'absolute', left: 0, right: 0, bottom: 15, height: pt(1), backgroundColor: '#C0B8B3' },
  place: { position: 'absolute', bottom: 0, height: 30, justifyContent: 'center' },
  reached: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 3,
    borderColor: '#C0B8B3',
    backgroundColor: '#956C5A',
  },
  marker: { width: 30, height: 30 },
});
