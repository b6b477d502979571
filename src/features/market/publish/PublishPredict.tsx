/*
 * A form that offers a prediction for sale. The play types are loaded from `TaoLiaoStore`, and
 * `useOffer` keeps what has been entered and derives the current type, kind and limits from them.
 * The cards and sheets show that offer and change it through its setters. Publishing goes through
 * `useSubmit`, which is given `check` to hold back an unfit offer, `send` to make the request and
 * `done` for what follows a success.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ChoiceLine } from '@/components/predictions/ChoiceLine';
import { OptionCard } from '@/components/predictions/OptionCard';
import { PlayTypeSheet } from '@/components/predictions/PlayTypeSheet';
import { PublishBar } from '@/components/predictions/PublishBar';
import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { fetchIpData } from '@/services/identity';
import { LotteryStore, publish, signInFirst, TaoLiaoStore } from '@/stores';
import { FieldInput, type FieldInputProps } from '@/ui/forms/FieldInput';
import { useSubmit } from '@/ui/forms/useSubmit';
import { useLoad } from '@/ui/lists/useLoad';
import { Loading } from '@/ui/overlays/Loading';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { useOffer } from './useOffer';

/**
 * Serves both the field's `maxLength` and the counter, so the two can't disagree: a title of 5
 * characters shows 5/18.
 */
const LONGEST_TITLE = 18;
/**
 * Takes a whole or decimal number with an optional minus and spaces around it. ' 12.5 ' and '-3'
 * match, '1e3', '.5' and '5.' don't. `Number` alone would accept '1e3' and turn blanks into 0.
 */
const DECIMAL = /^\s*-?\d+(\.\d+)?\s*$/;

