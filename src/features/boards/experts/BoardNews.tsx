/*
 * Shows a line of announcements and reloads them when `useOnReturn` calls for it or when the
 * written-out filters differ from those of the last effect run.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { AnnouncementLine } from '@/components/announcements/AnnouncementLine';
import { useAnnouncements } from '@/components/announcements/useAnnouncements';
import { colors } from '@/lib/colors';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { scaled } from '@/ui/sizing';

/** The market's announcements. They are reloaded whenever the board shows again, and with other `filters`. */
export function BoardNews({ filters }: { filters?: unknown }) {
  const { texts, reload } = useAnnouncements('T', failure => console.warn('获取公告失败:', failure.errMessage));
  useOnReturn(reload);
  const written = JSON.stringify(filters);
  // Starts as the first value, so the effect's first run asks for nothing. A run caused only by
  // another `reload` function finds equal text and does nothing either.
  const last = useRef(written);
  useEffect(() => {
    if (last.current !== written) void reload();
    last.current = written;
  }, [written, reload]);
  return (
    <View style={styles.ground}>
      <AnnouncementLine texts={texts} />
    </View>
  );
}

const styles = scaled({ ground: { backgroundColor: colors.white } });
