/*
 * Shows two tabs for one newspaper issue, graphic solutions and predictions, with buttons to
 * publish either. The route params name the issue; the lottery found for them gives the latest
 * draw, and that draw decides whether the buttons appear. Each button opens a form and hands it a
 * callback that selects the matching tab, so the user comes back to the list the new entry belongs
 * to. Just the list of the chosen tab is mounted.
 */
import editIcon from '@assets/images/edit.png';
import guessIcon from '@assets/images/guess.png';
import nothing from '@assets/mine/starEmpty.png';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { nextIssueOf } from '@/components/lotteries/nextDraw';
import { useLatestDraw } from '@/components/lotteries/useLatestDraw';
import { colors } from '@/lib/colors';
import { isEmptyStr, isSameIssue } from '@/lib/texts';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { Empty } from '@/ui/lists/Empty';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';
import { Text } from '@/ui/Text';

import { GROUP_LIST } from './groupLists';
import { PredictionGroup } from './PredictionGroup';
import { SolutionGroup } from './SolutionGroup';

/**
 * With "as const" the keys stay literal types, from which the type of the tab state is derived; a
 * new tab here also needs its own list below.
 */
const TABS = [
  { key: 'diagram', title: '图解小组' },
  { key: 'guess', title: '竞猜小组' },
] as const;

/**
 * The graphic solutions of a newspaper issue, and the predictions for it. New ones can only be added to the latest
 * issue.
 */
export default observer(function TaoliaoArticleComment() {
  const navigation = useNavigation();
  // The whole params object is kept because it is spread into the params of PublishDiagram, which
  // needs the name and number of the issue as well as its id.
  const issue = useParams<'TaoliaoArticleComment'>();
  const { issueId = '', newspaperName, gameType } = issue;
  const [tab, setTab] = useState<(typeof TABS)[number]['key']>('diagram');
  // The newspaper may be another lottery's than the chosen one.
  const lottery = LotteryStore.findGameByType('gameType', gameType) ?? LotteryStore.choseGameType;
  // If neither lookup finds a lottery, the code 'a6' is used, so the hook gets a code in any case.
  const { draw, isOutdated } = useLatestDraw(lottery?.gameTypeCode ?? 'a6');
  // Three things must hold: a draw is known, it isn't outdated, and the issue matches the one
  // after it. If the latest draw is 356, issue 357 gets the buttons and 356 doesn't. While no draw
  // is there yet, the buttons stay hidden.
  const isLatest = !!draw && !isOutdated && isSameIssue(issue.issue, nextIssueOf(draw));

  // An empty issueId shows the empty notice and mounts neither list, so no request goes out
  // without an issue. The publish buttons are withheld for the same reason.
  return (
    <CommonPageLayout
      title={isEmptyStr(newspaperName) ? '无标题' : newspaperName}
      titleSize={34}
      scrollEnabled={false}
      rightComponent={
        isLatest &&
        !isEmptyStr(issueId) && (
          <View style={styles.buttons}>
            <PublishButton
              title="参与竞猜"
              icon={guessIcon}
              onPress={() =>
                navigation.navigate('GuessPublishPredict', { issueId, gameType, onSubmitPost: () => setTab('guess') })
              }
            />
            <PublishButton
              title="发布图解"
              icon={editIcon}
              onPress={() => navigation.navigate('PublishDiagram', { ...issue, onSubmitPost: () => setTab('diagram') })}
            />
          </View>
        )
      }
    >
      <Tabs tabs={TABS} chosen={tab} onPress={setTab} />
      {isEmptyStr(issueId) && <Empty icon={nothing} tips={GROUP_LIST.emptyText} />}
      {!isEmptyStr(issueId) && tab === 'diagram' && <SolutionGroup issueId={issueId} />}
      {!isEmptyStr(issueId) && tab === 'guess' && <PredictionGroup issueId={issueId} />}
    </CommonPageLayout>
  );
});

const PublishButton = ({ title, icon, onPress }: { title: string; icon: number; onPress: () => void }) => (
  <Touchable exact style={styles.button} role="button" aria-label={title} throttle={1000} onPress={onPress}>
    <Image source={icon} style={styles.icon} contentFit="contain" />
    <Text style={styles.caption}>{title}</Text>
  </Touchable>
);

const styles = scaled({
  buttons: { flexDirection: 'row' },
  button: { width: 100, height: 76, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 40, height: 40 },
  caption: { fontSize: 20, lineHeight: 28, color: colors.textSoft },
});
