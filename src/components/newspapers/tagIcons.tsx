/*
 * Draws a small icon by name from a table of SVG paths, each with a colour of its own that the
 * caller may replace. The paths are written on a grid of 24 by 24, which the `viewBox` stretches
 * to the scaled size.
 */
import Svg, { Path } from 'react-native-svg';

import { colors } from '@/lib/colors';
import { calculateResponsiveWidth } from '@/ui/sizing';

import type { TagIcon as Name } from './galleryOptions';

/**
 * The record type demands a drawing for each tag icon, so a new name in `galleryOptions` doesn't
 * compile without one. `heart` is extra: it has the outline of `love` in another colour. The inner
 * triangle of `diamond` is a hole only because of the `evenodd` fill rule.
 */
const drawings: Record<Name | 'heart', [path: string, colour: string]> = {
  love: ['M12 20.5 4.3 12.9a4.9 4.9 0 0 1 0-7 4.9 4.9 0 0 1 6.9 0l.8.8.8-.8a4.9 4.9 0 0 1 6.9 7Z', '#F44893'],
  heart: ['M12 20.5 4.3 12.9a4.9 4.9 0 0 1 0-7 4.9 4.9 0 0 1 6.9 0l.8.8.8-.8a4.9 4.9 0 0 1 6.9 7Z', '#FF6B6B'],
  warmth: [
    'M12.5 2c.6 3.7 5.5 5.9 5.5 11.2A6.1 6.1 0 0 1 12 20a6.1 6.1 0 0 1-6-6.5c0-2.5 1.3-4.2 2.6-5.5.2 1.5.8 2.4 1.7 2.9C10 7.5 10.5 4.3 12.5 2Z',
    '#FF6B3B',
  ],
  recommend: [
    'M3 10.5h3.5V20H3Zm5 0L11.5 3c1.7 0 2.8 1.3 2.5 3l-.6 3h5.1a2 2 0 0 1 2 2.4l-1.3 7A2 2 0 0 1 17.2 20H8Z',
    '#4589F0',
  ],
  diamond: ['M7 4h10l4 5.5L12 20.5 3 9.5Zm-.8 5.5L12 16.8l5.8-7.3Z', '#2FB5E1'],
  top: ['M5 3h14v2.6H5Zm7 4 6.5 6.8h-4V21h-5v-7.2h-4Z', colors.primary],
  featured: ['m12 2.8 2.8 5.8 6.4.9-4.6 4.5 1.1 6.3L12 17.3l-5.7 3 1.1-6.3L2.8 9.5l6.4-.9Z', '#FFB02E'],
};

/** The small picture of a tag, `size` design units wide. */
export function TagIcon({ name, size, color }: { name: keyof typeof drawings; size: number; color?: string }) {
  const [path, own] = drawings[name];
  const side = calculateResponsiveWidth(size);
  return (
    <Svg width={side} height={side} viewBox="0 0 24 24">
      <Path d={path} fill={color ?? own} fillRule="evenodd" />
    </Svg>
  );
}
