import type { Failure } from '@/lib/records';
import { AnnStore } from '@/stores';
import { useOnFailure } from '@/ui/hooks/useOnFailure';
import { useLoad } from '@/ui/lists/useLoad';

/**
 * The announcements of an area: "T" for the market and its boards, "H" for the forums and the rooms. With
 * `useOnReturn(reload)` they are reloaded at every visit. Until they have loaded there are no texts.
 */
export function useAnnouncements(area: 'T' | 'H', failed?: (failure: Failure) => void) {
  const { data, loading, failure, reload } = useLoad(
    () => AnnStore.getAnnouncementRequest({ page: 1, size: 100, announcementScope: area }),
    area,
  );
  useOnFailure(failure, failed);
  const texts = data && (data.list ?? []).map(({ announcementDesc = '' }) => announcementDesc);
  return { texts, loading, reload };
}
