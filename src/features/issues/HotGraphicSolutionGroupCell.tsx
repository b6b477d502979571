/*
 * Shows one graphic solution with its author, or a box of the same height that tells why there is
 * none. Whether there is content decides between the two; loading and onRetry matter only without
 * it. The author's avatar opens their page, and the solution's HTML goes to ExpandableText, keyed
 * by its content, so that another solution starts folded and is measured afresh.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { openPerson } from '@/components/people/openPerson';
import { VipLevelBadge } from '@/components/people/VipLevelBadge';
import { colors } from '@/lib/colors';
import type { GraphicSolutionRecord } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { RetryLine } from '@/ui/lists/RetryLine';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { ExpandableText } from './ExpandableText';

type Props = {
  /**
   * The card is memoized and its props are compared shallowly, so a callback made anew on each
   * drawing of the parent draws the card again too.
   */
  onOpenOthers: () => void;
  popularGraphic?: GraphicSolutionRecord;
  /**
   * Wins over onRetry: during another attempt the spinner takes the place of the retry line.
   */
  loading?: boolean;
  /** Given when the solutions could not be loaded. */
  onRetry?: () => void;
};

/** The most popular graphic solution of a newspaper issue, and a button to all of them. */
export const HotGraphicSolutionGroupCell = memo(function HotGraphicSolutionGroupCell(props: Props) {
  // The empty object lets the fields be read before a solution has arrived. This default covers
  // undefined, not null.
  const { onOpenOthers, popularGraphic = {}, loading, onRetry } = props;
  // A missing text becomes an empty one and leads to the box without a solution, even if the
  // author is known.
  const { postContent = '', postUserId, avatar, nickname, vipLevel } = popularGraphic;

  // The heading and the way to the other solutions stay in each state, so they can be used while
  // loading or after a failure.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.title} role="heading">
          热门图解
        </Text>
        <Touchable style={styles.others} role="link" onPress={onOpenOthers}>
          <Text style={styles.othersText}>其他图解</Text>
          <ChevronIcon size={calculateResponsiveWidth(40)} />
        </Touchable>
      </View>
      {isEmptyStr(postContent) ? (
        <View style={[styles.box, styles.nothing]}>
          {loading ? (
            <Spinner />
          ) : onRetry ? (
            <RetryLine onRetry={onRetry} />
          ) : (
            <Text style={styles.othersText}>暂无图解</Text>
          )}
        </View>
      ) : (
        <View style={styles.solution}>
          <Touchable
            role="link"
            aria-label={`${nickname ?? ''}的主页`}
            onPress={() => openPerson(postUserId, popularGraphic)}
          >
            <Avatar path={avatar} size={60} />
          </Touchable>
          <View style={styles.content}>
            <View style={styles.author}>
              <Text style={styles.name} numberOfLines={1}>
                {nickname}
              </Text>
              <VipLevelBadge level={vipLevel} />
            </View>
            <View style={styles.box}>
              <ExpandableText key={postContent} content={postContent} />
            </View>
          </View>
        </View>
      )}
    </View>
  );
});

/**
 * These four make up the height of a one-line solution and are used in its styles too, so that the
 * empty box follows when one changes. The avatar's size is written out above and has to match this
 * one.
 */
const AUTHOR = 60;
const GAP = 12;
/**
 * Counts twice in the sum, above and below the text.
 */
const PADDING = 15;
/**
 * ExpandableText's line height in points, hence pt. The empty box is then 60 + 12 + 2 × 15 = 102
 * units and one such line high, and the card doesn't jump when a one-line solution arrives.
 */
const LINE = pt(24);

const styles = scaled({
  card: { marginHorizontal: 20, gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  others: { flexDirection: 'row', alignItems: 'center' },
  othersText: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
  solution: { flexDirection: 'row', gap: 16 },
  content: { flex: 1, gap: GAP },
  author: { height: AUTHOR, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: 28, lineHeight: 38, fontWeight: '500', color: colors.textSoft },
  box: { padding: PADDING, borderRadius: 16, backgroundColor: colors.white },
  // As high as a solution of one line.
  nothing: { minHeight: AUTHOR + GAP + 2 * PADDING + LINE, alignItems: 'center', justifyContent: 'center' },
});
