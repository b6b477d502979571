import notice from '@assets/images/notice.png';
import { useIsFocused } from '@react-navigation/native';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { RunTipHtmlNew } from '@/ui/html/RunTipHtmlNew';
import { calculateResponsiveWidth, scaled, SCREEN_WIDTH } from '@/ui/sizing';

/** The width of the icon and the margins. */
const SIDE_WIDTH = 92;
const moveWidth = SCREEN_WIDTH - calculateResponsiveWidth(SIDE_WIDTH);

/** The announcements of an area in one moving line. They are HTML, as `useAnnouncements` gives them. */
export function AnnouncementLine({ texts }: { texts?: string[] }) {
  const isRunning = useIsFocused();
  return (
    <View style={styles.row}>
      <Image source={notice} style={styles.icon} />
      {texts && <RunTipHtmlNew data={{ content: texts, moveWidth }} isRunning={isRunning} />}
    </View>
  );
}

const styles = scaled({
  row: { height: 64, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20, overflow: 'hidden' },
  icon: { width: 32, height: 32 },
});
