import { RefreshControl } from 'react-native';

export type PullRefreshProps = { refreshing: boolean; onRefresh: () => void };

/** Pulling a list down to load it again; goes into the `refreshControl` of any scroll view. */
export const PullRefresh = (props: PullRefreshProps) => <RefreshControl {...props} colors={['#34C759']} />;
