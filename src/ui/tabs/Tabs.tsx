import { Animated, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { scaled } from '../sizing';
import { Text } from '../Text';

/** What a screen draws in its own way, over the common look. */
export type TabLooks = {
  row?: StyleProp<ViewStyle>;
  tab?: StyleProp<ViewStyle>;
  chosenTab?: StyleProp<ViewStyle>;
  title?: StyleProp<TextStyle>;
  chosenTitle?: StyleProp<TextStyle>;
  /** Marks the chosen tab; it stands at its lower edge. */
  line?: StyleProp<ViewStyle>;
};

type Props<K extends string> = {
  tabs: readonly { key: K; title: string }[];
  chosen?: K;
  /** Called for the chosen tab too. */
  onPress: (key: K) => void;
  /** Each as wide as its title, in place of sharing the row. */
  packed?: boolean;
  looks?: TabLooks;
  /** How much of each line shows, for lines that follow a finger. */
  lineOpacity?: (index: number) => Animated.AnimatedInterpolation<number>;
};

/** Tabs in one row. */
export function Tabs<K extends string>({ tabs, chosen, onPress, packed, looks = {}, lineOpacity }: Props<K>) {
  return (
    <View style={[styles.row, looks.row]} role="tablist">
      {tabs.map(({ key, title }, index) => {
        const isChosen = key === chosen;
        const opacity = lineOpacity?.(index) ?? (isChosen ? 1 : 0);
        return (
          <Touchable
            key={key}
            style={[styles.tab, !packed && styles.equal, looks.tab, isChosen && looks.chosenTab]}
            role="tab"
            aria-selected={isChosen}
            onPress={() => onPress(key)}
          >
            <Text
              style={[styles.title, looks.title, isChosen && [styles.chosenTitle, looks.chosenTitle]]}
              numberOfLines={1}
            >
              {title}
            </Text>
            <Animated.View style={[styles.line, looks.line, { opacity }]} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = scaled({
  row: { flexDirection: 'row', height: 84, backgroundColor: colors.white },
  tab: { alignItems: 'center', justifyContent: 'center' },
  equal: { flex: 1, paddingHorizontal: 6 },
  title: { fontSize: 30, fontWeight: '400', color: colors.text },
  chosenTitle: { fontWeight: '600', color: colors.primary },
  line: { position: 'absolute', bottom: 0, width: 60, height: 6, borderRadius: 3, backgroundColor: colors.primary },
});
