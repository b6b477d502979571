import { memo } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { ColorConfig } from '@/ui/colors';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { titleChips } from './titleChips';

type Props = {
  sendData: ForumPostRecord;
  /** In design units. */
  viewWidth: number;
};

/** A post's title with its issue before it and its tags behind it. */
export const ExpertForumListTitleView = memo(function ExpertForumListTitleView({ sendData, viewWidth }: Props) {
  return (
    <View style={[styles.flow, { width: calculateResponsiveWidth(viewWidth) }]}>
      {titleChips(sendData, viewWidth).map(({ id, type, text }) => (
        <View key={id} style={[styles.chip, type !== 'title' && styles.filled, { backgroundColor: grounds[type] }]}>
          <Text style={type === 'title' ? styles.title : styles.tag} numberOfLines={1}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  );
});

const grounds = {
  shortIssue: colors.primary,
  title: undefined,
  predictFlag: ColorConfig.findColor('expertforum_itemColor_type_bg'),
  isTop: ColorConfig.findColor('expertforum_itemColor_isTop_bg'),
  isSelected: ColorConfig.findColor('expertforum_itemColor_isSelected_bg'),
};

const styles = scaled({
  flow: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, rowGap: pt(10) },
  chip: { height: 45, justifyContent: 'center', borderRadius: 10 },
  filled: { paddingHorizontal: 10 },
  title: { fontSize: 36, lineHeight: 45, fontWeight: '600', color: colors.text },
  tag: { fontSize: 28, lineHeight: 40, color: colors.white },
});
