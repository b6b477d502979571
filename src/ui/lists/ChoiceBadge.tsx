/*
 * Draws a round badge that shows an item's place in the choice; as an observer it redraws when
 * observable state read in its render changes.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { scaled } from '../sizing';
import { Text } from '../Text';
import type { OrderedChoice } from './OrderedChoice';

type Props<T> = { choice: OrderedChoice<T>; item: T };

/** Lies over the corner of a card that can be picked, and tells its place among the picked. */
export const ChoiceBadge = observer(function ChoiceBadge<T>({ choice, item }: Props<T>) {
  // Places above 0 are shown as they are; anything else leaves the grey ring without a number.
  // Touches pass through to the card beneath.
  const place = choice.placeOf(item);
  return (
    <View style={[styles.badge, place > 0 && styles.picked]} pointerEvents="none">
      {place > 0 && <Text style={styles.place}>{place}</Text>}
    </View>
  );
}) as <T>(props: Props<T>) => React.ReactNode;

/**
 * The radius is half the side, which makes the badge a circle.
 */
const styles = scaled({
  badge: {
    position: 'absolute',
    top: 17,
    right: 17,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 22,
    borderColor: colors.white,
    backgroundColor: 'rgba(128, 128, 128, 0.5)',
  },
  picked: { backgroundColor: colors.primary },
  place: { fontSize: 24, lineHeight: 32, fontWeight: '700', color: colors.white },
});
