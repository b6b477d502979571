/*
 * Shows the filter sheet and connects it to its owner. One `GalleryFilter` for each mounted sheet
 * holds all that is chosen; the sections read from it, call its methods on a tap, and are redrawn
 * by MobX. The owner opens the sheet with `show` through the ref and receives the selection
 * through `searchList` on confirming. Closing the sheet in another way reports nothing.
 */
import nothingFound from '@assets/taoliao/icon_search_null.png';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { SingletonStore } from '@/stores';
import { ResetAndConfirm } from '@/ui/buttons/ResetAndConfirm';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { SearchField } from '@/ui/forms/SearchField';
import { Empty } from '@/ui/lists/Empty';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { FilterOption, MoreOption } from './FilterOption';
import { type FilterSections, GalleryFilter } from './GalleryFilter';
import { COLOURS, type GalleryFilterParams, TAGS } from './galleryOptions';

/**
 * The ref hands out the `GalleryFilter` itself, and this type narrows it to what an owner may
 * call. The methods are bound to their object, so they can also be passed on as plain callbacks.
 */
export type GallerySearchFilterHandle = Pick<GalleryFilter, 'show' | 'hide' | 'resetAllData'>;

type Props = {
  /** Gets the selection, or null when it has no series. */
  searchList: (params: GalleryFilterParams | null) => void;
  /** Which sections show. Replaces the defaults as a whole. */
  whichShowParams?: FilterSections;
  ref?: Ref<GallerySearchFilterHandle>;
};

/** The sheet that narrows a newspaper list by issue, colour, tags and series. It opens by its `show`. */
export default observer(function GallerySearchFilter({
  searchList,
  whichShowParams: sections = { issue: true, color: true, tag: true },
  ref,
}: Props) {
  // The initializer runs only on the first render, so the filter keeps the sections it got then,
  // while the markup below reads the current ones. An owner has to keep `whichShowParams` the same
  // as long as the sheet is mounted.
  const [filter] = useState(() => new GalleryFilter(sections));
  useImperativeHandle(ref, () => filter, [filter]);

  // `show` reads both lists when the sheet opens. What arrives later is added here.
  useEffect(() => reaction(() => SingletonStore.kvTkIssueList, filter.renewPeriods), [filter]);
  // A reaction skips the value present at the start and runs when the list is replaced; changing
  // the list in place wouldn't trigger it. The effect returns the disposer, so unmounting ends the
  // subscription.
  useEffect(() => reaction(() => SingletonStore.kvTkSerialList, filter.renewSeries), [filter]);

  // Without a series the result is null. It is passed on all the same and the sheet closes, so
  // `searchList` has to deal with null.
  const confirm = () => {
    searchList(filter.result);
    filter.hide();
  };

  // `indexOf` + 1 turns the order of choosing into a place: the tag chosen second gets 2, and one
  // that isn't chosen gets -1 + 1 = 0, which hides the number. Tags are compared by identity, so
  // the filter has to hold the very objects of `TAGS`. A colour that is neither of the two named
  // ones gets no disc.
  return (
    <Sheet visible={filter.isOpen} onClose={filter.hide} title={CommonString.FilterTitle} style={styles.panel}>
      <KeyboardScroll style={styles.body} contentContainerStyle={styles.content}>
        {sections.issue && <Periods filter={filter} />}
        {sections.color && (
          <Section title={CommonString.FilterColor}>
            {COLOURS.map(colour => (
              <FilterOption
                key={colour}
                text={colour}
                colours={
                  colour === CommonString.ColorColorful ? 'many' : colour === CommonString.ColorBW ? 'two' : undefined
                }
                chosen={colour === filter.colour}
                onPress={() => filter.chooseColour(colour)}
              />
            ))}
          </Section>
        )}
        {sections.tag && (
          <Section title={CommonString.FilterTag}>
            {TAGS.map(tag => (
              <FilterOption
                key={tag.text}
                text={tag.text}
                icon={tag.icon}
                place={filter.tags.indexOf(tag) + 1}
                chosen={filter.tags.includes(tag)}
                onPress={() => filter.toggleTag(tag)}
              />
            ))}
          </Section>
        )}
        <Series filter={filter} />
      </KeyboardScroll>
      <ResetAndConfirm confirmTitle={CommonString.FilterConfirm} onReset={filter.resetAllData} onConfirm={confirm} />
    </Sheet>
  );
});

