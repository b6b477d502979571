/*
 * Draws a strip of years above a strip of issues, with a button for a fuller choice beside the
 * latter. The screen owns the choice and passes it in as year and issue; only the year being
 * looked at is state here. A tap reports a choice through chooseItem, and the mark on an issue
 * moves once the new props arrive. The strip then scrolls to that issue.
 */
import { useEffect, useRef, useState } from 'react';
import { FlatList, ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { IssueEntry, IssueYearGroup } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { type IssueChoice, issuesOf, placeOf } from './issueChoice';

type Props = IssueChoice & {
  issueList: IssueYearGroup[];
  chooseItem?: (choice: IssueChoice) => void;
  onOpenMore?: () => void;
  /** "第123期" in place of the ready-made text. */
  useShortFormat?: boolean;
};

/**
 * The same 160 as the width of styles.label. The list's layout and the scroll offset are
 * calculated from it instead of measured, so the two must change together.
 */
const LABEL_WIDTH = calculateResponsiveWidth(160);
/** Milliseconds until the strip has drawn its new labels. */
const LABELS_DRAWN_AFTER = 100;

/**
 * IssueFilterSheet labels its chips with this too. With isShort, an issueShort of 123 gives
 * "第123期".
 */
export const issueLabel = ({ issueShort, text }: IssueEntry, isShort: boolean) =>
  isShort ? `第${issueShort}期` : text;

/** The years of a list, and below them the issues of one year, with the one that the screen is about. */
export function IssueBar({ issueList, year, issue, chooseItem, onOpenMore, useShortFormat = true }: Props) {
  // May differ from year while the user looks into another one, so the issues and the reported
  // choices go by shownYear.
  const [shownYear, showYear] = useFollowing(year);
  const issues = issuesOf(issueList, shownYear);
  const place = placeOf(issues, issue);
  const strip = useRef<FlatList<IssueEntry>>(null);

  // The chosen issue stands second from the left, so that the one before it can be tapped.
  useEffect(() => {
    // A negative place stands for an issue that isn't in the shown year: no label is marked, and
    // the strip stays where it is.
    if (place < 0) return;
    const timer = setTimeout(() => {
      // Place 5 scrolls past four labels; place 0 would give a negative offset without the
      // Math.max.
      strip.current?.scrollToOffset({ offset: Math.max(0, place - 1) * LABEL_WIDTH, animated: true });
    }, LABELS_DRAWN_AFTER);
    // Drops a scroll that a newer choice has overtaken, or that would come after unmounting. The
    // effect also depends on shownYear, because two years can give the same place though the
    // labels are new.
    return () => clearTimeout(timer);
  }, [place, shownYear]);

  const openYear = ({ year: chosen, issues: [first] }: IssueYearGroup) => {
    // Without this, tapping the open year again would throw the user back to its first issue.
    if (chosen === shownYear) return;
    showYear(chosen);
    // The year opens at once, before the screen answers. One without issues opens too, but reports
    // nothing, so the screen keeps its issue.
    if (first) chooseItem?.({ year: chosen, issue: first.issue });
  };

  return (
    <View style={styles.bar}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.years}>
        {issueList.map(group => {
          const isChosen = group.year === shownYear;
          return (
            <Touchable
              key={group.year}
              style={[styles.year, isChosen && styles.chosenYear]}
              role="button"
              aria-pressed={isChosen}
              onPress={() => openYear(group)}
            >
              <Text style={[styles.yearText, isChosen && styles.chosenYearText]}>{group.year}年</Text>
            </Touchable>
          );
        })}
      </ScrollView>
      <View style={styles.row}>
        <FlatList
          ref={strip}
          horizontal
          data={issues}
          extraData={issue}
          keyExtractor={entry => entry.issue}
          getItemLayout={(_, index) => ({ length: LABEL_WIDTH, offset: LABEL_WIDTH * index, index })}
          initialNumToRender={8}
          showsHorizontalScrollIndicator={false}
          renderItem={({ item, index }) => (
            <Touchable
              exact
              style={[styles.label, index < issues.length - 1 && styles.divided]}
              role="button"
              aria-pressed={index === place}
              onPress={() => index !== place && chooseItem?.({ year: shownYear, issue: item.issue })}
            >
              <Text style={[styles.labelText, index === place && styles.chosenLabel]} numberOfLines={1}>
                {issueLabel(item, useShortFormat)}
              </Text>
            </Touchable>
          )}
        />
        <Touchable style={styles.more} role="button" aria-label="请选择" onPress={onOpenMore}>
          <Text style={styles.moreText}>请选择▼</Text>
        </Touchable>
      </View>
    </View>
  );
}

/** The year that the user has opened, until the year of the screen changes. */
function useFollowing(year: number) {
  const [shown, show] = useState(year);
  const [followed, follow] = useState(year);
  // Setting state while rendering makes React render again before it draws, so the old year never
  // flashes up as it could with an effect. The comparison ends the loop. With 2024 from the screen
  // and 2023 opened by the user, followed stays 2024 and 2023 remains shown until the prop
  // changes.
  if (year !== followed) {
    follow(year);
    show(year);
  }
  return [shown, show] as const;
}

/**
 * Of the bar's 164 the row takes 84, which leaves 80 for the years, whose chips of 52 are centred
 * in it.
 */
const styles = scaled({
  bar: { height: 164, backgroundColor: colors.white },
  years: { paddingHorizontal: 20, gap: 16, alignItems: 'center' },
  year: {
    height: 52,
    paddingHorizontal: 24,
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.line,
    borderRadius: 26,
  },
  chosenYear: { borderColor: colors.primary, backgroundColor: colors.primary },
  yearText: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  chosenYearText: { fontWeight: '600', color: colors.white },
  row: { height: 84, flexDirection: 'row', borderTopWidth: 1, borderColor: colors.line },
  label: { width: 160, height: 84, alignItems: 'center', justifyContent: 'center' },
  divided: { borderRightWidth: 1, borderColor: colors.line },
  labelText: { fontSize: 28, lineHeight: 38, color: colors.textSoft },
  chosenLabel: { fontWeight: '700', color: colors.primary },
  more: {
    width: 160,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    boxShadow: '-4px 0 8px rgba(0, 0, 0, 0.06)',
  },
  moreText: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
});
