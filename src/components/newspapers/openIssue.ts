import { StackActions } from '@react-navigation/native';

import { newspaperId, type NewspaperIssueItem } from '@/lib/records';
import { navigationRef } from '@/ui/screens/navigation';

/** Opens an issue from its card, also over another one. The page begins with what the card knows, its picture above all. */
export function openIssue(card: NewspaperIssueItem) {
  const targetId = newspaperId(card);
  if (!targetId || !navigationRef.isReady()) return;
  // The second of two quick taps must not open it once more.
  const top = navigationRef.getCurrentRoute();
  if (top?.name === 'NewspaperDetail' && top.params?.targetId === targetId) return;
  navigationRef.dispatch(StackActions.push('NewspaperDetail', { targetId, showComment: false, card }));
}
