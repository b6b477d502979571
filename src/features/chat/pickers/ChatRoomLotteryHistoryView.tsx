/*
 * Lets the user pick one past draw of a lottery and hands it to the chat room, with its balls in
 * the order that is set on this screen. The lottery type and the ball order live in
 * `LotteryStore`, the year in `draws`, and the chosen draw in local state. A change of lottery or
 * year drops the chosen draw. Another year is loaded first and shown only if that succeeds.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { checkBallSort } from '@/components/lotteries/balls';
import { DrawRecords } from '@/components/lotteries/DrawRecords';
import { FlatNumberSortSheet } from '@/components/lotteries/FlatNumberSortSheet';
import { GameTypeBar } from '@/components/lotteries/GameTypeBar';
import { useDrawYear } from '@/components/lotteries/useDrawYear';
import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import type { DrawRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { ResetAndConfirm } from '@/ui/buttons/ResetAndConfirm';
import { BottomPicker } from '@/ui/dialogs/BottomPicker';
import { VelToast } from '@/ui/overlays/Toast';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useGoBack } from '@/ui/screens/useGoBack';
import { scaled } from '@/ui/sizing';

/** Picks the draw that somebody shares in their text room. */
export default observer(function ChatRoomLotteryHistoryView() {
  const goBack = useGoBack();
  // `a6` stands in until a lottery has been chosen.
  const code = LotteryStore.choseLotteryType ?? 'a6';
  const draws = useDrawYear(code);
  // Draws are compared by `issue`, not by object: a second press on the same issue takes the
  // choice back.
  const [chosen, setChosen] = useState<DrawRecord | null>(null);
  const [showElements, setShowElements] = useState(false);
  const [isPickingYear, setPickingYear] = useState(false);

  // Runs on opening too, so an order left in the store from before doesn't carry over. Without the
  // reset, `submit` could send a draw that belongs to another lottery or year than the one on
  // show.
  useEffect(() => {
    setChosen(null);
    LotteryStore.setHistoryColorBallSortType('默认');
  }, [code, draws.year]);

  const submit = () => {
    const order = LotteryStore.historyColorBallSortType;
    // Sends a copy with the sorted `openCode`; the draw in the list keeps its own. The order is
    // read at the moment of confirming, so the last setting counts.
    if (chosen) emitEvent('chatRoomUpdateLottery', { ...chosen, openCode: checkBallSort(chosen.openCode, order) });
    goBack();
  };
  const pickYear = async (text: string) => {
    // The picker closes before the request, whatever comes of it.
    setPickingYear(false);
    // The picker hands back its label: "2026年" becomes "2026", the form that `draws.year` has.
    const year = text.replace('年', '');
    if (year === draws.year) return;
    // The old year stays until the other one has loaded.
    const outcome = await LotteryStore.requestLotteryHistory(code, year);
    // On failure the year isn't touched, so the draws on show still fit the label in the title
    // bar.
    if (outcome.ok) draws.pickYear(year);
    else VelToast.toast('请求失败');
  };
  // Stays empty as long as there is no year, and the button in the title bar is left out then.
  const year = draws.year && `${draws.year}年`;

  return (
    <CommonPageLayout
      title="历史开奖"
      scrollEnabled={false}
      rightComponent={
        year && <Button look="plain" title={year} titleStyle={styles.year} onPress={() => setPickingYear(true)} />
      }
    >
      <View style={styles.lotteries}>
        <GameTypeBar look="buttons" />
      </View>
      <DrawRecords
        code={code}
        draws={draws}
        showElements={showElements}
        onToggleElements={() => setShowElements(!showElements)}
        chosenIssue={chosen?.issue ?? null}
        onPress={draw => setChosen(before => (before?.issue === draw.issue ? null : draw))}
      />
      <BottomBar>
        <ResetAndConfirm onReset={() => setChosen(null)} onConfirm={submit} isReady={!!chosen} throttle={2000} />
      </BottomBar>
      <BottomPicker
        visible={isPickingYear}
        title="選擇年份"
        data={offeredYears().map(each => `${each}年`)}
        selectedValue={year}
        onCancel={() => setPickingYear(false)}
        onConfirm={text => void pickYear(text)}
      />
      <FlatNumberSortSheet />
      <RoomEndDialog />
    </CommonPageLayout>
  );
});

/**
 * This year and the one before, newest first: in 2026 that gives 2026 and 2025. Read anew at each
 * render, so it follows the turn of the year.
 */
function offeredYears() {
  const now = new Date().getFullYear();
  return [now, now - 1];
}

const styles = scaled({
  year: { fontSize: 28 },
  lotteries: { paddingVertical: 20, backgroundColor: colors.white },
});
