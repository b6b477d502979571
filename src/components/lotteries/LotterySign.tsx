/*
 * Puts a flame, a lottery's icon and its name in one line, each only when its prop is given.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode } from '@/lib/records';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { TagIcon } from '../newspapers/tagIcons';
import { LotteryIcon } from './LotteryIcon';

/**
 * A code for which `LotteryIcon` has no sign leaves just the name. The `!!` checks matter: an
 * empty string would otherwise land in the `View` as bare text, which React Native doesn't allow.
 */
type Props = { code?: LotteryTypeCode; name?: string; isHot?: boolean };

/** The lottery that a card is about, behind a flame for what is hot. */
export const LotterySign = ({ code, name, isHot }: Props) => (
  <View style={styles.sign}>
    {isHot && (
      <View role="img" aria-label="热门">
        <TagIcon name="warmth" size={34} />
      </View>
    )}
    {!!code && <LotteryIcon code={code} size={32} />}
    {!!name && <Text style={styles.name}>{name}</Text>}
  </View>
);

const styles = scaled({
  sign: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
});
