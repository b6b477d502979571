import { useState } from 'react';

import { isOfLottery, type RoomPaper } from '@/components/rooms/roomPaper';
import { useRoomLottery } from '@/components/rooms/useRoomLottery';
import { SingletonStore } from '@/stores';

/**
 * What a new voice room talks about: the lottery's first series, until the user chooses. While the series are loading
 * there is none, so that the old lottery's series isn't used. Call it from an observer.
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
