import type { ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { Count } from '@/lib/records';
import { digitalConversion } from '@/lib/texts';
import { CommentIcon, EyeIcon, StarIcon, ThumbIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  counts: { like?: Count; comment?: Count; favourite?: Count; read?: Count };
  /** Those that are missing are not known yet, so they show no 0. */
  awaited?: boolean;
  /** The counts alone, with a picture for the readers too, and something else at the end. */
  end?: ReactNode;
};

/** How many have liked, discussed, kept and read something. */
export function IssueCounts({ counts: { like, comment, favourite, read }, awaited, end }: Props) {
  const textOf = (count?: Count) => (awaited && count === undefined ? '--' : digitalConversion(count));
  const counter = (word: string, count: Count | undefined, icon: ReactNode) => (
    <View style={styles.counter}>
      {icon}
      <Text style={styles.text} aria-label={end ? `${textOf(count)}${word}` : undefined}>
        {textOf(count)}
        {!end && word}
      </Text>
    </View>
  );
  return (
    <View style={styles.row}>
      {counter('点赞', like, <ThumbIcon size={ICON} />)}
      {counter('评论', comment, <CommentIcon size={ICON} />)}
      {counter('收藏', favourite, <StarIcon size={ICON} />)}
      {end && counter('次阅读', read, <EyeIcon size={ICON} />)}
      <View style={styles.end}>{end ?? <Text style={styles.text}>{textOf(read)}次阅读</Text>}</View>
    </View>
  );
}

const ICON = calculateResponsiveWidth(30);

const styles = scaled({
  row: { height: 80, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: 28 },
  counter: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { fontSize: 24, lineHeight: 34, color: colors.textSoft },
  end: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: 8 },
});
