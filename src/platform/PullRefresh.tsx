import { RefreshControl } from 'react-native';

import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';

export type PullRefreshProps = { refreshing: boolean; onRefresh: () => void };

/** Pulling a list down to load it again; goes into the `refreshControl` of any scroll view. */
export function PullRefresh({ refreshing, onRefresh }: PullRefreshProps) {
  const refresh = () => {
    emitEvent('pulledToRefresh');
    onRefresh();
  };
  return <RefreshControl refreshing={refreshing} onRefresh={refresh} colors={[colors.primary]} />;
}
