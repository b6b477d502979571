/*
 * Shows a floating line over a room while its visit is marked as away, and nothing otherwise.
 */
import { observer } from 'mobx-react-lite';

import { colors } from '@/lib/colors';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { RoomVisit } from './RoomVisit';

/**
 * `top` is a design size that is scaled at render, as it varies by caller while the styles below
 * are built once.
 */
type Props = { visit: RoomVisit; top?: number };

/** Tells that the connection to the room is lost. */
export const AwayLine = observer(function AwayLine({ visit, top = 16 }: Props) {
  // Read inside `observer`, so a change of an observable `isAway` shows or removes the line
  // without the parent rendering again.
  if (!visit.isAway) return null;
  return (
    <Text style={[styles.line, { top: calculateResponsiveWidth(top) }]} aria-live="polite">
      连接已断开，正在重新连接...
    </Text>
  );
});

const styles = scaled({
  line: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: 28,
    paddingVertical: 10,
    borderRadius: 32,
    overflow: 'hidden',
    fontSize: 26,
    lineHeight: 36,
    color: colors.white,
    backgroundColor: 'rgba(0, 0, 0, 0.65)',
  },
});
