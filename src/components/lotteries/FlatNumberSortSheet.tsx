import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Pressable, View } from 'react-native';

import { LotteryStore } from '@/stores';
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
        <Pressable style={styles.close} onPress={close} role="button" aria-label="关闭平码">
          <CloseIcon size={calculateResponsiveWidth(60)} />
        </Pressable>
      </View>
      <View style={styles.options}>
        {FLAT_ORDERS.map(order => {
          const isSelected = order === LotteryStore.historyColorBallSortType;
          return (
            <Pressable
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
            </Pressable>
          );
        })}
      </View>
    </Sheet>
  );
});

const idle = ColorConfig.findColor('search_not_chose');
const OTHER_FILL = [idle, idle] as const;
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
    borderBottomColor: ColorConfig.findColor('home_list_bg'),
  },
  title: { fontSize: 40, fontWeight: '700', color: ColorConfig.findColor('home_string_0') },
  close: { position: 'absolute', right: 20, top: 20 },
  options: { paddingVertical: 40, alignItems: 'center', gap: 30 },
  option: {
    width: 600,
    height: 80,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: idle,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selectedOption: { borderColor: ColorConfig.findColor('btn_border_chose') },
  text: { fontSize: 32, fontWeight: '700', color: ColorConfig.findColor('home_string_0') },
  selectedText: { color: ColorConfig.findColor('btn_text_chose') },
});
