/*
 * Offers the orders in `FLAT_ORDERS` as radio buttons in a sheet. Whether it is open and which
 * order holds are both kept in `LotteryStore`, so any screen part can open it and lists that
 * observe the store follow the choice.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { Sheet } from '@/ui/dialogs/Sheet';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { FLAT_ORDERS } from './balls';

const close = () => LotteryStore.setOpenHistorySearch(false);

/** Chooses the order of the six normal numbers in every list of draws. `LotteryStore.setOpenHistorySearch` opens it. */
export const FlatNumberSortSheet = observer(function FlatNumberSortSheet() {
  // The effect does nothing at first and returns `close` as its cleanup. The flag outlives this
  // component, so without it a sheet left open would be open again at the next mount.
  useEffect(() => close, []);

  return (
    <Sheet visible={LotteryStore.openHistorySearch} onClose={close} title="平码" style={styles.sheet}>
      <View style={styles.options}>
        {FLAT_ORDERS.map(order => {
          const isSelected = order === LotteryStore.historyColorBallSortType;
          return (
            <Touchable
              key={order}
              role="radio"
              aria-checked={isSelected}
              onPress={() => {
                // Pressing the order that already holds sets it again and closes the sheet, too.
                LotteryStore.setHistoryColorBallSortType(order);
                close();
              }}
            >
              <LinearGradient
                colors={isSelected ? SELECTED_FILL : OTHER_FILL}
                style={[styles.option, isSelected && styles.selectedOption]}
              >
                <Text style={[styles.text, isSelected && styles.selectedText]}>{order}</Text>
              </LinearGradient>
            </Touchable>
          );
        })}
      </View>
    </Sheet>
  );
});

/**
 * A gradient needs at least two colours, so the plain fill names the same one twice.
 */
const OTHER_FILL = [colors.field, colors.field] as const;
const SELECTED_FILL = [
  ColorConfig.findColor('btn_gradient_chose_start'),
  ColorConfig.findColor('btn_gradient_chose_end'),
] as const;

/**
 * Each option has a border, in the colour of its fill until it is selected. Selecting changes just
 * the colour, so the text doesn't move.
 */
const styles = scaled({
  sheet: { minHeight: 530 },
  options: { paddingVertical: 40, alignItems: 'center', gap: 30, borderTopWidth: pt(1), borderTopColor: colors.line },
  option: {
    width: 600,
    height: 80,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: colors.field,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selectedOption: { borderColor: colors.primary },
  text: { fontSize: 32, fontWeight: '700', color: colors.text },
  selectedText: { color: colors.primary },
});
