/*
 * Lists the draws of the room's lottery in a sheet. The lottery is found through the game type of
 * the room's record, and its code drives useDrawYear, which supplies the rows and the means to
 * show more or try again. The balls of a row are put in the order kept in LotteryStore, which is
 * set to the default whenever the list opens or its lottery changes.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { FlatList, View } from 'react-native';

import { checkBallSort } from '@/components/lotteries/balls';
import { DrawRow } from '@/components/lotteries/DrawRow';
import { useDrawYear } from '@/components/lotteries/useDrawYear';
import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { DrawRecord, LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';
import { readTime } from '@/lib/times';
import { LotteryStore } from '@/stores';
import { Sheet } from '@/ui/dialogs/Sheet';
import { ListEnd } from '@/ui/lists/ListEnd';
import { NoContent } from '@/ui/lists/NoContent';
import { useFullList } from '@/ui/lists/useFullList';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { type SheetProps, useVoice } from '../room/voiceContext';

/** The newest draws of the room's lottery. They show a few at a time. */
export const VChatRoomLotteryHistoryView = observer(function VChatRoomLotteryHistoryView(props: SheetProps) {
  const { roomInfo } = useVoice().room;
  // Draws needs a code for its hooks, and hooks can't be skipped within a component. It is
  // therefore a component of its own, mounted only once the lottery is found.
  const lottery = LotteryStore.findGameByType('gameType', roomInfo?.gameType);
  return (
    <Sheet {...props} title="历史开奖" style={styles.sheet}>
      {lottery && <Draws code={lottery.gameTypeCode} />}
    </Sheet>
  );
});

const Draws = observer(function Draws({ code }: { code: LotteryTypeCode }) {
  const { rows, isComplete, failed, retry, showMore } = useDrawYear(code);
  // The order lives in a shared store, so one chosen elsewhere would otherwise carry over into
  // this sheet.
  useEffect(() => LotteryStore.setHistoryColorBallSortType('默认'), [code]);
  // Rows are added when the end is reached, and useFullList gets the same showMore. With no rows,
  // NoContent tells loading, failure and an empty result apart, and the nothing style lets it fill
  // the height. The footer waits for the first row, so the two never show together.
  return (
    <FlatList
      data={rows}
      keyExtractor={draw => String(draw.issue)}
      renderItem={({ item }) => <LotteryItem draw={item} code={code} order={LotteryStore.historyColorBallSortType} />}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={!rows.length && styles.nothing}
      onEndReached={showMore}
      {...useFullList(showMore)}
      ListEmptyComponent={
        <NoContent
          loading={!isComplete && !failed}
          failed={failed}
          onRetry={retry}
          emptyText={CommonString.LoadMoreListNoMore}
        />
      }
      ListFooterComponent={rows.length ? <ListEnd more={!isComplete} /> : null}
    />
  );
});

type ItemProps = { draw: DrawRecord; code: LotteryTypeCode; order: string };

function LotteryItem({ draw, code, order }: ItemProps) {
  // Without a usable time the title leaves out the year and starts with the issue. The year is the
  // one in the device's time zone.
  const openTime = readTime(draw.openTime);
  return (
    <View style={styles.card} testID="draw">
      <Text style={styles.title}>
        {openTime ? `${new Date(openTime).getFullYear()}年 ` : ''}第{getShortIssue(draw.issue, code)}期
      </Text>
      <DrawRow balls={checkBallSort(draw.openCode, order)} />
    </View>
  );
}

const styles = scaled({
  sheet: { height: 1080 },
  nothing: { flexGrow: 1 },
  card: {
    marginHorizontal: 20,
    marginVertical: 8,
    padding: 16,
    gap: 10,
    borderWidth: pt(1),
    borderRadius: 20,
    borderColor: colors.line,
  },
  title: { textAlign: 'center', fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.accent },
});
