import { useState } from 'react';

import { useOnUserChange } from '@/components/people/useOnUserChange';
import { newest } from '@/lib/newest';
import type { CurrentSenseGroup, Failure, PredictionRecord } from '@/lib/records';
import { ask, askAt } from '@/services/client';
import { isMe, LotteryStore, MarkStore } from '@/stores';
import { useRetry } from '@/ui/hooks/useRetry';
import { useLoad } from '@/ui/lists/useLoad';

import { together } from '../together';
import { ALL_TYPES } from './PlayTypeTabBar';

/** What an expert recommends for the next draw, and what for those that are over. */
export type ExpertTab = 'current' | 'past';

type Tabs = { current?: CurrentSenseGroup[]; past?: PredictionRecord[] };

const bodyOf = (userId: string) => ({ userId, gameType: LotteryStore.choseGameType?.gameType });

/** Everything on an expert's page. Each tab is asked for again when it is pressed, and shows what it had until then. */
export function useExpert(userId: string) {
  const page = useLoad(async () => {
    const isOwn = isMe(userId);
    return together({
      current: ask('getCurrentSense', bodyOf(userId)),
      playTypes: ask('requestPredictList', { bizFlag: 'r' }),
      ...(!isOwn && {
        profile: MarkStore.learnFans(userId, askAt('getOtherUserinfo', userId)),
        relation: ask('requestRelationship', { targetUserId: userId, direct: '1' }),
      }),
    });
  }, userId);

  const [tab, setTab] = useState<ExpertTab>('current');
  const [playType, setPlayType] = useState(ALL_TYPES);
  const [rows, setRows] = useState<Tabs>({});
  const [failure, setFailure] = useState<Failure>();
  const [latest] = useState(newest);

  const openTab = async (next: ExpertTab, chosen = ALL_TYPES) => {
    const isNewest = latest();
    setTab(next);
    setPlayType(chosen);
    setFailure(undefined);
    const outcome = await (next === 'current' ? loadCurrent(userId) : loadPast(userId, chosen.playTypeCode || 'all'));
    if (!isNewest()) return;
    if (outcome.ok) setRows(known => ({ ...known, ...outcome.data }));
    else setFailure(outcome.failure);
  };

  const retry = () => {
    latest.drop();
    setTab('current');
    setRows({});
    setFailure(undefined);
    void page.reload();
  };

  useRetry(!!failure, retry);
  // The new user may already have bought something and follow the expert.
  useOnUserChange(() => {
    setRows(({ past }) => ({ past }));
    void page.reload();
  });

  return {
    loading: page.loading,
    failure: failure ?? page.failure,
    retry,
    ...{ tab, playType, openTab },
    page: page.data,
    current: (rows.current ?? page.data?.current ?? []).flatMap(onePredictionEach),
    /** None until the tab has been opened. */
    past: rows.past,
  };
}

/** Makes one row for each prediction of a group. All of them repeat the expert's record. */
const onePredictionEach = (group: CurrentSenseGroup) =>
  group.senseList?.length ? group.senseList.map(prediction => ({ ...group, senseList: [prediction] })) : [group];

const loadCurrent = (userId: string) => together({ current: ask('getCurrentSense', bodyOf(userId)) });

async function loadPast(userId: string, playCode: string) {
  const outcome = await together({ opened: ask('getOpenedSense', { ...bodyOf(userId), playCode }) });
  return outcome.ok ? { ok: true as const, data: { past: outcome.data?.opened?.senseList ?? [] } } : outcome;
}
