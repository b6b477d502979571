import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/colors';
import { Sheet } from '@/ui/dialogs/Sheet';
import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { FLAT_ORDERS } from './balls';

const close = () => LotteryStore.setOpenHistorySearch(false);

/** Chooses the order of the six normal numbers in every list of draws. `LotteryStore.setOpenHistorySearch` opens it. */
export const FlatNumberSortSheet = observer(function FlatNumberSortSheet() {
  useEffect(() => close, []);

  return (
    <Sheet visible={LotteryStore.openHistorySearch} onClose={close} style={styles.sheet}>
      <View style={styles.header}>
        <Text style={styles.title} role="heading">
          平码
        </Text>
        <Touchable style={styles.close} onPress={close} role="button" aria-label="关闭平码">
          <CloseIcon size={calculateResponsiveWidth(60)} />
        </Touchable>
      </View>
      <View style={styles.options}>
        {FLAT_ORDERS.map(order => {
          const isSelected = order === LotteryStore.historyColorBallSortType;
          return (
            <Touchable
              key={order}
              role="radio"
              aria-checked={isSelected}
              onPress={() => {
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

const OTHER_FILL = [colors.field, colors.field] as const;
const SELECTED_FILL = [
  ColorConfig.findColor('btn_gradient_chose_start'),
  ColorConfig.findColor('btn_gradient_chose_end'),
] as const;

const styles = scaled({
  sheet: { minHeight: 530 },
  header: {
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  title: { fontSize: 40, fontWeight: '700', color: colors.text },
  close: { position: 'absolute', right: 20, top: 20 },
  options: { paddingVertical: 40, alignItems: 'center', gap: 30 },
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
