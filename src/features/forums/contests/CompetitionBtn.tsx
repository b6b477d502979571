/*
 * Shows a band with the contest type of a new post, above a button that opens the way to making
 * picks. Everything depends on whether there are predictions: with some, the band says that
 * publishing enters the contest and offers a cross to withdraw; without, it asks to go on
 * completing the entry. The component keeps no state and reports both presses to its parent.
 */
import trophy from '@assets/ad_image/icon_ranking_grade_white.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { PostPredictionRule, Prediction } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /**
   * An empty list means that nothing has been picked yet; the contents of the predictions aren't
   * shown here.
   */
  predictions: Prediction[];
  /**
   * Without a rule the band keeps its label and leaves the name blank.
   */
  selectedRule?: PostPredictionRule;
  /**
   * Affects the enter button alone; the cross stays as it is.
   */
  busy: boolean;
  onCompetitionPress: () => void;
  onDeletePredictions: () => void;
};

/** Shows what a new post predicts in the contest of the next draw. */
export function CompetitionBtn({ predictions, selectedRule, busy, ...on }: Props) {
  const hasPicks = predictions.length > 0;
  return (
    <View>
      <View style={[styles.band, hasPicks && styles.picked]}>
        <Text style={styles.text} numberOfLines={1}>
          本期参赛：{selectedRule?.name}{' '}
          <Text style={styles.note}>{hasPicks ? '(发布即参赛成功)' : '（继续完善内容发布即参赛成功）'}</Text>
        </Text>
        {hasPicks && (
          <Touchable role="button" aria-label="取消参赛" onPress={on.onDeletePredictions}>
            <CloseIcon size={calculateResponsiveWidth(40)} />
          </Touchable>
        )}
      </View>
      <Button
        title="立即参赛"
        icon={<Image source={trophy} style={styles.icon} contentFit="contain" />}
        style={styles.enter}
        titleStyle={styles.title}
        busy={busy}
        onPress={on.onCompetitionPress}
      />
    </View>
  );
}

/**
 * The picked style comes after the band's in the array, so its space-between replaces the centring
 * and pushes the cross to the far end.
 */
const styles = scaled({
  band: {
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 28,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  picked: { justifyContent: 'space-between' },
  text: { flexShrink: 1, fontSize: 28, lineHeight: 40, color: colors.text },
  note: { fontSize: 24, color: colors.textFaint },
  enter: { alignSelf: 'flex-end', width: 227, height: 64, marginTop: 20, gap: 8 },
  title: { fontSize: 28, lineHeight: 40 },
  icon: { width: 40, height: 40 },
});
