/*
 * Draws the boards of the experts with their counts and, below them, the ways to become one. Both
 * rows are built from tables whose last entry names a handler prop, so a press goes from the table
 * through `presses` to the parent. The info decides what is seen: without it the counts are '--'
 * and a blank block stands below, a user who is no expert gets the applications, and an expert
 * gets the boards alone.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { PlatformSwitchInfo } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { type IconName, imageIcons } from '@/ui/icons/imageIcons';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * The tables are typed with these names, so a misspelt handler doesn't compile.
 */
type Press = 'onSixLotteryPress' | 'onExpertWinningPress' | 'onChampionPress' | 'onExpertPress';
/**
 * Kept apart from `Press`, so a board can't be given the handler of an application or the reverse.
 */
type ApplicationPress = 'onApplyExpertPress' | 'onElectionExpertPress';

/**
 * Each name in the two unions becomes an optional prop, so a handler added there needs no further
 * declaration here.
 */
type Props = { platformSwitchInfo?: PlatformSwitchInfo } & { [P in Press | ApplicationPress]?: () => void };

/**
 * The order is that on the screen, and the title is also the React key, so it has to be unique. A
 * count that is 0, empty or missing shows as '0', which keeps it apart from the '--' of info that
 * hasn't come.
 */
const BOARDS: [title: string, icon: IconName, count: keyof PlatformSwitchInfo, press: Press][] = [
  ['六合王', 'taoliao_six_lottery', 'sixKingCount', 'onSixLotteryPress'],
  ['连胜榜', 'taoliao_expert_winning', 'winnStreakRankingCount', 'onExpertWinningPress'],
  ['历史冠军', 'taoliao_champion', 'pastChampionsCount', 'onChampionPress'],
  ['专家统计', 'taoliao_expert_num', 'expertStatisticsCount', 'onExpertPress'],
];

/**
 * `title` is the heading and the React key, while `button` is the text in the frame below it.
 */
const APPLICATIONS: [title: string, button: string, icon: IconName, press: ApplicationPress][] = [
  ['申请专家', '申请专家', 'btn_expert_left', 'onApplyExpertPress'],
  ['竞选专家', '点击进入', 'btn_expert_right', 'onElectionExpertPress'],
];

/**
 * The `talent` of an expert. It is compared strictly, so the string '2' wouldn't count.
 */
const EXPERT = 2;
/**
 * False also when there is no info. A caller that must tell "no expert" from "not known yet" has
 * to test the info as well, as the component below and `write` in the market view do.
 */
export const isExpert = (info?: PlatformSwitchInfo) => info?.talent === EXPERT;

/** Buttons to the boards of the experts, and one to become an expert. */
export const TaoLiaoExpertEntrances = ({ platformSwitchInfo, ...presses }: Props) => (
  <View style={styles.entrances}>
    <View style={styles.row}>
      {BOARDS.map(([title, icon, count, press]) => (
        <Touchable key={title} exact style={styles.board} role="button" throttle={1000} onPress={presses[press]}>
          <Image source={imageIcons(icon)} style={styles.picture} contentFit="contain" />
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.label}>当前心水数量</Text>
          <Text style={styles.count}>{platformSwitchInfo ? platformSwitchInfo[count] || '0' : '--'}</Text>
        </Touchable>
      ))}
    </View>
    {!platformSwitchInfo && <View style={styles.awaited} />}
    {platformSwitchInfo && !isExpert(platformSwitchInfo) && (
      <View style={styles.row}>
        {APPLICATIONS.map(([title, button, icon, press]) => (
          <Touchable
            key={title}
            exact
            style={styles.application}
            role="button"
            throttle={1000}
            onPress={presses[press]}
          >
            <Image source={imageIcons(icon)} style={styles.badge} contentFit="contain" />
            <View style={styles.words}>
              <Text style={styles.invitation}>{title}</Text>
              <View style={styles.frame}>
                <Text style={styles.button}>{button}</Text>
              </View>
            </View>
          </Touchable>
        ))}
      </View>
    )}
  </View>
);

/**
 * Shared with the blank block, so that what follows doesn't jump when the applications take its
 * place. Their content comes to the same height: 40 for the heading, a gap of 10, the frame of 50
 * and twice 20 of padding make 140. For them it is a minimum, so larger text can still stretch
 * them.
 */
const APPLICATION_HEIGHT = 140;

/**
 * `board` and `application` have `flex: 1`, so the cards of a row share its width equally.
 */
const styles = scaled({
  entrances: { gap: 20, paddingHorizontal: 20 },
  row: { flexDirection: 'row', gap: 16 },
  board: { flex: 1, alignItems: 'center', paddingVertical: 20, borderRadius: 16, backgroundColor: colors.white },
  picture: { width: 96, height: 96 },
  title: { marginTop: 12, fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.text },
  label: { marginTop: 4, fontSize: 20, lineHeight: 28, color: colors.textFaint },
  count: { fontSize: 32, lineHeight: 44, fontWeight: 'bold', color: colors.danger },
  application: {
    flex: 1,
    minHeight: APPLICATION_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingVertical: 20,
    borderRadius: 16,
    backgroundColor: colors.primary,
  },
  // Until it is known whether the user is an expert, this keeps the place of the applications, since most users are
  // none.
  awaited: { height: APPLICATION_HEIGHT, borderRadius: 16, backgroundColor: colors.white },
  badge: { width: 80, height: 80 },
  words: { alignItems: 'center', gap: 10 },
  invitation: { fontSize: 30, lineHeight: 40, fontWeight: '600', color: colors.white },
  frame: {
    width: 150,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 25,
    borderColor: colors.white,
  },
  button: { fontSize: 24, lineHeight: 32, color: colors.white },
});
