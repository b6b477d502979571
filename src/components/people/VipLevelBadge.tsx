/*
 * Draws the level badge from vector paths alone: a frame that is the same for each level, and the
 * digit as a second drawing laid over it.
 */
import { View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';

import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

/** The digits as strokes in a box of 18 by 25. */
const DIGITS: Partial<Record<string, string>> = {
  '1': 'M5.5 8 10 4.5v16',
  '2': 'M4.5 8.5a4.6 4.6 0 0 1 9.2 0c0 4-9.2 8-9.2 12h9.5',
  '3': 'M4.5 5h9L8.8 11a4.8 4.8 0 1 1-4.5 6.5',
  '4': 'M11.5 20.5v-16L3.5 15.5h11.5',
  '5': 'M13.5 4.8H6l-.8 7c4-2.2 8.8-.4 8.8 4s-6.5 6.6-9.8 3',
  '6': 'M11.5 4.5C8 7.5 4.5 11 4.5 15.7a4.6 4.6 0 1 0 4.6-4.6c-2 0-3.6 1-4.3 2.7',
  '7': 'M4 5h10L7.5 20.5',
  '8': 'M9 11.8a3.7 3.7 0 1 0 0-7.4 3.7 3.7 0 0 0 0 7.4Zm0 0a4.4 4.4 0 1 0 0 8.8 4.4 4.4 0 0 0 0-8.8Z',
  '9': 'M6.5 20.5C10 17.5 13.5 14 13.5 9.3a4.6 4.6 0 1 0-4.6 4.6c2 0 3.6-1 4.3-2.7',
};

/** A user's VIP level. Without a level it takes no room; levels that have no digit of their own show as the first. */
export function VipLevelBadge({ level }: { level?: string | null }) {
  if (!level?.trim()) return null;
  return (
    <View style={styles.badge} role="img" aria-label={`VIP${level}`}>
      <Frame />
      <View style={styles.digit}>
        <Svg width="100%" height="100%" viewBox="0 0 18 25" fill="none">
          <Path
            d={DIGITS[level] ?? DIGITS['1']}
            stroke="#FFF3C4"
            strokeWidth={3}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      </View>
    </View>
  );
}

/**
 * The viewBox has the same 96 by 36 units as the badge style, so the two must change together. The
 * border is 2 wide and half of it lies outside its rectangle: it runs from 2 - 1 = 1 to 94 + 1 =
 * 95 and isn't cut off at the edge.
 */
const Frame = () => (
  <Svg width={calculateResponsiveWidth(96)} height={calculateResponsiveWidth(36)} viewBox="0 0 96 36" fill="none">
    <Rect x={2} y={2} width={92} height={32} rx={16} fill="#3D3A45" stroke="#E9C46A" strokeWidth={2} />
    <Path d="M7 14.5 12 18l5.5-7.5L23 18l5-3.5-2 11.5H9L7 14.5Z" fill="#E9C46A" />
    <Path
      d="m34 12 4.5 12L43 12M48 12v12M54 24V12h4.5a3.8 3.8 0 0 1 0 7.6H54"
      stroke="#E9C46A"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * The digit's box spans 68 to 86 across, clear of the last letter, whose stroke ends near 64. With
 * 5.5 above and below, its 25 units fill the height of 36.
 */
const styles = scaled({
  badge: { width: 96, height: 36 },
  digit: { position: 'absolute', right: 10, top: 5.5, width: 18, height: 25 },
});
