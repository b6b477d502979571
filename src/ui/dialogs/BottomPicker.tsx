import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';

import { Button } from '../buttons/Button';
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
  /** Marked and brought to the middle whenever the picker opens; without one the first row is marked. */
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
  const [choice, setChoice] = useChoice(visible ? selectedValue : '', selectedValue);
  // The caller's own value counts also when it is no row; a row that was tapped may be gone the next time.
  const isKnown = data.includes(choice) || (!!choice && choice === selectedValue);
  const marked = isKnown ? choice : (data[0] ?? '');
  const list = useRef<ScrollView>(null);
  const position = data.indexOf(selectedValue);

  const showSelected = () => {
    if (position < 0) return;
    const y = Math.max(0, position * ROW_HEIGHT - LIST_HEIGHT / 2 + ROW_HEIGHT / 2);
    list.current?.scrollTo({ y, animated: scrollAnimated });
  };
  useEffect(showSelected, [position, scrollAnimated]);

  return (
    <Sheet
      visible={visible}
      onClose={onCancel}
      title={title}
      start={<Button look="plain" title="取消" titleStyle={styles.cancel} onPress={onCancel} />}
      end={<Button look="plain" title="確認" onPress={() => onConfirm(marked)} />}
    >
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
              onPress={() => setChoice(value)}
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
  cancel: { color: colors.textSoft, fontWeight: '400' },
  list: {
    minHeight: 3 * 96,
    maxHeight: pt(LIST_HEIGHT),
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
  },
  row: { height: 96, alignItems: 'center', justifyContent: 'center' },
  markedRow: { backgroundColor: '#F6FBF4' },
  text: { fontSize: 32, color: colors.textSoft },
  markedText: { fontWeight: '700', color: colors.text },
});
