import notice from '@assets/images/notice.png';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { AnnouncementRecord } from '@/lib/records';
import { AnnStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { RunTipHtmlNew } from '@/ui/html/RunTipHtmlNew';
import { useScrolledBeyond, useScrollWindow } from '@/ui/lists/WindowedScroll';
import { laterPart } from '@/ui/screens/later';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { useSeen } from './useSeen';

const AnnouncementDialog = laterPart(() => import('./AnnouncementDialog'));

/** Where the line ends, under the adverts. */
const BOTTOM = calculateResponsiveWidth(344);

/** The site's announcements in one moving line; a tap opens the system messages. */
export const AnnouncementRow = observer(function AnnouncementRow() {
  const navigation = useNavigation();
  // Out of sight the line is removed: its movement would slow down the scrolling.
  const isGone = useScrolledBeyond(BOTTOM, useScrollWindow());
  // The code that draws HTML is large, so it loads after the draw shows.
  const showsText = useSeen() && AnnStore.knowsAnnouncements;
  const content = AnnStore.marqueeAnnouncementList.map(record => record.announcementDesc || record.title || '');
  return (
    <Touchable
      style={styles.row}
      onPress={() => navigation.navigate('MessageList', { type: 's' })}
      role="button"
      aria-label="公告"
    >
      <Image source={notice} style={styles.icon} />
      <View style={styles.text} pointerEvents="none">
        {showsText && <RunTipHtmlNew data={{ content }} isRunning={!isGone} />}
      </View>
    </Touchable>
  );
});

const DELAY = 2000;

/** The current announcements in a dialog, a moment after they have come. It opens once, and stays as it opened. */
export const AnnouncementPopup = observer(function AnnouncementPopup() {
  const hasSome = AnnStore.allAnnouncementList.length > 0;
  const [due, setDue] = useState<AnnouncementRecord[]>();
  // It must not open over another screen.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!hasSome || !isFocused) return;
    const timer = setTimeout(() => setDue(shown => shown ?? AnnStore.allAnnouncementList), DELAY);
    return () => clearTimeout(timer);
  }, [hasSome, isFocused]);
  return due ? <AnnouncementDialog announcements={due} /> : null;
});

const styles = scaled({
  row: { height: 64, paddingLeft: 20, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.white },
  icon: { width: 32, height: 32 },
  text: { flex: 1, marginLeft: 12, overflow: 'hidden' },
});
