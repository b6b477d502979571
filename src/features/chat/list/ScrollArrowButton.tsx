/*
 * Draws a round button over the lower right corner of its parent and hands each press to
 * `btnAction`; it scrolls nothing itself. The direction turns the chevron and picks the matching
 * label, and is 'down' unless given.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { colors } from '@/lib/colors';

type Props = { direction?: 'up' | 'down'; btnAction: () => void };

/** Leads to an end of the list. */
export const ScrollArrowButton = ({ direction = 'down', btnAction }: Props) => (
  <Touchable
    style={styles.button}
    role="button"
    aria-label={direction === 'down' ? '回到底部' : '回到顶部'}
    throttle={50}
    onPress={btnAction}
  >
    <ChevronIcon size={calculateResponsiveWidth(48)} color={colors.white} direction={direction} />
  </Touchable>
);

/**
 * The radius is half the side, which makes the square a circle.
 */
const styles = scaled({
  button: {
    position: 'absolute',
    right: 24,
    bottom: 12,
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
