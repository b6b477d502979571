/*
 * Floats a round button over the page once the scroll window has passed FAR, and takes it away
 * again above that. It does no scrolling itself: a tap goes straight to onPress, and the caller
 * moves the page and the list.
 */
import Svg, { Path } from 'react-native-svg';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { type ScrollWindow, useScrolledBeyond } from '@/ui/lists/WindowedScroll';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

/** Further down the page than this, the button shows. */
const FAR = 100;

/** Brings the page back to its top and the list back to its beginning. */
export function BackToTop({ scrollWindow, onPress }: { scrollWindow: ScrollWindow; onPress: () => void }) {
  // The hook has to run on each drawing, so the early return comes after it and no other hook may
  // follow.
  if (!useScrolledBeyond(FAR, scrollWindow)) return null;
  // The icon gets its size as a prop, outside the scaled styles, so its 44 design units are
  // converted here.
  const size = calculateResponsiveWidth(44);
  return (
    <Touchable style={styles.button} onPress={onPress} role="button" aria-label="刷新">
      <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
        <Path
          d="M5 4h14M12 20V9M7 13.5l5-5 5 5"
          stroke={colors.primary}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Touchable>
  );
}

/**
 * The position is absolute within the parent, so the button belongs beside the scroll view, not in
 * its content.
 */
const styles = scaled({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 117,
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.16)',
  },
});
