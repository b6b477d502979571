/*
 * Draws a feed of newspapers in one of four ways, tested in this order: outlines of cards while it
 * waits, an error with a retry when loading failed and there are no rows, a picture with a text
 * when there is nothing to show, and otherwise the rows with a list end below. Rows that are
 * already there stay on screen through a later failure, which then shows only at the end of the
 * list.
 */
import emptyPicture from '@assets/images/newspapers_empty.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { NewspaperIssueItem } from '@/lib/records';
import { useRetry } from '@/ui/hooks/useRetry';
import { ListEnd } from '@/ui/lists/ListEnd';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ComponentMasonryList } from './ComponentMasonryList';
import type { NewspaperFeed } from './NewspaperFeed';
import { openIssue } from './openIssue';

type Scene = Pick<ComponentProps<typeof ComponentMasonryList>, 'sceneType' | 'onCreateGalleryClick' | 'isRecommendTab'>;
type Props = Scene & {
  newspapers: NewspaperFeed;
  /** Draws the rows in place of cards that open their newspapers. */
  children?: (rows: NewspaperIssueItem[]) => ReactNode;
};

/** The newspapers in two columns, or what stands in their place. */
export const NewspaperList = observer(function NewspaperList({ newspapers, children, ...scene }: Props) {
  const { rows, ended, waiting, failed, retry, isRecommended } = newspapers;
  // Stands above the early returns, since React needs the same hooks in the same order at each
  // render.
  useRetry(failed, retry);

  // Comes before the test for empty rows, so that a feed still waiting for its first rows doesn't
  // claim that there is no data.
  if (waiting) return <ComingCards />;
  if (failed && !rows.length) {
    return (
      <View style={styles.failed}>
        <LoadErrorView onRetry={retry} />
      </View>
    );
  }
  if (!rows.length) {
    return (
      <View style={styles.empty}>
        <Image source={emptyPicture} style={styles.emptyPicture} contentFit="contain" />
        <Text style={styles.emptyText}>{CommonString.NoDataText}</Text>
      </View>
    );
  }
  // A `children` function that returns null or undefined gets the default list after all, because
  // of `??`. `scene` is spread after `isRecommendTab`, so a value from the caller wins over the
  // feed's own. With 20 rows and a failed next page, the 20 stay and `ListEnd` receives `retry`.
  return (
    <>
      {children?.(rows) ?? (
        <ComponentMasonryList isRecommendTab={isRecommended} {...scene} listData={rows} onGalleryClick={openIssue} />
      )}
      <View style={styles.end}>
        <ListEnd more={!ended} onRetry={failed ? retry : undefined} />
      </View>
    </>
  );
});

/** The outlines of the cards that are on their way. */
const ComingCards = () => (
  <View style={styles.coming} aria-busy>
    {[0, 1, 2, 3].map(card => (
      <View key={card} style={styles.card}>
        <View style={styles.cardPicture} />
        <View style={styles.cardText} />
      </View>
    ))}
  </View>
);

/**
 * Two cards take 2 × (350 + 2 × 7) = 728 units, and the padding of the container adds 20, which
 * makes 748. Wider cards or margins can push the second card onto a row of its own.
 */
const styles = scaled({
  empty: { alignItems: 'center', paddingVertical: 60 },
  failed: { height: 420 },
  emptyPicture: { width: 345, height: 346 },
  emptyText: { fontSize: 26, color: colors.textFaint },
  // The middle tab stands out above its bar.
  end: { paddingBottom: 60 },
  coming: { flexDirection: 'row', flexWrap: 'wrap', padding: 10 },
  // Two in a row, with some space left, since Android rounds the widths.
  card: { width: 350, height: 580, margin: 7, borderRadius: 8, backgroundColor: colors.white },
  cardPicture: { height: 480, borderRadius: 8, backgroundColor: colors.line },
  cardText: { width: 220, height: 28, marginTop: 24, marginLeft: 16, borderRadius: 6, backgroundColor: colors.line },
});
