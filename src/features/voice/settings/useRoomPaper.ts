import { useEffect, useState } from 'react';

import { isOfLottery, issueFields, type RoomPaper, seriesNameOf } from '@/components/rooms/roomPaper';
import { chooseRoomLottery, useRoomLottery } from '@/components/rooms/useRoomLottery';
import { newspaperId, type NewspaperIssueItem, type NewspaperSeries, type RoomInfo } from '@/lib/records';
import type { RootStackParamList } from '@/lib/routes';
import { LotteryStore, SingletonStore } from '@/stores';

type Settings = RootStackParamList['VChatRoomSettingView'];

/**
 * What a voice room talks about while its owner changes it. Series and newspaper always belong to the lottery: another
 * one begins with its first series and without a newspaper. Call it from an observer.
 */
export function useRoomPaper(settings: Settings) {
  const { roomInfo: room, choseNewspaper = explainedIn(settings), choseSeriesData = seriesOf(room) } = settings;
  const [series, setSeries] = useState<NewspaperSeries | undefined>(choseSeriesData);
  // Null after the owner has removed it.
  const [newspaper, setNewspaper] = useState<NewspaperIssueItem | null | undefined>(choseNewspaper);
  const showRoomLottery = () => void chooseRoomLottery(LotteryStore.findGameByType('gameType', room.gameType));
  // On the page where a newspaper is chosen, the owner may have chosen another lottery.
  const isReturning = settings.roomText !== undefined;
  useEffect(() => {
    if (!isReturning) showRoomLottery();
  }, []); // eslint-disable-line react-hooks/exhaustive-deps

  const gameType = useRoomLottery()?.gameType ?? room.gameType;
  const known = SingletonStore.kvTkSerialList;
  const issue = isOfLottery(newspaper, gameType) ? newspaper : undefined;
  const candidates: (RoomPaper | null | undefined)[] = [series, issue, known[0]];
  const paper = candidates.find(each => each?.seriesCode && isOfLottery(each, gameType));
  const seriesCode = paper?.seriesCode;
  const seriesName = seriesNameOf(paper) || known.find(each => each.seriesCode === seriesCode)?.seriesName || '';
  const isTakenAway = !!room.issueId && !issue && (newspaper === null || gameType !== room.gameType);

  return {
    seriesCode,
    seriesName,
    issue,
    setSeries,
    clearNewspaper: () => setNewspaper(null),
    /** Clears series and newspaper, for an owner who chooses another lottery. */
    beginAnew() {
      setSeries(undefined);
      setNewspaper(null);
    },
    showRoomLottery,
    /** What goes along to the choice of a newspaper. */
    choices: {
      choseNewspaper: isTakenAway ? null : issue,
      choseSeriesData: seriesCode ? { seriesCode, seriesName, gameType } : undefined,
    },
    /** As the room service takes it. What is left out stays as it is there. */
    fields: {
      gameType,
      gameSerialNo: seriesCode,
      ...(seriesName && { seriesName }),
      ...(issue && issueFields(issue)),
      ...(isTakenAway && { issueId: '', backgroundImg: '' }),
    },
  };
}

const seriesOf = ({ gameSerialNo, seriesName = '', gameType }: RoomInfo): NewspaperSeries | undefined =>
  gameSerialNo ? { seriesCode: gameSerialNo, seriesName, gameType } : undefined;

/** The newspaper that the room explains now. What its owner chose earlier may be another one. */
function explainedIn({ roomInfo, asyncStorageRoomInfoData: choices }: Settings): NewspaperIssueItem | undefined {
  const { issueId, issueDetail, gameType } = roomInfo;
  const known = [issueDetail, choices?.choseNewspaperData as NewspaperIssueItem | undefined];
  const issue = known.find(each => issueId && each && newspaperId(each) === issueId);
  return issue && { ...issue, gameType };
}
