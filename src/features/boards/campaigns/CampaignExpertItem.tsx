/*
 * Draws one campaign as a card with its name, a coloured tag, the range of issues and a stamp for
 * its state. It keeps no state and hands the whole record back on a press, so the list that shows
 * it decides where to go.
 */
import over from '@assets/images/end.png';
import running from '@assets/images/processing.png';
import waiting from '@assets/images/waiting.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { CampaignRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * The colour of the tag comes from outside, which lets each page give its list a colour of its
 * own.
 */
type Props = { item: CampaignRecord; onPress?: (item: CampaignRecord) => void; tagColor: string };

/**
 * Stands apart from the stamps because it serves twice: for state 'e' and for any state that has
 * no stamp.
 */
const ended = { source: over, accessibilityLabel: '已结束' };
const stamps = {
  y: { source: running, accessibilityLabel: '进行中' },
  n: { source: waiting, accessibilityLabel: '未开始' },
  e: ended,
};

/** A campaign in a list: what it is about, over which issues, and whether one can enter. */
export function CampaignExpertItem({ item, onPress, tagColor }: Props) {
  // The texts below fall back with ||, so empty strings are covered as well as missing ones: a
  // startIssue of '' with an endIssue of '276' reads (--期 - 276期). A missing isInProgress is taken
  // as 'e', and an unknown value finds no stamp and also ends at the one for ended campaigns.
  const { campaignName, predictionTypeName, startIssue, endIssue, isInProgress } = item;
  return (
    <Touchable style={styles.card} role="button" exact onPress={() => onPress?.(item)}>
      <View style={styles.words}>
        <Text style={styles.name} numberOfLines={1}>
          {campaignName || '未知竞选活动'}
        </Text>
        <View style={styles.line}>
          <Text style={[styles.tag, { backgroundColor: tagColor }]} numberOfLines={1}>
            {predictionTypeName || '未知'}竞选
          </Text>
          <Text style={styles.issues} numberOfLines={1}>
            ({startIssue || '--'}期 - {endIssue || '--'}期)
          </Text>
        </View>
      </View>
      <Image {...(stamps[isInProgress ?? 'e'] ?? ended)} style={styles.stamp} />
    </Touchable>
  );
}

/**
 * The words take all the width that the stamp leaves. Tag and issues may both shrink, so a long
 * play type is cut short instead of pushing the issues out of the card.
 */
const styles = scaled({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    padding: 24,
    borderWidth: pt(1),
    borderRadius: 16,
    borderColor: '#E8E8E8',
    backgroundColor: colors.white,
  },
  words: { flex: 1, gap: 16 },
  name: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  tag: {
    flexShrink: 1,
    paddingHorizontal: 16,
    borderRadius: 20,
    overflow: 'hidden',
    fontSize: 24,
    lineHeight: 40,
    color: colors.white,
  },
  issues: { flexShrink: 1, fontSize: 24, lineHeight: 34, color: colors.textFaint },
  stamp: { width: 120, height: 80 },
});
