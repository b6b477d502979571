import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';

import type { LotteryTypeCode, NewspaperIssueItem, NewspaperSeries } from '@/lib/records';
import { LotteryStore, SingletonStore } from '@/stores';

import { NewspaperFeed } from './NewspaperFeed';

const RECOMMENDED: NewspaperSeries = { seriesName: '推荐', seriesCode: '推荐' };

/**
 * What others have loaded for a lottery, on a list of its own. Whoever comes here, or comes back, begins with the
 * recommended. For observers.
 */
export function useNewspapersOfLottery(code: LotteryTypeCode | null | undefined, toTop: (animated: boolean) => void) {
  const [newspapers] = useState(() => new NewspaperFeed(RECOMMENDED));
  const { kvTkAllList, kvTkAllAnswer: answer, kvTkSerialList } = SingletonStore;
  const isKnown = !!code && answer?.code === code;
  const recommended = isKnown && answer?.ok ? kvTkAllList : NONE;

  useEffect(() => newspapers.expect(LotteryStore.findLotteryCreateData('gameTypeCode', code)), [newspapers, code]);
  useEffect(() => newspapers.setSeries(kvTkSerialList), [newspapers, kvTkSerialList]);
  useFocusEffect(
    useCallback(() => {
      if (!isKnown) return;
      newspapers.show(recommended);
      toTop(false);
    }, [newspapers, isKnown, recommended, toTop]),
  );
  return newspapers;
}

const NONE: NewspaperIssueItem[] = [];
