/*
 * Shows one forum post as a card with its title and, where there is one, its HTML body. Before the
 * body is rendered, the marks of a hit are exchanged for a red badge. Thanks to memo a card
 * renders again only when it gets another data object.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryBettingPost } from '@/lib/records';
import { HTML_STYLE_CHANG_LOTTERY } from '@/ui/html/htmlStyles';
import { HtmlText } from '@/ui/html/HtmlText';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** A forecast from the site's lottery forum; what came true in it stands out. */
export const LiveLotteryListItemLottery = memo(function LiveLotteryListItemLottery({
  data: { title, postContent },
}: {
  data: LotteryBettingPost;
}) {
  return (
    <View style={styles.card} testID="betting-post">
      <Text style={styles.title}>{title}</Text>
      {!!postContent && (
        <HtmlText
          html={withWonMarks(postContent)}
          width={BODY_WIDTH}
          tagStyles={HTML_STYLE_CHANG_LOTTERY}
          fontSize={16}
          lineHeight={24}
        />
      )}
    </View>
  );
});

/**
 * Matches a span with whatever attributes, but only if 中奖 is all it contains; longer texts with
 * that word stay as they are. Backslashes are gone by then, so a closing tag stored as <\/span> is
 * found too.
 */
const WON = /<span[^<>]*>中奖<\/span>/g;
const WON_BADGE = '<span style="background-color: #FF3B3B; color: #FFFFFF; font-weight: 500">&nbsp;中奖&nbsp;</span>';

/** Stored posts may carry escaped quotes, and mark a hit by a span of its own. */
const withWonMarks = (html: string) => html.replaceAll('\\', '').replace(WON, WON_BADGE);

const WIDTH = 710;
const PADDING = 20;
/**
 * The body gets 710 - 2 * 20 = 670 design units, converted here because this number does not pass
 * through scaled.
 */
const BODY_WIDTH = calculateResponsiveWidth(WIDTH - 2 * PADDING);

const styles = scaled({
  card: {
    width: WIDTH,
    marginTop: 20,
    padding: PADDING,
    alignSelf: 'center',
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  title: { marginBottom: 8, fontSize: 36, lineHeight: 49, color: colors.primary },
});
