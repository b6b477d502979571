import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import notice from '@assets/images/notice.png';
import { colors } from '@/lib/colors';
import { AnnStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { RunTipHtmlNew } from '@/ui/html/RunTipHtmlNew';
import { useLoad } from '@/ui/lists/useLoad';
import { calculateResponsiveWidth, scaled, SCREEN_WIDTH } from '@/ui/sizing';

const QUERY = { page: 1, size: 100, announcementScope: 'T' };
const WIDTH = SCREEN_WIDTH - calculateResponsiveWidth(92);

/** What the market announces, in one moving line. It is read anew whenever the board shows, and with its `filters`. */
export function BoardNews({ filters }: { filters?: unknown }) {
  const { data, loading, reload } = useLoad(() => AnnStore.getAnnouncementRequest(QUERY));
  useOnReturn(reload);
  const written = JSON.stringify(filters);
  const last = useRef(written);
  useEffect(() => {
    if (last.current !== written) void reload();
    last.current = written;
  }, [written, reload]);

  const content = data?.list?.map(({ announcementDesc = '' }) => announcementDesc);
  return (
    <View style={styles.row}>
      <Image source={notice} style={styles.icon} />
      {!loading && <RunTipHtmlNew data={{ content, moveWidth: WIDTH }} />}
    </View>
  );
}

const styles = scaled({
  row: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  icon: { width: 32, height: 32 },
});
