/*
 * Draws a balance over a picture, with a button for what can be done with it and a sheet that
 * explains how it is earned. The unit picks the texts and the picture from one table and names the
 * field of UserStore that holds the figure. A tap on the caption opens the sheet; its text comes
 * from the service's answer, or from the table when the answer has nothing to show.
 */
import pointsGround from '@assets/wallet/ground_points.png';
import starsGround from '@assets/wallet/ground_stars.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';
import { formatNumberWithCommas } from '@/lib/texts';
import { ask } from '@/services/client';
import { UserStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { InfoIcon } from '@/ui/icons/icons';
import { useLoad } from '@/ui/lists/useLoad';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { PointButton, type PointButtonType } from './PointButton';
import { TextSheet } from './TextSheet';

/**
 * The keys are read as fields of UserStore too, and each description names a field of the
 * userScoreDesc answer. The literal types kept by "as const" let both be used as indexes.
 */
const units = {
  stars: {
    caption: '当前星星',
    ground: starsGround,
    help: '星星说明',
    description: 'starDesc',
    usual: '通过参与竞猜等活动，获得星星奖励！',
  },
  points: {
    caption: '当前积分',
    ground: pointsGround,
    help: '积分说明',
    description: 'scoreDesc',
    usual: '通过发帖、点赞、评论、投票、收藏等互动方式获得积分，互动越多获得越多～',
  },
} as const;

export type Unit = keyof typeof units;

type Props = { unit: Unit; button: PointButtonType; onPress: () => void };

/** How much the user owns, how it is earned, and what can be done with it. */
export const BalancePanel = observer(function BalancePanel({ unit, button, onPress }: Props) {
  const { caption, ground, help, description, usual } = units[unit];
  // Nothing waits for this answer. Until it comes, or when its field is missing or holds only
  // spaces, the sheet shows the usual text.
  const { data } = useLoad(() => ask('userScoreDesc'));
  const [explains, setExplains] = useState(false);
  return (
    <View style={styles.panel}>
      <Image source={ground} style={StyleSheet.absoluteFill} />
      <Touchable style={styles.caption} onPress={() => setExplains(true)} role="button" aria-label={help}>
        <Text style={styles.captionText}>{caption}</Text>
        <InfoIcon size={calculateResponsiveWidth(36)} />
      </Touchable>
      <Text style={styles.count} numberOfLines={1} adjustsFontSizeToFit>
        {formatNumberWithCommas(UserStore[unit])}
      </Text>
      <PointButton type={button} onPress={onPress} />
      <TextSheet
        visible={explains}
        onClose={() => setExplains(false)}
        title={help}
        text={data?.[description]?.trim() || usual}
      />
    </View>
  );
});

const styles = scaled({
  panel: { height: 350, justifyContent: 'center', gap: 16, paddingLeft: 48, paddingRight: 340 },
  caption: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 8 },
  captionText: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
  count: { marginBottom: 8, fontSize: 64, lineHeight: 80, fontWeight: '700', color: colors.text },
});
