/*
 * Turns what is typed into a paged search. Each change arrives as a new `Search` object, is held
 * until typing pauses, and then drives both the request and the scroll position. A spinner stands
 * in before the first search and while a search has no rows to show.
 */
import nothingFound from '@assets/taoliao/icon_search_null.png';
import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { type FlatList, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { TalentRecord } from '@/lib/records';
import { useDebounced } from '@/ui/hooks/useDebounced';
import { pagesOf } from '@/ui/lists/pagesOf';
import { usePages } from '@/ui/lists/usePages';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { ExpertList } from './ExpertList';

/**
 * Compared by identity, so an equal `nickname` in a new object is a new search.
 */
type Search = { nickname: string; time: number };

/** Milliseconds without typing before the search starts. */
const TYPING_PAUSE = 300;
const SIZE = 10;

/** The experts whose names hold what is typed. */
export function FoundExperts({ wanted }: { wanted: Search }) {
  // Null until the first pause, which shows the spinner. Later typing leaves the earlier results
  // in place until the next pause.
  const search = useDebounced<Search | null>(wanted, TYPING_PAUSE, null);
  return search ? <Results search={search} /> : <Searching />;
}

function Results({ search }: { search: Search }) {
  // The name goes out as typed, with any spaces around it; the panel trims it just to see whether
  // it is blank.
  const pages = usePages(pagesOf('expertSearchRequest', { nickname: search.nickname }, SIZE, { counted: true }), {
    key: search,
    keyOf: ({ userId }) => userId,
    keepsRows: true,
  });
  const list = useRef<FlatList<TalentRecord>>(null);
  // Rows of the previous search are kept while the next one loads, so the list may still be
  // scrolled down. There is no list to scroll while the spinner is shown.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [search]);

  if (pages.loading && !pages.rows.length) return <Searching />;
  return (
    <ExpertList
      ref={list}
      pages={pages}
      failedText="搜索失败，请重试"
      empty={
        <View style={styles.middle}>
          <Image source={nothingFound} style={styles.nothing} accessibilityLabel="没有找到" />
        </View>
      }
    />
  );
}

const Searching = () => (
  <View style={styles.middle}>
    <Spinner size="large" />
    <Text style={styles.text}>搜索中...</Text>
  </View>
);

const styles = scaled({
  middle: { paddingTop: 160, alignItems: 'center', gap: 24 },
  text: { fontSize: 28, lineHeight: 40, color: colors.textFaint },
  nothing: { width: 400, height: 400 },
});
