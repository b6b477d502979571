/*
 * The form for entering a campaign: it loads the play types of the chosen lottery, finds the
 * campaign's own among them and offers its options as tiles. The picks live in local state,
 * bounded by that play type's limits. Submitting checks sign-in first and the picks second, then
 * fetches the IP data and publishes the entry.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { toggled } from '@/lib/toggled';
import { fetchIpData } from '@/services/identity';
import { LotteryStore, publish, signInFirst, TaoLiaoStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { Loading } from '@/ui/overlays/Loading';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { OptionTile } from './OptionTile';

/** Enters a campaign for its current issue, with some of the values that can be predicted. */
export default function SpecialCodeElection() {
  // Opened without a record, the page still renders: the codes fall back to '' and no request is
  // made.
  const { dataScurce: campaign = {} } = useParams<'SpecialCodeElection'>();
  const { campaignId = '', playTypeCode = '', predictionTypeName = '', gameTypeLongName, currentIssue } = campaign;
  const [picks, setPicks] = useState<string[]>([]);
  // Without a playTypeCode there is nothing to look for, so no loader is given. The placeholder
  // further down tests the code too, or it could appear to load forever.
  const playTypes = useLoad(
    playTypeCode
      ? () => TaoLiaoStore.requestPredictListWithParam({ bizFlag: 'p', gameType: LotteryStore.choseGameType?.gameType })
      : undefined,
  );
  // The reply covers the lottery's play types, not just this campaign's. If a code occurs twice,
  // the last one counts.
  const playType = playTypes.data?.list?.findLast(type => type.playTypeCode === playTypeCode);
  const options = playType?.optionList ?? [];
  // With || a limit of 0 becomes 1 just like a missing one, so at least one pick is needed and one
  // is allowed even before the play type is known.
  const most = playType?.maxCount || 1;
  const least = playType?.minCount || 1;

  // Works on the picks as they are when the update runs, so quick taps build on each other instead
  // of on an old render.
  const toggle = (option: string) => setPicks(before => toggled(before, option, most));

  // Returns the toast that stops the submission, or undefined to let it go on. No picks at all get
  // their own message before the range is tested; with limits of 1 and 3, four picks are refused
  // and two pass.
  const check = () => {
    if (!picks.length) return { toast: '请选择发布内容' };
    if (picks.length < least || picks.length > most) return { toast: `最多选择${most}个,最少选择${least}个` };
    return undefined;
  };
  const { submit, sending } = useSubmit({
    // Whatever signInFirst returns goes first; the picks are looked at only when it returns null
    // or undefined.
    check: () => signInFirst() ?? check(),
    async send() {
      // Awaited before publishing because the result is a field of the request. The loading
      // overlay covers this step alone; the publishing after it shows through the busy button.
      const fromIp = await Loading.during('发布中', fetchIpData);
      return publish('createPredictRequest', { bizFlag: 'p', bizId: campaignId, fromIp, playTypeCode, predict: picks });
    },
    refused: '发布失败',
    closeAfter: 50,
  });

  return (
    <CommonPageLayout title={`${predictionTypeName}竞选`} scrollEnabled={false}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <View style={styles.head}>
          <Text style={styles.heading}>
            {gameTypeLongName}-{currentIssue}期
          </Text>
          <Text style={styles.count}>
            已选择{' '}
            <Text style={styles.number}>
              {picks.length}/{most}
            </Text>
          </Text>
        </View>
        <View style={styles.card}>
          {options.map(option => (
            <OptionTile key={option} option={option} isPicked={picks.includes(option)} onPress={() => toggle(option)} />
          ))}
          {!options.length && (
            <NoContent
              loading={!!playTypeCode && playTypes.loading}
              failed={playTypes.failed}
              failure={playTypes.failure}
              onRetry={playTypes.reload}
            />
          )}
        </View>
      </ScrollView>
      <BottomBar style={styles.foot}>
        <Button look="quiet" title="重置" style={styles.button} onPress={() => setPicks([])} />
        <Button title="提交" style={styles.button} busy={sending} onPress={submit} />
      </BottomBar>
    </CommonPageLayout>
  );
}

/**
 * The card's minHeight of 122 is one tile of 82 plus the padding of 20 above and below, so it
 * keeps the height of one row while the options are missing.
 */
const styles = scaled({
  content: { padding: 20, gap: 20 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { fontSize: 32, lineHeight: 44, fontWeight: '700', color: colors.text },
  count: { fontSize: 28, lineHeight: 40, color: colors.textFaint },
  number: { color: colors.primary },
  card: {
    minHeight: 122,
    flexDirection: 'row',
    flexWrap: 'wrap',
    // Seven in a row, with some space left, since Android rounds the widths.
    gap: 15,
    padding: 20,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  foot: { height: 120, flexDirection: 'row', alignItems: 'center', gap: 20, paddingHorizontal: 20 },
  button: { flex: 1, height: 80 },
});
