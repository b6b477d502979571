import { PullRefresh } from '@/platform/PullRefresh';

import { useBusy } from '../hooks/useBusy';
import { VelToast } from '../overlays/Toast';

/** For the `refreshControl` of a list: pulling it down loads it again, and a failure is told. */
export function usePullRefresh(refresh?: () => Promise<boolean>) {
  const [pulled, pull] = useBusy();
  const renew = async () => {
    if (refresh && !(await refresh())) VelToast.toast('下拉刷新失败');
  };
  return refresh && <PullRefresh refreshing={pulled} onRefresh={() => void pull(renew)} />;
}
