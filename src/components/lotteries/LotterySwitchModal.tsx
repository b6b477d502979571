/*
 * Lets the user mark a lottery in a dialog and makes it the app's choice only on confirmation. A
 * tap on a row changes the local mark, and the confirm button writes it to `LotteryStore`, tells
 * the parent and closes. Closing in another way leaves the store as it was. Each row also shows
 * when its lottery is drawn next, looked up by code in what `useNextDraws` returns.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { colors } from '@/lib/colors';
import type { CurrentDrawInfo, GameTypeRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Dialog } from '@/ui/dialogs/Dialog';
import { useChoice } from '@/ui/hooks/useChoice';
import { pt, scaled, SCREEN_HEIGHT } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { useNextDraws } from './useNextDraws';

type Props = {
  visible: boolean;
  /**
   * Called after confirming too, so the parent needs to hide the dialog only here.
   */
  onClose: () => void;
  /** Called once the whole app has changed to the lottery. */
  onConfirm?: (record: GameTypeRecord) => void;
};

/** A dialog in which the user chooses the lottery of the whole app. */
export const LotterySwitchModal = observer(function LotterySwitchModal({ visible, onClose, onConfirm }: Props) {
  const { lotteryCreateData: lotteries, choseGameType } = LotteryStore;
  const draws = useNextDraws(lotteries, visible);
  // The hook gets the app's current lottery while the dialog is visible and null while it is
  // hidden.
  const [marked, setMarked] = useChoice<GameTypeRecord | null>(visible ? choseGameType : null, null);

  // The store changes first, so that `onConfirm` already sees the new lottery. With nothing
  // marked, the button just closes the dialog.
  const confirm = () => {
    if (marked) {
      LotteryStore.choose(marked);
      onConfirm?.(marked);
    }
    onClose();
  };

  return (
    <Dialog visible={visible} onClose={onClose} closesBeside label="选择彩种" style={styles.column}>
      <ScrollView style={styles.list} showsVerticalScrollIndicator={false} contentContainerStyle={styles.rows}>
        {lotteries?.map(record => {
          // Compared by code, as the marked record may be another object than the one in the list.
          const isMarked = record.gameTypeCode === marked?.gameTypeCode;
          // A style or false, not a colour. It stands last in each list so that its white wins
          // over the text's own colour.
          const color = isMarked && styles.markedText;
          return (
            <Touchable
              key={record.gameTypeCode}
              style={[styles.row, isMarked && styles.markedRow]}
              role="radio"
              aria-checked={isMarked}
              onPress={() => setMarked(record)}
            >
              <Text style={[styles.name, color]}>{record.gameTypeShortName}</Text>
              <Text style={[styles.label, color]}>下期开奖时间</Text>
              <Text style={[styles.time, color]}>{formatDrawTime(draws[record.gameTypeCode])}</Text>
            </Touchable>
          );
        })}
      </ScrollView>
      <Button title="确认" style={styles.confirm} onPress={confirm} />
    </Dialog>
  );
});

/** "2025年7月5日 21点5分" for a draw at 2025-07-05 21:05. */
export function formatDrawTime(info?: CurrentDrawInfo) {
  // Covers both a lottery whose draw hasn't arrived and one with an empty time.
  if (!info?.nextOpenTime) return '加載中...';
  const [date = '', time = ''] = info.nextOpenTime.split(' ');
  // `Number` drops leading zeros: "07" becomes 7. Text that is no number becomes NaN and is caught
  // below.
  const [year, month, day] = date.split('-').map(Number);
  const [hour, minute] = time.split(':').map(Number);
  // Zero is wrong for a year, month or day but right for midnight, so hour and minute are tested
  // for NaN instead. A date without a time leaves the minute undefined and gives "待更新".
  if (!year || !month || !day || Number.isNaN(hour) || minute === undefined || Number.isNaN(minute)) return '待更新';
  return `${year}年${month}月${day}日 ${hour}点${minute}分`;
}

/**
 * The list may shrink but not grow: a long one scrolls within 70% of the screen height and the
 * button stays in view, while a short one takes only its own height.
 */
const styles = scaled({
  // Only the rows have a background.
  column: { width: '80%', maxHeight: pt(SCREEN_HEIGHT * 0.7), alignItems: 'center', backgroundColor: 'transparent' },
  list: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  rows: { gap: 12 },
  row: { paddingVertical: 12, alignItems: 'center', borderRadius: 16, backgroundColor: colors.page },
  markedRow: { backgroundColor: '#07C160' },
  name: { fontSize: 36, lineHeight: 48, fontWeight: '600', color: colors.text },
  label: { fontSize: 28, lineHeight: 38, color: colors.textSoft },
  time: { fontSize: 28, lineHeight: 38, color: colors.text },
  markedText: { color: colors.white },
  confirm: { width: 550, height: 80, marginTop: 28, backgroundColor: '#07C160' },
});
