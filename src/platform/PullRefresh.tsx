import { RefreshControl } from 'react-native';

import { emitEvent } from '@/lib/events';

export type PullRefreshProps = { refreshing: boolean; onRefresh: () => void };

/** Pulling a list down to load it again; goes into the `refreshControl` of any scroll view. */
export function PullRefresh({ refreshing, onRefresh }: PullRefreshProps) {
  const refresh = () => {
    emitEvent('pulledToRefresh');
    onRefresh();
  };
  return <RefreshControl refreshing={refreshing} onRefresh={refresh} colors={['#34C759']} />;
}
