import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';

import type { LotteryTypeCode, NewspaperIssueItem, NewspaperSeries } from '@/lib/records';
import { LotteryStore, SingletonStore } from '@/stores';

import { NewspaperFeed } from './NewspaperFeed';

const RECOMMENDED: NewspaperSeries = { seriesName: '推荐', seriesCode: '推荐' };

/**
 * A list of its own with the newspapers that the stores have loaded for a lottery. Each visit starts with the
 * recommended; the first one with the series of `start`, if given. Call it from an observer.
 */
export function useNewspapersOfLottery(
  code: LotteryTypeCode | null | undefined,
  toTop: (animated: boolean) => void,
  start?: Pick<NewspaperIssueItem, 'gameType' | 'seriesCode'> | null,
) {
  const [newspapers] = useState(() => new NewspaperFeed(RECOMMENDED));
  const { kvTkAllAnswer: answer } = SingletonStore;
  const isKnown = !!code && answer?.code === code;
  const hasCome = isKnown && answer.ok;
  const awaited = useRef(start);

  useEffect(() => newspapers.expect(LotteryStore.findLotteryCreateData('gameTypeCode', code)), [newspapers, code]);
  useFocusEffect(
    useCallback(() => {
      if (!isKnown) return;
      // Newspapers that load later show at the next visit, so that the list doesn't change while somebody reads.
      newspapers.show(SingletonStore.kvTkAllAnswer?.ok ? SingletonStore.kvTkAllList : []);
      const { seriesCode, gameType } = awaited.current ?? {};
      if (seriesCode && LotteryStore.findGameByType('gameType', gameType)?.gameTypeCode === code) {
        newspapers.select({ seriesCode, seriesName: '' });
        awaited.current = null;
      }
      toTop(false);
    }, [newspapers, code, isKnown, toTop]),
  );
  useEffect(() => {
    if (hasCome) newspapers.recommendLate(SingletonStore.kvTkAllList);
  }, [newspapers, code, hasCome]);
  return newspapers;
}
