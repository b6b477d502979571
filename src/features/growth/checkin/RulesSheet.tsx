/*
 * Shows the fixed rules of checking in inside a sheet, whose visibility the caller owns and ends
 * through onClose.
 */
import { colors } from '@/lib/colors';
import { Sheet } from '@/ui/dialogs/Sheet';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * The numbers are part of the texts, and each entry starts a new line when joined.
 */
const RULES = [
  '1.进入任务中心，点击"签到"即可完成一次签到。',
  '2.连续签到：首次完成签到的开始累计，签到中断则重新开始计算天数，签到无上限周期，不断签到则按最高天数发放奖励。',
  '3.特殊日期签到有意外惊喜哦。',
];

export const RulesSheet = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <Sheet visible={visible} onClose={onClose} title="领取规则">
    <Text style={styles.rules}>{RULES.join('\n')}</Text>
  </Sheet>
);

const styles = scaled({
  rules: {
    paddingHorizontal: 40,
    paddingTop: 20,
    paddingBottom: 56,
    fontSize: 30,
    lineHeight: 52,
    color: colors.textSoft,
  },
});