/**
 * The header and the grid are siblings in a fragment, so they become direct children of the
 * scrolling content. `beside` stands in the title's row.
 */
const Section = ({ title, beside, children }: { title: string; beside?: ReactNode; children: ReactNode }) => (
  <>
    <View style={styles.sectionHeader}>
      <Text style={styles.sectionTitle}>{title}</Text>
      {beside}
    </View>
    <View style={styles.grid}>{children}</View>
  </>
);

/**
 * It is an observer of its own because it reads the filter in its own render; without that, the
 * sheet's observer wouldn't notice a change of the periods. The chosen period is found by
 * identity, as `choosePeriod` stores the object from the list.
 */
const Periods = observer(function Periods({ filter }: { filter: GalleryFilter }) {
  const years = filter.years.map(year => (
    <Touchable key={year} onPress={() => filter.chooseYear(year)} role="button" aria-selected={year === filter.year}>
      <Text style={[styles.year, year === filter.year && styles.chosenYear]}>{year}</Text>
    </Touchable>
  ));
  // With 17 periods, 7 and the "more" button fill two rows of four, then 15 and the button fill
  // four rows. Once all 17 show, the button is gone.
  return (
    <Section title={CommonString.FilterPeriod} beside={years}>
      {filter.periods.slice(0, filter.shownPeriods).map(period => (
        <FilterOption
          key={period.issue}
          narrow
          text={CommonString.PeriodPrefix + period.issueShort + CommonString.PeriodSuffix}
          chosen={period === filter.period}
          onPress={() => filter.choosePeriod(period)}
        />
      ))}
      {filter.shownPeriods < filter.periods.length && <MoreOption narrow onPress={filter.showMorePeriods} />}
    </Section>
  );
});

/**
 * It doesn't use `Section`, because the search field stands between the title and the grid. Each
 * change of the text lists the matches anew and so folds them back to the first page.
 */
const Series = observer(function Series({ filter }: { filter: GalleryFilter }) {
  // A series without an entry in `counts` shows no number. The filter replaces that map as a
  // whole, which is what redraws the options; an entry set in place would go unnoticed. When
  // nothing matches, a notice takes the place of the grid, though a series chosen before still
  // counts for the result.
  return (
    <>
      <View style={styles.sectionHeader}>
        <Text style={styles.sectionTitle}>{CommonString.FilterSeries}</Text>
      </View>
      <SearchField
        value={filter.text}
        onChangeText={filter.search}
        placeholder={CommonString.FilterSearchPlaceholder}
        canClear
        compact
        style={styles.search}
      />
      {filter.matching.length ? (
        <View style={styles.grid}>
          {filter.matching.slice(0, filter.shownSeries).map(series => (
            <FilterOption
              key={series.seriesCode}
              text={series.seriesName}
              count={filter.counts.get(series.seriesCode)}
              chosen={series === filter.serial}
              onPress={() => filter.chooseSeries(series)}
            />
          ))}
          {filter.shownSeries < filter.matching.length && <MoreOption onPress={filter.showMoreSeries} />}
        </View>
      ) : (
        <View style={styles.nothing}>
          <Empty icon={nothingFound} tips={CommonString.FilterNoResult} />
        </View>
      )}
    </>
  );
});

/**
 * `body` takes the height that the title and the buttons leave in the fixed `panel`, so only the
 * options scroll. The search field is as wide as three options with their gaps: 3 * 225 + 2 * 19 =
 * 713.
 */
const styles = scaled({
  panel: { height: 1083 },
  body: { flex: 1 },
  content: { paddingHorizontal: 15, paddingBottom: 60 },
  sectionHeader: { flexDirection: 'row', alignItems: 'center', height: 50, marginTop: 24, marginBottom: 16, gap: 24 },
  sectionTitle: { fontSize: 32, fontWeight: 'bold', color: colors.text },
  year: { fontSize: 30, color: colors.textFaint },
  chosenYear: { fontWeight: '600', color: colors.primary },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 19, rowGap: 18 },
  search: { width: 713, marginBottom: 18 },
  nothing: { height: 400 },
});
