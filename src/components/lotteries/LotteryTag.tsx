import first from '@assets/images/ranking_1.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';

import type { Count, YesNoFlag } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { scaled } from '@/ui/sizing';

import { LotterySign } from './LotterySign';

type Props = {
  /** The lottery by its number. */
  gameType?: Count;
  isHot?: YesNoFlag;
  /** "no1" for the hottest. */
  iconType?: string;
};

/** The sign of a lottery that is known by its number. */
export const LotteryTag = observer(({ gameType, isHot, iconType }: Props) => {
  const { gameTypeCode, gameTypeShortName } = LotteryStore.findGameByType('gameType', gameType) ?? {};
  const isFirst = isHot === 'y' && iconType === 'no1';
  return (
    <>
      {isFirst && <Image source={first} style={styles.first} contentFit="contain" />}
      <LotterySign code={gameTypeCode} name={gameTypeShortName} isHot={isHot === 'y' && !isFirst} />
    </>
  );
});

const styles = scaled({ first: { width: 40, height: 40 } });
