/*
 * Offers the drawn issues of a year in a sheet and hands the tapped one to the caller. Another
 * year changes only the state inside `IssueChoice` and loads that year's issues; the caller hears
 * nothing until an issue is tapped. The mark within the caller's year follows `shown`, so it moves
 * only when the caller passes a new one.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { list, record, text } from '@/lib/read';
import { type Outcome, unanswered } from '@/lib/records';
import { entryUrl } from '@/services/apiTable';
import { http } from '@/services/http';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { PageList } from '@/ui/lists/PageList';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';
import { pt, scaled, SCREEN_HEIGHT } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { shortIssue } from './issues';

/**
 * The year is text here, while `years` holds numbers; `IssueChoice` turns those into text before
 * comparing. `issue` is missing as long as the caller knows no current issue.
 */
export type Issue = { year: string; issue?: string };

type ChoiceProps = { years: number[]; shown: Issue; onIssueSelect: (issue: Issue) => void };

/** Chooses one of the issues that have been drawn, this year or last. It stays open for the next choice. */
export const IssuePickerModal = ({
  visible,
  onClose,
  ...choice
}: ChoiceProps & { visible: boolean; onClose: () => void }) => (
  <Sheet visible={visible} onClose={onClose} title="请选择期数" style={styles.sheet}>
    <IssueChoice {...choice} />
  </Sheet>
);

const IssueChoice = observer(function IssueChoice({ years, shown, onIssueSelect }: ChoiceProps) {
  // Takes `shown.year` at mounting only; a later change of the prop does not switch the year.
  const [year, setYear] = useState(shown.year);
  const code = LotteryStore.choseGameType?.gameTypeCode ?? '';
  const issues = useLoad(() => drawnIssues(code, year), [code, year]);
  // Empty until the first answer, so `drawn[0]` may be undefined. With issue 100 of 2025 shown,
  // the 2025 list marks 100, and the 2024 list marks its first row although nobody has tapped it
  // yet.
  const drawn = issues.data ?? [];
  // Another year begins with its latest issue.
  const marked = year === shown.year ? shown.issue : drawn[0]?.issue;
  return (
    <>
      <View style={styles.years}>
        <Text style={styles.label}>期数</Text>
        {years.map(String).map(each => (
          <Choice key={each} title={each} isChosen={each === year} onPress={() => setYear(each)} style={styles.year} />
        ))}
      </View>
      <PageList
        pages={wholeList(drawn, issues)}
        numColumns={4}
        keyExtractor={({ issue }) => String(issue)}
        contentContainerStyle={styles.grid}
        columnWrapperStyle={styles.line}
        renderItem={({ item }) => (
          <Choice
            title={`第${shortIssue(item.issue)}期`}
            isChosen={String(item.issue) === String(marked)}
            onPress={() => onIssueSelect({ year: item.year, issue: item.issue })}
            style={styles.issue}
          />
        )}
      />
    </>
  );
});

const history = record<{ data?: Issue[] }>({ data: list(record<Issue>({ year: text, issue: text }, 'issue')) });

/** The issues of a year that have been drawn, the latest first. */
async function drawnIssues(code: string, year: string): Promise<Outcome<Issue[]>> {
  const data = history(await http(entryUrl('kvTkBaseRequestApi', 'gr', code, 'history', year)))?.data;
  // An empty array is truthy, so a year without draws is a good answer with no rows. Only an
  // answer without `data` counts as unanswered.
  return data ? { ok: true, data } : unanswered();
}

type ButtonProps = { title: string; isChosen: boolean; onPress: () => void; style: object };

/**
 * Serves the years and the issues alike; `style` brings the width. `chosen` stands last so that
 * its background wins over the one in `choice`.
 */
const Choice = ({ title, isChosen, onPress, style }: ButtonProps) => (
  <Touchable
    style={[styles.choice, style, isChosen && styles.chosen]}
    role="radio"
    aria-checked={isChosen}
    exact
    onPress={onPress}
  >
    <Text style={[styles.title, isChosen && styles.chosenTitle]}>{title}</Text>
  </Touchable>
);

/**
 * Four issues in a line take 4 × 165 + 3 × 16 + 2 × 20 = 748, so their width, the gaps and
 * `numColumns` must be changed together.
 */
const styles = scaled({
  sheet: { height: pt(0.7 * SCREEN_HEIGHT) },
  years: { flexDirection: 'row', alignItems: 'center', gap: 20, padding: 20 },
  label: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
  grid: { gap: 16, paddingHorizontal: 20 },
  line: { gap: 16 },
  choice: {
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.field,
  },
  year: { width: 140 },
  issue: { width: 165 },
  chosen: { backgroundColor: colors.primary },
  title: { fontSize: 28, lineHeight: 40, color: colors.text },
  chosenTitle: { color: colors.white },
});
