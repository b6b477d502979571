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
  /** The counts alone, with a picture for the readers too, and something else at the end. */
  end?: ReactNode;
};

/** How many have liked, discussed, kept and read something. */
export function IssueCounts({ counts: { like, comment, favourite, read }, end }: Props) {
  const words = (word: string) => (end ? '' : word);
  return (
    <View style={styles.row}>
      <Counter icon={<ThumbIcon size={ICON} />} label="点赞数" text={digitalConversion(like) + words('点赞')} />
      <Counter icon={<CommentIcon size={ICON} />} label="评论数" text={digitalConversion(comment) + words('评论')} />
      <Counter icon={<StarIcon size={ICON} />} label="收藏数" text={digitalConversion(favourite) + words('收藏')} />
      {end && <Counter icon={<EyeIcon size={ICON} />} label="阅读数" text={digitalConversion(read)} />}
      <View style={styles.end}>{end ?? <Text style={styles.text}>{digitalConversion(read)}次阅读</Text>}</View>
    </View>
  );
}

const Counter = ({ icon, label, text }: { icon: ReactNode; label: string; text: string }) => (
  <View style={styles.counter}>
    {icon}
    <Text style={styles.text} aria-label={label}>
      {text}
    </Text>
  </View>
);

const ICON = calculateResponsiveWidth(30);

const styles = scaled({
  row: { height: 80, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: 28 },
  counter: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { fontSize: 24, lineHeight: 34, color: colors.textSoft },
  end: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: 8 },
});
