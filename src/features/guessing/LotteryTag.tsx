import first from '@assets/images/ranking_1.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';

import { TagIcon } from '@/components/newspapers/tagIcons';
import { colors } from '@/lib/colors';
import type { Count, YesNoFlag } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /** The lottery by its number. */
  gameType?: Count;
  isHot?: YesNoFlag;
  /** "no1" for the hottest. */
  iconType?: string;
};

/** The lottery that something is about, behind a mark for what is hot. */
export const LotteryTag = observer(({ gameType, isHot, iconType }: Props) => (
  <>
    {isHot === 'y' && iconType === 'no1' && <Image source={first} style={styles.first} contentFit="contain" />}
    {isHot === 'y' && iconType !== 'no1' && <TagIcon name="warmth" size={44} />}
    <Text style={styles.name}>{LotteryStore.findGameByType('gameType', gameType)?.gameTypeShortName ?? ''}</Text>
  </>
));

const styles = scaled({
  first: { width: 44, height: 44 },
  name: { fontSize: 32, lineHeight: 44, color: colors.text },
});
