import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { useChoice } from '../hooks/useChoice';
import { calculateResponsiveWidth, pt, scaled, SCREEN_HEIGHT } from '../sizing';
import { Text } from '../Text';
import { Sheet } from './Sheet';

type Props = {
  visible: boolean;
  title?: string;
  /** The rows. Each text stands only once. */
  data: string[];
  /** Marked and brought to the middle whenever the picker opens. */
  selectedValue?: string;
  onConfirm: (value: string) => void;
  onCancel: () => void;
  renderItem?: (value: string, isMarked: boolean) => ReactNode;
  scrollAnimated?: boolean;
};

const ROW_HEIGHT = calculateResponsiveWidth(96);
const LIST_HEIGHT = SCREEN_HEIGHT / 2;

/** A choice of one text from a list that slides up. The caller hides it. */
export function BottomPicker({
  visible,
  title = '請選擇',
  data,
  selectedValue = '',
  onConfirm,
  onCancel,
  renderItem,
  scrollAnimated = false,
}: Props) {
  const [marked, setMarked] = useChoice(visible ? selectedValue : '', selectedValue || data[0] || '');
  const list = useRef<ScrollView>(null);
  const position = data.indexOf(selectedValue);

  const showSelected = () => {
    if (position < 0) return;
    const y = Math.max(0, position * ROW_HEIGHT - LIST_HEIGHT / 2 + ROW_HEIGHT / 2);
    list.current?.scrollTo({ y, animated: scrollAnimated });
  };
  useEffect(showSelected, [position, scrollAnimated]);

  return (
    <Sheet visible={visible} onClose={onCancel} style={styles.sheet}>
      <View style={styles.header}>
        <Touchable style={styles.button} role="button" onPress={onCancel}>
          <Text style={styles.cancel}>取消</Text>
        </Touchable>
        <Text style={styles.title} numberOfLines={1} role="heading">
          {title}
        </Text>
        <Touchable style={styles.button} role="button" onPress={() => onConfirm(marked)}>
          <Text style={styles.confirm}>確認</Text>
        </Touchable>
      </View>
      <ScrollView
        ref={list}
        style={styles.list}
        showsVerticalScrollIndicator={false}
        onContentSizeChange={showSelected}
      >
        {data.map(value => {
          const isMarked = value === marked;
          if (renderItem) return <View key={value}>{renderItem(value, isMarked)}</View>;
          return (
            <Touchable
              key={value}
              style={[styles.row, isMarked && styles.markedRow]}
              role="option"
              aria-selected={isMarked}
              onPress={() => setMarked(value)}
            >
              <Text style={[styles.text, isMarked && styles.markedText]}>{value}</Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </Sheet>
  );
}

const styles = scaled({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  header: {
    height: 100,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  button: { height: '100%', paddingHorizontal: 32, justifyContent: 'center' },
  cancel: { fontSize: 30, color: colors.textSoft },
  title: {
    flex: 1,
    textAlign: 'center',
    fontSize: 34,
    fontWeight: '700',
    color: colors.text,
  },
  confirm: { fontSize: 30, fontWeight: '700', color: colors.primary },
  list: { minHeight: 3 * 96, maxHeight: pt(LIST_HEIGHT) },
  row: { height: 96, alignItems: 'center', justifyContent: 'center' },
  markedRow: { backgroundColor: '#F6FBF4' },
  text: { fontSize: 32, color: colors.textSoft },
  markedText: { fontWeight: '700', color: colors.text },
});
