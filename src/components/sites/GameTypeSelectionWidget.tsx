import { observer } from 'mobx-react-lite';

import type { GameTypeRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { useChoice } from '@/ui/hooks/useChoice';

import { GameTypeSegments } from '../lotteries/GameTypeSegments';

type Props = {
  /** The lottery to mark, whenever it changes. */
  selGame?: GameTypeRecord | null;
  onTabChanged: (record: GameTypeRecord) => void;
};

/** The site's lotteries as tabs of one screen. The choice stays there: the app's chosen lottery doesn't change. */
export const GameTypeSelectionWidget = observer(function GameTypeSelectionWidget({ selGame, onTabChanged }: Props) {
  const lotteries = LotteryStore.lotteryCreateData ?? [];
  const [chosen, choose] = useChoice<GameTypeRecord | null>(selGame, null);
  const marked = chosen ?? lotteries[0];
  const change = (record: GameTypeRecord) => {
    choose(record);
    onTabChanged(record);
  };
  return <GameTypeSegments look="tabs" entries={lotteries} current={marked?.gameTypeCode} onPress={change} />;
});
