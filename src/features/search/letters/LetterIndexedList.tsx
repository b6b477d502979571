/*
 * Shows newspapers grouped under letter headers in one virtualized list, with a column of letters
 * over its right edge. The sections are flattened into rows that carry their own offsets; the
 * list, its layout callback and the hook that tracks the active letter all work from that same
 * array. Scrolling changes the active letter through the listeners, and a press in the column goes
 * the other way, through the hook to the list's ref.
 */
import { memo, useMemo, useRef } from 'react';
import { FlatList, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LetterSection, NewspaperListItem } from '@/lib/records';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { AlphabetSidebar } from './AlphabetSidebar';
import { HEADER_HEIGHT, heightOf, type LetterListRow, letterRows } from './letterRows';
import { NewspaperResultRow } from './NewspaperResultRow';
import { generateLettersFromData } from './sections';
import { useActiveLetter } from './useActiveLetter';

type Props = { sections: LetterSection[]; onResultItemPress: (item: NewspaperListItem) => void };

/** Newspapers by their initial letters, with the letters at the edge. */
export const LetterIndexedList = memo(function LetterIndexedList({ sections, onResultItemPress }: Props) {
  const list = useRef<FlatList<LetterListRow>>(null);
  // Kept while the sections stay the same, because the hook rebuilds scrollToLetter and cancels a
  // waiting jump whenever the rows change.
  const rows = useMemo(() => letterRows(sections), [sections]);
  // Only letters of the fixed alphabet come back, so a section titled "V" has rows in the list but
  // no button at the edge.
  const letters = useMemo(() => generateLettersFromData(sections), [sections]);
  const { active, scrollToLetter, listeners } = useActiveLetter(rows, list);

  // Offsets come straight from the rows, which lets the list jump to a letter far below without
  // measuring what lies between. They hold only as long as nothing above the rows takes up height.
  return (
    <View style={styles.area}>
      <FlatList
        ref={list}
        data={rows}
        keyExtractor={({ id }) => id}
        renderItem={({ item: { item, letter } }) =>
          item ? <NewspaperResultRow item={item} onPress={onResultItemPress} /> : <LetterSectionHeader title={letter} />
        }
        getItemLayout={(_, index) => ({ index, offset: rows[index]!.offset, length: heightOf(rows[index]!) })}
        initialNumToRender={20}
        windowSize={10}
        removeClippedSubviews={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        scrollEventThrottle={16}
        {...listeners}
        ListFooterComponent={SystemBarRoom}
      />
      <AlphabetSidebar letters={letters} activeLetter={active} onLetterPress={scrollToLetter} />
    </View>
  );
});

const LetterSectionHeader = memo(({ title }: { title: string }) => (
  <View style={styles.header} role="heading" aria-label={`Section ${title}`}>
    <Text style={styles.letter}>{title}</Text>
  </View>
));

/**
 * The header has to be drawn exactly as high as heightOf says; otherwise each further letter would
 * make the jumps land further off.
 */
const styles = scaled({
  area: { flex: 1, backgroundColor: colors.white },
  header: { height: pt(HEADER_HEIGHT), paddingHorizontal: 30, justifyContent: 'center', backgroundColor: colors.page },
  letter: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.primary },
});
