/*
 * Offers the issues of one year as chips in a sheet and reports one when the user confirms. Two
 * choices are kept apart from the screen's own: the first one, held by the outer component for
 * resetting, and the draft, held by Issues. Tapping a chip or resetting changes only the draft.
 * Confirming closes the sheet and then passes the draft to searchList.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { IssueYearGroup } from '@/lib/records';
import { ResetAndConfirm } from '@/ui/buttons/ResetAndConfirm';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { Sheet } from '@/ui/dialogs/Sheet';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { issueLabel } from './IssueBar';
import { type IssueChoice, issuesOf } from './issueChoice';

type Props = IssueChoice & {
  visible: boolean;
  onClose: () => void;
  issueList: IssueYearGroup[];
  /** The sheet closes by itself. */
  searchList: (choice: IssueChoice) => void;
  /** "issueShort" for "第123期" in place of the ready-made text. */
  textKey?: 'text' | 'issueShort';
};

/** A sheet to choose one of a year's issues. Place it outside of the screen's list, or it can't scroll. */
export function IssueFilterSheet({ visible, onClose, searchList, ...choice }: Props) {
  // "重置" goes back to the issue that the screen opened with.
  const { year, issue } = choice;
  // The initial value counts on the first render alone. If the screen opened with issue 120 and
  // has moved on to 125, resetting still picks 120.
  const [first] = useState({ year, issue });
  return (
    <Sheet visible={visible} title="筛选期数" style={styles.panel} onClose={onClose}>
      <Issues
        {...choice}
        first={first}
        searchList={chosen => {
          // The sheet is told to close before the choice is reported, so searchList runs after
          // onClose. Closing in another way calls onClose alone, and the screen keeps its issue.
          onClose();
          searchList(chosen);
        }}
      />
    </Sheet>
  );
}

type IssuesProps = Omit<Props, 'visible' | 'onClose'> & { first: IssueChoice };

function Issues({ issueList, year, issue, searchList, textKey, first }: IssuesProps) {
  // Starts from the screen's choice at mounting and doesn't follow later props.
  const [chosen, choose] = useState<IssueChoice>({ year, issue });
  // Goes by the draft's year and not by the prop. A chip keeps that year, but a reset can change
  // it: opened in 2023 and now in 2024, the sheet lists 2023 again.
  const issues = issuesOf(issueList, chosen.year);
  return (
    <>
      <Text style={styles.title}>{CommonString.FilterPeriod}</Text>
      <FlatList
        style={styles.list}
        data={issues}
        extraData={chosen}
        numColumns={4}
        initialNumToRender={15}
        keyExtractor={entry => entry.issue}
        contentContainerStyle={styles.content}
        columnWrapperStyle={styles.row}
        renderItem={({ item }) => {
          // Comparing the issue is enough, since the chips all belong to the draft's year.
          const isChosen = item.issue === chosen.issue;
          return (
            <Touchable
              exact
              style={[styles.chip, isChosen && styles.chosen]}
              role="button"
              aria-pressed={isChosen}
              onPress={() => choose({ ...chosen, issue: item.issue })}
            >
              <Text style={[styles.text, isChosen && styles.chosenText]} numberOfLines={1}>
                {issueLabel(item, textKey === 'issueShort')}
              </Text>
            </Touchable>
          );
        }}
      />
      <ResetAndConfirm
        confirmTitle={CommonString.FilterConfirm}
        onReset={() => choose(first)}
        onConfirm={() => searchList(chosen)}
      />
    </>
  );
}

/**
 * The fixed height of the panel bounds the list, which takes what the title and the buttons leave
 * and scrolls within it. Four chips fill a row: 4 × 165 + 3 × 18 + 2 × 18 = 750, so numColumns and
 * these widths belong together. An unchosen chip has a border too, in its own background colour,
 * so choosing it doesn't shift its text.
 */
const styles = scaled({
  panel: { height: 1083 },
  title: { margin: 20, fontSize: 32, lineHeight: 44, fontWeight: '700', color: colors.text },
  list: { flex: 1 },
  content: { paddingHorizontal: 18, paddingBottom: 30, gap: 18 },
  row: { gap: 18 },
  chip: {
    width: 165,
    height: 66,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 16,
    borderColor: ColorConfig.findColor('search_not_chose'),
    backgroundColor: ColorConfig.findColor('search_not_chose'),
  },
  chosen: {
    borderColor: ColorConfig.findColor('btn_border_chose'),
    backgroundColor: ColorConfig.findColor('btn_gradient_chose_end'),
  },
  text: { fontSize: 28, lineHeight: 38, color: ColorConfig.findColor('home_string_0') },
  chosenText: { fontWeight: '600', color: ColorConfig.findColor('btn_text_chose') },
});