/** Puts a prediction for the next draw up for sale. */
export default function PublishPredict() {
  const { onSubmitPost } = useParams<'PublishPredict'>();
  // One value for both sheets, so at most one is open; undefined means neither.
  const [sheet, setSheet] = useState<'types' | 'kinds'>();
  const playTypes = useLoad(() => TaoLiaoStore.requestPredictList('r'));
  // While there is no data this is empty, so the offer has no type or kind and falls back to a
  // limit of 1 pick and a price range of 0 to 0.
  const types = playTypes.data?.list ?? [];
  const offer = useOffer(types);
  const { playType, kinds, kind, picks, limit, lowest, highest, title, price, isChanged, isComplete } = offer;

  // Gives undefined when the offer may be sent, and otherwise an object, with a `toast` if there
  // is something to tell. The order matters: an incomplete offer stops silently, then a guest is
  // dealt with, and only then is the price judged. The limits themselves are allowed: with 10 and
  // 100, '9.5' is too low but '10' and '100' pass.
  const check = () => {
    // NaN stands for text that isn't a number. It compares as false with both limits, so without
    // its own test ahead of them it would pass.
    const points = DECIMAL.test(price) ? Number(price) : NaN;
    if (!isComplete) return {};
    const guest = signInFirst();
    if (guest) return guest;
    if (Number.isNaN(points)) return { toast: '请输入有效的积分数值' };
    if (points < lowest) return { toast: `积分不能低于${lowest}` };
    if (points > highest) return { toast: `积分不能高于${highest}` };
    if (!LotteryStore.choseGameType) {
      console.error('提交失败');
      return {};
    }
    return undefined;
  };
  const { submit, sending } = useSubmit({
    check,
    // The IP data is awaited first because the request carries it.
    async send() {
      // After this layer has closed, the button shows that the prediction is being sent.
      const fromIp = await Loading.during('发布中', fetchIpData);
      // `kind` is the play type itself when that has no kinds, so its code fits both cases. The
      // price goes out as the typed text, not as the number that `check` made of it.
      return publish('createPreferredChoicePredict', {
        bizFlag: 'r',
        fromIp,
        gameType: LotteryStore.choseGameType?.gameType,
        playTypeCode: kind?.playTypeCode ?? '',
        predictTitle: title,
        predictScore: price,
        predict: picks,
      });
    },
    refused: '发布失败',
    // The callback comes with the route's parameters and is optional, so the screen also works
    // when opened without one.
    done() {
      onSubmitPost?.();
      VelToast.toast('发布成功');
    },
    closeAfter: 375,
    throttle: 2000,
  });

  return (
    <CommonPageLayout title="发布心水" scrollEnabled={false}>
      <KeyboardScroll hasBar contentContainerStyle={styles.form}>
        <View style={styles.card}>
          <View style={styles.line}>
            <ChoiceLine label="玩法:" value={playType?.predictionTypeName} onPress={() => setSheet('types')} />
            <Text style={styles.label}>
              已选择 <Text style={styles.value}>{`${picks.length}/${limit}`}</Text>
            </Text>
          </View>
          {kinds.length > 0 && (
            <ChoiceLine label="类型:" value={kind?.predictionTypeName} onPress={() => setSheet('kinds')} />
          )}
        </View>

        <FieldCard
          label="标题"
          hint={`${title.length}/${LONGEST_TITLE}`}
          value={title}
          onChangeText={offer.setTitle}
          placeholder="请输入标题"
          maxLength={LONGEST_TITLE}
        />
        <FieldCard
          label="查看积分"
          hint={`最小单位${lowest}(免费)，最大单位${highest}`}
          value={price}
          onChangeText={offer.setPrice}
          placeholder={`请输入查看积分 (${lowest}-${highest})`}
          inputMode="numeric"
          maxLength={300}
        />

        <OptionCard
          options={playType && (playType.optionList ?? [])}
          picks={picks}
          onPress={offer.toggle}
          onClear={offer.clearPicks}
          source={playTypes}
        />
      </KeyboardScroll>

      <PublishBar
        title="发布心水"
        isChanged={isChanged}
        isComplete={isComplete}
        sending={sending}
        onReset={offer.reset}
        onPublish={submit}
      />

      <PlayTypeSheet
        visible={sheet === 'types'}
        title="玩法"
        playTypes={types}
        isChosen={(_, place) => place === offer.place}
        struckBy="name"
        onChoose={(_, place) => {
          // This also sets the kind back to the first and drops the picks, since both belong to
          // the type chosen before.
          offer.choosePlayType(place);
          setSheet(undefined);
        }}
        onClose={() => setSheet(undefined)}
      />
      <PlayTypeSheet
        visible={sheet === 'kinds'}
        title="类型"
        playTypes={kinds}
        isChosen={(_, place) => place === offer.kindPlace}
        struckBy="word"
        onChoose={(_, place) => {
          // The type stays, but the picks go, since another kind can have other limits.
          offer.chooseKind(place);
          setSheet(undefined);
        }}
        onClose={() => setSheet(undefined)}
      />
    </CommonPageLayout>
  );
}

/**
 * A field under its label and hint. The remaining props go on to `FieldInput`, and since they are
 * spread after `aria-label`, a caller's own one would replace the label.
 */
const FieldCard = ({ label, hint, ...input }: FieldInputProps & { hint: string }) => (
  <View style={styles.card}>
    <View style={styles.line}>
      <Text style={styles.label}>{label}:</Text>
      <Text style={styles.hint}>{hint}</Text>
    </View>
    <View style={styles.field}>
      <FieldInput aria-label={label} {...input} />
    </View>
  </View>
);

/**
 * `hint` may shrink, so a long one, such as the range of prices, wraps beside its label instead of
 * running out of the card.
 */
const styles = scaled({
  form: { padding: 20, gap: 20 },
  card: { padding: 24, gap: 16, borderRadius: 20, backgroundColor: colors.white },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  label: { fontSize: 30, lineHeight: 42, color: colors.text },
  value: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.primary },
  hint: { flexShrink: 1, fontSize: 24, lineHeight: 34, color: colors.textFaint },
  field: { flexDirection: 'row', paddingHorizontal: 20, borderRadius: 12, backgroundColor: colors.field },
});
