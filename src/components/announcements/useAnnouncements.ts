import type { Failure } from '@/lib/records';
import { AnnStore } from '@/stores';
import { useOnFailure } from '@/ui/hooks/useOnFailure';
import { useLoad } from '@/ui/lists/useLoad';

/**
 * What an area of the app announces: "T" for the market and its boards, "H" for the forums and the rooms. With
 * `useOnReturn(reload)` it is fresh at every visit. There are no texts before it is known which.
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
