/*
 * Lets the user choose a type of play, a ball where the type needs one, and some options, and
 * publishes them as a prediction. The types are loaded for the lottery and handed to useGuess,
 * which holds the whole selection and derives the current type and its limits. The sheets, the
 * option card and the bar change the selection through its methods. On publishing, the selection
 * is checked, turned into codes by codesOf and sent, and then the screen that opened the form is
 * told through onSubmitPost.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { ChoiceLine } from '@/components/predictions/ChoiceLine';
import { OptionCard } from '@/components/predictions/OptionCard';
import { PublishBar } from '@/components/predictions/PublishBar';
import { colors } from '@/lib/colors';
import { fetchIpData } from '@/services/identity';
import { LotteryStore, publish, signInFirst, TaoLiaoStore } from '@/stores';
import { useSubmit } from '@/ui/forms/useSubmit';
import { useLoad } from '@/ui/lists/useLoad';
import { Loading } from '@/ui/overlays/Loading';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ChoiceSheet } from './ChoiceSheet';
import { codesOf, isAboutABall, POSITIONS } from './guessRules';
import { useGuess } from './useGuess';

/** The form for a prediction under a newspaper issue. */
export default observer(function GuessPublishPredict() {
  const params = useParams<'GuessPublishPredict'>();
  // Without a gameType in the params, the form falls back to the lottery chosen in the store.
  const { issueId = '', gameType = LotteryStore.choseGameType?.gameType, onSubmitPost } = params;
  // One state serves both sheets, so they can't be open at the same time; undefined means that
  // both are hidden.
  const [sheet, setSheet] = useState<'types' | 'positions'>();
  const source = useLoad(() => TaoLiaoStore.requestPredictListWithParam({ bizFlag: 't', gameType }), gameType);
  // Until the types have arrived this is empty, so playType is undefined and useGuess falls back
  // to limits of 1: the counter reads 0/1.
  const types = source.data?.list ?? [];
  const guess = useGuess(types);
  const { playType, position, picks, most, fewest, isChanged } = guess;

  const { submit, sending } = useSubmit({
    check() {
      // Nothing to publish gives an empty object, which carries no toast. This comes before the
      // sign-in, so a guest who has picked nothing isn't asked to sign in.
      if (!playType || !picks.length) return {};
      // With a minCount of 2 and a maxCount of 4, a single pick is refused with the toast. The
      // upper limit is also applied while picking, by toggle; the lower one has to wait until
      // here, since picks are added one at a time.
      const isWithin = picks.length >= fewest && picks.length <= most;
      return signInFirst() ?? (isWithin ? undefined : { toast: `最多选择${most}个, 最少选择${fewest}个` });
    },
    send: () =>
      Loading.during('发布中', async () => {
        const fromIp = await fetchIpData();
        // The assertion on playType holds because check has already turned back a form without a
        // type. For 波色 and position 6 this gives the ball code 7.
        const codes = codesOf(playType!, position, picks);
        return publish('createPredictForGallery', { bizFlag: 't', fromIp, bizId: issueId, ...codes });
      }),
    refused: '发布失败',
    done: () => onSubmitPost?.(),
    closeAfter: 50,
    throttle: 2000,
  });

  return (
    <CommonPageLayout title="参与竞猜" scrollEnabled={false}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.form} showsVerticalScrollIndicator={false}>
        <View style={styles.card}>
          <View style={styles.line}>
            <ChoiceLine label="类型:" value={playType?.predictionTypeName} onPress={() => setSheet('types')} />
            <Text style={styles.label}>
              已选择 <Text style={styles.count}>{`${picks.length}/${most}`}</Text>
            </Text>
          </View>
          {isAboutABall(playType) && (
            <ChoiceLine label="位置:" value={POSITIONS[position]} onPress={() => setSheet('positions')} />
          )}
        </View>
        <OptionCard
          options={playType && (playType.optionList ?? [])}
          picks={picks}
          onPress={guess.toggle}
          onClear={guess.clearPicks}
          source={source}
        />
      </ScrollView>

      <PublishBar
        title="发布竞猜"
        isChanged={isChanged}
        isComplete={picks.length > 0}
        sending={sending}
        onReset={guess.reset}
        onPublish={submit}
      />

      <ChoiceSheet
        visible={sheet === 'types'}
        title="类型"
        names={types.map(({ predictionTypeName = '' }) => predictionTypeName)}
        chosen={guess.place}
        onChoose={place => {
          // Choosing a type also clears the picks, since they belong to the options of the former
          // type, but keeps the position.
          guess.chooseType(place);
          setSheet(undefined);
        }}
        onClose={() => setSheet(undefined)}
      />
      <ChoiceSheet
        visible={sheet === 'positions'}
        title="位置"
        names={POSITIONS}
        chosen={position}
        onChoose={chosen => {
          // Unlike a change of type, this keeps the picks: the options come from the type, not
          // from the ball.
          guess.choosePosition(chosen);
          setSheet(undefined);
        }}
        onClose={() => setSheet(undefined)}
      />
    </CommonPageLayout>
  );
});

const styles = scaled({
  scroll: { flex: 1 },
  form: { padding: 20, gap: 20 },
  card: { padding: 24, gap: 16, borderRadius: 20, backgroundColor: colors.white },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  label: { fontSize: 30, lineHeight: 42, color: colors.text },
  count: { fontWeight: '600', color: colors.primary },
});
