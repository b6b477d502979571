/*
 * Puts three counters at the start of a row and the lottery's sign at its end, where the sign's
 * box takes all the room that is left. Counter is exported, so a change to its look can reach
 * beyond this row.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { Count, LotteryTypeCode } from '@/lib/records';
import { digitalConversion } from '@/lib/texts';
import { CommentIcon, EyeIcon, ThumbIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LotterySign } from '../lotteries/LotterySign';

type Props = {
  /**
   * A missing count goes on to digitalConversion as undefined, which decides the text for it.
   */
  likes?: Count;
  comments?: Count;
  reads?: Count;
  /** The lottery that the post is about. */
  code?: LotteryTypeCode;
  name?: string;
};

/** The last line of a post: how many have liked it, talked about it and read it. */
export const PostFooter = ({ likes, comments, reads, code, name }: Props) => (
  <View style={styles.footer}>
    <Counter icon={ThumbIcon} label="点赞" value={likes} />
    <Counter icon={CommentIcon} label="评论" value={comments} />
    <Counter icon={EyeIcon} label="阅读" value={reads} />
    <View style={styles.lottery}>
      <LotterySign code={code} name={name} />
    </View>
  </View>
);

/**
 * The type of EyeIcon serves for all the icons, so one passed here must accept the same props.
 */
type CounterProps = { icon: typeof EyeIcon; label: string; value?: Count };

/**
 * The icon is renamed to Icon because JSX takes a lower-case tag for a built-in element, not for a
 * variable.
 */
export const Counter = ({ icon: Icon, label, value }: CounterProps) => (
  <View style={styles.counter} aria-label={label}>
    <Icon size={calculateResponsiveWidth(34)} color={colors.textFaint} />
    <Text style={styles.text}>{digitalConversion(value)}</Text>
  </View>
);

const styles = scaled({
  footer: { flexDirection: 'row', alignItems: 'center', gap: 40 },
  counter: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
  lottery: { flex: 1, alignItems: 'flex-end' },
});
