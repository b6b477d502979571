/*
 * Lays the chips out in a wrapping row of fixed width, in the order given. The issue takes its
 * colours from issueLook and the tags their ground from grounds, while pieces of the title have no
 * ground. The row wraps by real widths, but the pieces were cut beforehand by estimated ones, so
 * viewWidth should be the width that the chips were made for.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { ColorConfig } from '@/ui/ColorConfig';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { TitleChip } from './titleChips';

type Props = {
  chips: TitleChip[];
  /** In design units. */
  viewWidth: number;
  /** How the issue is written. */
  issueLook?: { ground: string; color: string };
};

/** The chips of a title, side by side as long as there is room. */
export const TitleFlow = ({ chips, viewWidth, issueLook = ISSUE_LOOK }: Props) => (
  <View style={[styles.flow, { width: calculateResponsiveWidth(viewWidth) }]}>
    {chips.map(({ id, type, text }, place) => {
      // Only the issue and the tags use this color; a title piece keeps the one in its style.
      const { ground, color } = type === 'shortIssue' ? issueLook : { ground: grounds[type], color: colors.white };
      return (
        <View
          key={id}
          style={[
            styles.chip,
            type !== 'title' && styles.filled,
            // No gap between two pieces of the title.
            type === 'title' && chips[place + 1]?.type === 'title' && styles.unfinished,
            { backgroundColor: ground },
          ]}
        >
          <Text style={type === 'title' ? styles.title : [styles.tag, { color }]} numberOfLines={1}>
            {text}
          </Text>
        </View>
      );
    })}
  </View>
);

const ISSUE_LOOK = { ground: colors.primary, color: colors.white };

/**
 * Needs an entry for each chip type except shortIssue, which is handled before this is read.
 */
const grounds = {
  title: undefined,
  predictFlag: ColorConfig.findColor('expertforum_itemColor_type_bg'),
  isTop: ColorConfig.findColor('expertforum_itemColor_isTop_bg'),
  isSelected: ColorConfig.findColor('expertforum_itemColor_isSelected_bg'),
};

const styles = scaled({
  flow: { flexDirection: 'row', flexWrap: 'wrap', rowGap: pt(10) },
  chip: { height: 45, marginRight: 10, justifyContent: 'center', borderRadius: 10 },
  unfinished: { marginRight: 0 },
  filled: { paddingHorizontal: 10 },
  title: { fontSize: 36, lineHeight: 45, fontWeight: '600', color: colors.text },
  tag: { fontSize: 28, lineHeight: 40 },
});
