import { ask } from '@/services/client';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useLoad } from '@/ui/lists/useLoad';

/** The partners to which stars can be paid out, and the user's accounts with them. */
export function usePlatforms() {
  const platforms = useLoad(() => ask('withdrawalPlatList'));
  const accounts = useLoad(() => ask('withdrawalPlatBindDetail'));
  const reload = () => {
    void platforms.reload();
    void accounts.reload();
  };
  useOnReturn(reload);
  return {
    platforms: platforms.data ?? [],
    accounts: accounts.data ?? [],
    loading: platforms.loading || accounts.loading,
    /** One of them could not be loaded so far. */
    failed: [platforms, accounts].some(({ failed, data }) => failed && !data),
    reload,
  };
}

export type Platforms = ReturnType<typeof usePlatforms>;
