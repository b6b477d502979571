/*
 * Lays out the task centre: a banner, a card with the days and the check-in button, and a card
 * with the tasks. Data and actions come from useCheckin; the view itself only keeps whether the
 * rules are open. The days start as placeholders, whereas the tasks start empty, so loading and
 * failure show in the place of the tasks.
 */
import banner from '@assets/growth/signin_banner.png';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { InfoIcon } from '@/ui/icons/icons';
import { NoContent } from '@/ui/lists/NoContent';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { DayCell } from './DayCell';
import { RulesSheet } from './RulesSheet';
import { TaskRow } from './TaskRow';
import { useCheckin } from './useCheckin';

/** Where a member checks in once a day, and finds what else brings points. */
export default function SigninView() {
  const [showsRules, setShowsRules] = useState(false);
  // Until the first answer, isCheckedIn is merely the initial false, which is why the button
  // counts loading as busy too. Tasks that once arrived stay in cells' company through a later
  // failure, so NoContent then doesn't replace them.
  const { isCheckedIn, cells, tasks, loading, failed, failure, reload, busy, handleSignin } = useCheckin();

  return (
    <CommonPageLayout title="任务中心">
      <Image source={banner} style={styles.banner} />
      <View style={[styles.card, styles.checkin]}>
        <View style={styles.head}>
          <Text style={styles.title}>天天签到领积分</Text>
          <Touchable onPress={() => setShowsRules(true)} role="button" aria-label="领取规则">
            <InfoIcon size={calculateResponsiveWidth(36)} />
          </Touchable>
          <View style={styles.space} />
          <Button
            title={isCheckedIn ? '已签到' : '签到领取'}
            onPress={handleSignin}
            busy={busy || loading}
            disabled={isCheckedIn}
            isReady={!isCheckedIn}
            style={styles.button}
            titleStyle={styles.buttonTitle}
          />
        </View>
        <View style={styles.days}>
          {cells.map(cell => (
            <DayCell key={cell.day} cell={cell} />
          ))}
        </View>
      </View>
      <View style={[styles.card, styles.tasks]}>
        {tasks.length ? (
          tasks.map((task, index) => <TaskRow key={task.name} task={task} isFirst={!index} />)
        ) : (
          <NoContent loading={loading} failed={failed} failure={failure} onRetry={reload} />
        )}
      </View>
      <RulesSheet visible={showsRules} onClose={() => setShowsRules(false)} />
    </CommonPageLayout>
  );
}

/**
 * On a page as wide as the banner, the card leaves 750 - 48 - 48 = 654 for the days. Seven cells
 * of 84 with six gaps of 6 take 624; eight would take 714, so they shrink.
 */
const styles = scaled({
  banner: { width: 750, height: 300 },
  card: { marginHorizontal: 24, paddingHorizontal: 24, borderRadius: 24, backgroundColor: colors.white },
  // Over the foot of the picture.
  checkin: { marginTop: -48, paddingTop: 28, paddingBottom: 32 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontSize: 34, lineHeight: 48, fontWeight: '600', color: colors.text },
  space: { flex: 1 },
  button: { height: 64, minWidth: 172, paddingHorizontal: 28 },
  buttonTitle: { fontSize: 28 },
  days: { flexDirection: 'row', justifyContent: 'space-between', gap: 6, marginTop: 32 },
  tasks: { marginTop: 24 },
});
