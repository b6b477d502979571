import headshot from '@assets/ad_image/picture__Headshot.png';
import { View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

type Props = {
  logo?: string;
  /** The stored paths of the pictures of those who are there, in their order. */
  avatars?: (string | undefined)[];
  /** In design units. */
  size: number;
};

/** A room in a circle: its logo, or else the first four of those who are in it, with thin lines between them. */
export function RoomPicture({ logo = '', avatars = [], size }: Props) {
  const side = calculateResponsiveWidth(size);
  const whole = { width: side, height: side };
  const hasLogo = !!logo.trim();
  return (
    <View style={[styles.circle, whole, { borderRadius: side / 2 }, !hasLogo && !avatars.length && styles.empty]}>
      {hasLogo ? (
        <VelAsyncImage imagePath={logo} style={whole} />
      ) : (
        tilesOf(avatars.length, side).map((tile, place) => (
          <View key={place} style={[styles.tile, tile]}>
            <VelAsyncImage imagePath={avatars[place]} defaultImage={headshot} style={whole} />
          </View>
        ))
      )}
    </View>
  );
}

/** How far the tiles are pushed apart. */
const GAP = calculateResponsiveWidth(2);

function tilesOf(count: number, side: number): ViewStyle[] {
  const half = side / 2;
  const [left, right] = [{ left: -GAP }, { right: -GAP }];
  const [top, bottom] = [{ top: -GAP }, { bottom: -GAP }];
  const tall = { width: half, height: side, top: 0 };
  const small = { width: half, height: half };
  const quarters = [left, right].map(column => [
    { ...small, ...column, ...top },
    { ...small, ...column, ...bottom },
  ]);
  if (count === 0) return [];
  if (count === 1) return [{ width: side, height: side, top: 0, left: 0 }];
  if (count === 2)
    return [
      { ...tall, ...left },
      { ...tall, ...right },
    ];
  if (count === 3) return [{ ...tall, ...left }, ...quarters[1]!];
  return [quarters[0]![0]!, quarters[1]![0]!, quarters[0]![1]!, quarters[1]![1]!];
}

const styles = scaled({
  circle: { overflow: 'hidden', backgroundColor: colors.white },
  empty: { backgroundColor: colors.field },
  tile: { position: 'absolute', overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
