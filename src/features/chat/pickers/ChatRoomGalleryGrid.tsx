/*
 * Shows newspapers in a masonry list and toggles the tapped one in the caller's `choice`, so the
 * grid keeps no choice of its own.
 */
import { ComponentMasonryList } from '@/components/newspapers/ComponentMasonryList';
import type { NewspaperIssueItem } from '@/lib/records';
import { useThrottle } from '@/ui/hooks/useThrottle';
import type { OrderedChoice } from '@/ui/lists/OrderedChoice';

type Props = { listData: NewspaperIssueItem[]; choice: OrderedChoice<NewspaperIssueItem> };

/** Newspapers to pick several of. */
export function ChatRoomGalleryGrid({ listData, choice }: Props) {
  // Throttled, so that a quick double tap doesn't pick and unpick.
  const pick = useThrottle(choice.toggle);
  return <ComponentMasonryList listData={listData} choice={choice} isRecommendTab onGalleryClick={pick} />;
}
