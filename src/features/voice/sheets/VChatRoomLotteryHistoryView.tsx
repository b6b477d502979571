import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';

import { checkBallSort } from '@/components/lotteries/balls';
import { DrawRow } from '@/components/lotteries/DrawRow';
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

import type { SheetProps } from '../room/RoomSheets';

const STEP = 10;

/** This year's draws of the chosen lottery, which the room has asked for. They show a few at a time. */
export const VChatRoomLotteryHistoryView = observer(function VChatRoomLotteryHistoryView(props: SheetProps) {
  const { choseLotteryType: code, historyColorBallSortType: order } = LotteryStore;
  const history = LotteryStore.historyOf(code);
  const [shown, setShown] = useState({ history, count: STEP });
  if (shown.history !== history) setShown({ history, count: STEP });
  useEffect(() => {
    if (history?.length) LotteryStore.setHistoryColorBallSortType('默认');
  }, [history]);

  const total = history?.length ?? 0;
  const showMore = () => {
    if (shown.count < total) setShown({ history, count: shown.count + STEP });
  };
  const retry = () => {
    if (code) void LotteryStore.requestLotteryHistory(code, new Date().getFullYear());
  };
  return (
    <Sheet {...props} title="历史开奖" style={styles.sheet}>
      <FlatList
        data={history?.slice(0, shown.count)}
        keyExtractor={draw => String(draw.issue)}
        renderItem={({ item }) => <LotteryItem draw={item} code={code} order={order} />}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={!total && styles.nothing}
        onEndReached={showMore}
        {...useFullList(showMore)}
        ListEmptyComponent={
          <NoContent
            loading={!!code && LotteryStore.isLoadingHistory(code)}
            failed={!!code && LotteryStore.hasMissedHistory(code)}
            onRetry={retry}
            emptyText={CommonString.LoadMoreListNoMore}
          />
        }
        ListFooterComponent={total ? <ListEnd more={shown.count < total} /> : null}
      />
    </Sheet>
  );
});

type ItemProps = { draw: DrawRecord; code: LotteryTypeCode | null; order: string };

function LotteryItem({ draw, code, order }: ItemProps) {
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
