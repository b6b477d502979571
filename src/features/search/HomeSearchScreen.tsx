/*
 * Runs a search screen with two views: newspapers by letter, and the results of a whole search.
 * Text, year, colour and tab are kept here and handed to the views. Typing changes the text alone;
 * handleSearch switches to the results and raises searchTrigger, and emptying the text leads back
 * to the letters. The year and colour pickers share one state, so at most one of them is open.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { openIssue } from '@/components/newspapers/openIssue';
import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { getBeijingTime } from '@/lib/times';
import { SingletonStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { NoContent } from '@/ui/lists/NoContent';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ColorFilterModal } from './ColorFilterModal';
import { LetterIndexedList } from './letters/LetterIndexedList';
import { useNewspaperLetters } from './letters/useNewspaperLetters';
import { type SearchTab, SearchTabView } from './results/SearchTabView';
import { SearchBar } from './SearchBar';
import type { ColorFilter } from './TkDataStore';
import { YearDropdown } from './YearDropdown';

const YEARS = 5;
/**
 * Leads from the text shown for a colour to the code that the searches take. The state keeps the
 * text, because the search bar and the sheet show it.
 */
const COLOR_FILTERS: Record<string, ColorFilter> = {
  [CommonString.ColorAll]: 'all',
  [CommonString.ColorColorful]: 'color',
  [CommonString.ColorBW]: 'bw',
};

type Found = { issueId?: string; newspaperName?: string; title?: string; imgPath?: string };

/**
 * An empty newspaperName gives way to the title too, which ?? wouldn't do.
 */
const openNewspaperIssue = ({ issueId, newspaperName, title, imgPath }: Found) =>
  openIssue({ issueId, newspaperName: newspaperName || title, imgPath });

/** Newest first. After the last draw of a year there soon are newspapers of the next one. */
function yearsOfNewspapers() {
  // If the clock in Beijing says 2025 and the first issue in the list is of 2026, the years run
  // from 2026 down to 2022. Without issues the 0 loses to the clock.
  const newest = Math.max(getBeijingTime().getFullYear(), SingletonStore.kvTkIssueList[0]?.year ?? 0);
  return Array.from({ length: YEARS }, (_, ago) => String(newest - ago));
}

/** Finds a newspaper by its letter or name, and with a whole search newspapers, posts and people. */
export default observer(function HomeSearchScreen() {
  // Worked out once when the screen opens, so the list doesn't change under the selected year if
  // issues arrive later.
  const [years] = useState(yearsOfNewspapers);
  // There is a first entry because YEARS is above zero.
  const [selectedYear, setSelectedYear] = useState(years[0]!);
  const [selectedFilter, setSelectedFilter] = useState(CommonString.ColorColorful);
  const [picking, setPicking] = useState<'year' | 'colour' | null>(null);

  const [searchText, setSearchText] = useState('');
  // A counter and not a flag, so that searching again for the same text still changes what
  // SearchTabView gets.
  const [searchTrigger, setSearchTrigger] = useState(0);
  /** The results show in place of the letters. */
  const [isGridView, setGridView] = useState(false);
  const [activeTab, setActiveTab] = useState<SearchTab>('all');

  const colorFilter = COLOR_FILTERS[selectedFilter]!;
  // The hook is called in both views, as React requires; isShown tells it whether the letters are
  // on the screen.
  const letters = useNewspaperLetters({ year: selectedYear, colorFilter, searchText, isShown: !isGridView });

  // The text is stored as typed, and only then tested. Spaces alone count as empty here, just as
  // in handleSearch, and bring back the letters.
  const handleInputChange = (text: string) => {
    setSearchText(text);
    if (text.trim()) return;
    Keyboard.dismiss();
    setGridView(false);
    void letters.reload();
  };
  // The keyboard goes in any case, but an empty text neither changes the view nor raises the
  // counter.
  const handleSearch = () => {
    Keyboard.dismiss();
    if (!searchText.trim()) return;
    setGridView(true);
    setSearchTrigger(searchTrigger + 1);
  };
  const handleYearSelect = (year: string) => {
    setPicking(null);
    setSelectedYear(year);
  };
  const handleColorSelect = (colour: string) => {
    setPicking(null);
    setSelectedFilter(colour);
  };

  // Posts and people have no colour, so the bar gets none and leaves out its colour choice.
  // isGridView is tested as well, because activeTab keeps its value while the letters show, where
  // colours do matter.
  const hasNoColours = isGridView && (activeTab === 'posts' || activeTab === 'users');
  // The key makes a new LetterIndexedList whenever letters.filter changes, so nothing of the
  // former list's state carries over. NoContent shows only without sections, so a list that is
  // there stays on the screen during a reload.
  return (
    <CommonPageLayout
      title="全局搜索"
      scrollEnabled={false}
      rightComponent={
        <Touchable onPress={() => setPicking(picking === 'year' ? null : 'year')} role="button">
          <Text style={styles.year}>{selectedYear}年</Text>
        </Touchable>
      }
    >
      <YearDropdown visible={picking === 'year'} {...{ years, selectedYear }} onYearSelect={handleYearSelect} />
      <SearchBar
        text={searchText}
        onChangeText={handleInputChange}
        onSearch={handleSearch}
        colour={hasNoColours ? undefined : selectedFilter}
        onColourPress={() => setPicking('colour')}
      />

      {isGridView ? (
        <SearchTabView
          activeTab={activeTab}
          onTabChange={setActiveTab}
          search={{ text: searchText, colorFilter, year: selectedYear }}
          searchTrigger={searchTrigger}
          onNewspaperPress={openNewspaperIssue}
        />
      ) : letters.sections.length ? (
        <LetterIndexedList key={letters.filter} sections={letters.sections} onResultItemPress={openNewspaperIssue} />
      ) : (
        <NoContent
          loading={letters.loading}
          failed={letters.failed}
          failure={letters.failure}
          onRetry={letters.reload}
        />
      )}

      <ColorFilterModal
        visible={picking === 'colour'}
        selectedFilter={selectedFilter}
        onClose={() => setPicking(null)}
        onSelect={handleColorSelect}
      />
    </CommonPageLayout>
  );
});

const styles = scaled({
  year: { fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.primary },
});
