/*
 * Shows a grid of one month, this or the next, and below it a verdict on the selected day. The
 * draw days come from the store, which the inner component observes; nothing is requested here.
 * Until they are there, the grid shows its days without marking draws, and a spinner or a retry
 * line takes the place of the verdict. The outer component watches the date and starts the inner
 * one afresh when it changes.
 */
import otherDayPicture from '@assets/ad_image/bg_NotLotteryDay.png';
import drawDayPicture from '@assets/images/lottery_day.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode } from '@/lib/records';
import { localDate } from '@/lib/times';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { ChevronIcon } from '@/ui/icons/icons';
import { RetryLine } from '@/ui/lists/RetryLine';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { CalendarDay } from './CalendarDay';
import { monthAfter, monthDays } from './month';

/**
 * In milliseconds: after midnight the calendar lags behind by about ten seconds at most while
 * timers run.
 */
const CHECK_INTERVAL = 10_000;
/**
 * The spread splits the text into seven names, Monday first, in line with the blanks that
 * monthDays counts. They differ from each other, so each can be its own key.
 */
const WEEKDAYS = [...'一二三四五六日'];

type Props = {
  code: LotteryTypeCode;
  /** Set when the draw days could not be loaded. */
  onRetry?: () => void;
};

/** This month and the next with a lottery's draw days, and in words whether the tapped day is one. */
export function DrawDateCalendar(props: Props) {
  const today = useToday();
  // The key selects today again when the day changes.
  return <Calendar key={today} {...props} />;
}

/** The date by the phone's clock, past midnight too. */
function useToday() {
  // Setting the same date again changes nothing, so the ten-second check leads to a new calendar
  // just when the day has changed.
  const [today, setToday] = useState(() => localDate(new Date()));
  useEffect(() => {
    const timer = setInterval(() => setToday(localDate(new Date())), CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, []);
  return today;
}

const Calendar = observer(function Calendar({ code, onRetry }: Props) {
  // Stays fixed for as long as this calendar is mounted. That is enough, because a new day brings
  // a new key and with it a new calendar.
  const [today] = useState(() => new Date());
  const [isNextMonth, setNextMonth] = useState(false);
  // A day of the month in view, or 0 when none is selected.
  const [selected, select] = useState(today.getDate());

  // Counts from the first of the month, so 31 December 2025 plus one gives 2026 and "01".
  const { year, month } = monthAfter(today, isNextMonth ? 1 : 0);
  // June 2025 begins on a Sunday: getDay gives 0, and (0 + 6) % 7 leaves six blanks before the
  // 1st.
  const { blanks, days } = monthDays(year, month);
  const calendar = LotteryStore.past.calendarOf(code);
  // A year or month that the calendar lacks counts as one without draws, so its days all read as
  // other days.
  const openDays = calendar?.[year]?.[month]?.map(({ openDate }) => openDate) ?? [];
  // Must be written just as openDate is, since the two are compared as text. Day 5 of September
  // 2025 becomes "2025-09-05"; the month already has two digits.
  const dateOf = (day: number) => `${year}-${month}-${String(day).padStart(2, '0')}`;
  // With nothing selected the date ends in "-00", which no day of a month matches.
  const isDrawDay = openDays.includes(dateOf(selected));

  const turnMonth = () => {
    // The next month opens with no day selected, and coming back selects today again. Keeping the
    // old number could select a day that the other month lacks, such as the 31st.
    select(isNextMonth ? today.getDate() : 0);
    setNextMonth(!isNextMonth);
  };

  return (
    <View style={styles.calendar}>
      <View style={styles.header}>
        <Text style={styles.month} role="heading">{`${year} - ${month}`}</Text>
        <Touchable
          style={[styles.arrow, isNextMonth ? styles.leftArrow : styles.rightArrow]}
          onPress={turnMonth}
          role="button"
          aria-label={isNextMonth ? '上个月' : '下个月'}
        >
          <ChevronIcon
            size={calculateResponsiveWidth(48)}
            color={colors.white}
            direction={isNextMonth ? 'left' : 'right'}
          />
        </Touchable>
      </View>

      <View style={styles.grid}>
        {WEEKDAYS.map(name => (
          <Text key={name} style={styles.weekday}>
            {name}
          </Text>
        ))}
        {Array.from({ length: blanks }, (_, index) => (
          <View key={`blank ${index}`} style={styles.blank} />
        ))}
        {days.map(day => (
          <CalendarDay
            key={day}
            day={day}
            isDrawDay={openDays.includes(dateOf(day))}
            isPast={!isNextMonth && day < today.getDate()}
            isToday={!isNextMonth && day === today.getDate()}
            isSelected={day === selected}
            onPress={() => select(day)}
          />
        ))}
      </View>

      {calendar ? (
        <View style={styles.verdict}>
          <Image source={isDrawDay ? drawDayPicture : otherDayPicture} style={styles.picture} contentFit="contain" />
          <Text style={[styles.verdictText, isDrawDay && styles.drawDayText]}>
            {selected ? `${dateOf(selected)}\n${isDrawDay ? '是开奖日期' : '非开奖日期'}` : '点选日期\n查看是否开奖'}
          </Text>
        </View>
      ) : (
        <View style={styles.unknown}>{onRetry ? <RetryLine onRetry={onRetry} /> : <Spinner />}</View>
      )}
    </View>
  );
});

const styles = scaled({
  calendar: { width: 710, alignSelf: 'center', borderRadius: 16, overflow: 'hidden', backgroundColor: colors.white },
  header: {
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  month: { fontSize: 34, fontWeight: '600', color: colors.white },
  arrow: { position: 'absolute', top: 0, height: 80, width: 100, alignItems: 'center', justifyContent: 'center' },
  leftArrow: { left: 0 },
  rightArrow: { right: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 10 },
  weekday: {
    width: '14.28%',
    lineHeight: 70,
    textAlign: 'center',
    fontSize: 28,
    color: colors.textFaint,
  },
  blank: { width: '14.28%', height: 70 },
  verdict: { height: 440, alignItems: 'center' },
  unknown: { height: 440, justifyContent: 'center' },
  picture: { width: 690, height: 440 },
  verdictText: {
    position: 'absolute',
    left: 355,
    top: 130,
    width: 310,
    textAlign: 'center',
    fontSize: 36,
    lineHeight: 54,
    fontWeight: '600',
    color: ColorConfig.findColor('lottery_history_notLotteryDaya'),
  },
  drawDayText: { color: colors.accent },
});
