import { useState } from 'react';

import { isOfLottery, type RoomPaper } from '@/components/rooms/roomPaper';
import { useRoomLottery } from '@/components/rooms/useRoomLottery';
import { SingletonStore } from '@/stores';

/**
 * What a new voice room talks about. Until somebody chooses, it is the lottery's first series; while that is on its way
 * it is nothing: the series of the lottery before don't count. For observers.
 */
export function useNewRoomPaper() {
  const [chosen, choose] = useState<RoomPaper | null>(null);
  const gameType = useRoomLottery()?.gameType;
  const { kvTkSerialList } = SingletonStore;
  const series = isOfLottery(kvTkSerialList[0], gameType) ? kvTkSerialList : [];

  const paper = isOfLottery(chosen, gameType) ? chosen : series[0];
  /** The series of the newspaper stays. */
  const clearNewspaper = () => choose(series.find(({ seriesCode }) => seriesCode === paper?.seriesCode) ?? null);
  return { paper, gameType, choose, clearNewspaper };
}
