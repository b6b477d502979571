import { RefreshControl, type RefreshControlProps } from 'react-native';

import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';

type PullRefreshProps = Pick<RefreshControlProps, 'refreshing' | 'style' | 'children'> & {
  onRefresh: () => void;
};

/**
 * Pulling a list down to load it again; goes into the `refreshControl` of any scroll view. Android puts the scroll view
 * into it, so it hands on whatever it is given.
 */
export function PullRefresh({ onRefresh, ...props }: PullRefreshProps) {
  const refresh = () => {
    onRefresh();
    emitEvent('pulledToRefresh');
  };
  return <RefreshControl {...props} onRefresh={refresh} colors={[colors.primary]} />;
}
