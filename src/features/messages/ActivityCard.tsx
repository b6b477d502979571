/*
 * Draws an activity as a picture above its name and date. The whole card is one link, read out by
 * the activity's name, and a press hands the address to `openLink`.
 */
import noPicture from '@assets/common/webSite_default.png';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ActivityRecord } from '@/lib/records';
import { formatTimestampShorten } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { openLink } from '@/ui/sharing/openLink';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** An activity, which opens its page outside the app. */
export const ActivityCard = ({ activity }: { activity: ActivityRecord }) => {
  const { activityName, imgPath, url, createTime } = activity;
  // The address is trimmed at the press, so that spaces around it don't become part of the link.
  // `void` marks that nothing waits for the result.
  return (
    <Touchable
      exact
      style={styles.card}
      role="link"
      aria-label={activityName}
      onPress={() => void openLink(url.trim())}
    >
      <VelAsyncImage imagePath={imgPath} defaultImage={noPicture} style={styles.picture} />
      <View style={styles.row}>
        <Text style={styles.name} numberOfLines={1}>
          {activityName}
        </Text>
        <Text style={styles.date}>{formatTimestampShorten(createTime)}</Text>
      </View>
    </Touchable>
  );
};

/**
 * Of the card's 240 the picture takes 169, and `row` fills the remaining 71. Hiding the overflow
 * cuts the picture to the card's rounded corners.
 */
const styles = scaled({
  card: { height: 240, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.white },
  picture: { height: 169 },
  row: { flex: 1, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: 20 },
  name: { flex: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  date: { fontSize: 24, color: colors.textFaint },
});
