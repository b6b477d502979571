/*
 * Draws one option as a square checkbox with a tick in its corner when picked. It holds no state:
 * a press is only reported, and the look changes once the parent passes a new isPicked.
 */
import check from '@assets/detail/detail_vote.png';
import { Image } from 'expo-image';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { option: string; isPicked: boolean; onPress: () => void };

/**
 * The role and aria-checked tell screen readers what sighted users see from colour and tick.
 */
export const OptionTile = ({ option, isPicked, onPress }: Props) => (
  <Touchable
    style={[styles.tile, isPicked && styles.picked]}
    role="checkbox"
    aria-checked={isPicked}
    exact
    onPress={onPress}
  >
    <Text style={[styles.option, isPicked && styles.pickedOption]} numberOfLines={1}>
      {option}
    </Text>
    {isPicked && <Image source={check} style={styles.check} />}
  </Touchable>
);

/**
 * The picked style changes colours but not the border's width, so tiles keep their size and the
 * grid does not move. The tick hangs 4 over the corner and takes no room from the text.
 */
const styles = scaled({
  tile: {
    width: 82,
    height: 82,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 16,
    borderColor: '#E8DCC8',
    backgroundColor: '#FFFBF3',
  },
  picked: { borderColor: colors.primary, backgroundColor: '#F1FEE6' },
  option: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: '#8A6A3A' },
  pickedOption: { color: colors.primary },
  check: { position: 'absolute', right: -4, bottom: -4, width: 30, height: 30 },
});
