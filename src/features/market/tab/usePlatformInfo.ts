import { useFocusEffect } from '@react-navigation/native';
import { reaction } from 'mobx';
import { useCallback, useEffect, useRef, useState } from 'react';

import { ask } from '@/services/client';
import { LotteryStore, UserStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';

/**
 * The user's part in the market of the chosen lottery. It is asked for at every visit, when another lottery is chosen
 * meanwhile, and whenever somebody signs in or out; what is there stays until the answer. Only the first one is waited
 * for. Call it from an observer.
 */
export function usePlatformInfo() {
  const gameType = LotteryStore.choseGameType?.gameType;
  const { data, loading, failure, reload } = useLoad(() =>
    ask('platformSwitchInfoRequest', { gameType: LotteryStore.choseGameType?.gameType }),
  );
  const [hasEnded, setHasEnded] = useState(false);
  if (!loading && !hasEnded) setHasEnded(true);
  const hasOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (UserStore.isLogin) void UserStore.requestInfo();
      // On the first visit `useLoad` loads by itself.
      if (hasOpened.current) void reload();
      hasOpened.current = true;
    }, [gameType, reload]), // eslint-disable-line react-hooks/exhaustive-deps
  );
  useEffect(
    () =>
      reaction(
        () => UserStore.isLogin,
        () => void reload(),
      ),
    [reload],
  );
  return { info: data, loading: !hasEnded, failure };
}
