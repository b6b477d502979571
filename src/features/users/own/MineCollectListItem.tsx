/*
 * Draws a kept newspaper or post as a row of picture, title, lottery and chevron. What it shows
 * and what a press does both come ready in the Marked row, so it need not know which of the two it
 * has.
 */
import noPicture from '@assets/ad_image/Default_Bg.png';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LotteryPill } from './LotteryPill';
import type { Marked } from './marked';

/** Something that the user keeps. */
export const MineCollectListItem = ({ row }: { row: Marked }) => (
  <Touchable exact style={styles.row} role="button" onPress={row.open}>
    <VelAsyncImage imagePath={row.picture} defaultImage={noPicture} contentPosition="top" style={styles.picture} />
    <Text style={styles.title} numberOfLines={2}>
      {row.title || '暫無標題'}
    </Text>
    <LotteryPill {...row.lottery} />
    <ChevronIcon size={calculateResponsiveWidth(40)} color={colors.disabled} />
  </Touchable>
);

/**
 * Only the title flexes: it takes the width that the picture, the pill and the chevron leave, and
 * grows when the pill draws nothing.
 */
const styles = scaled({
  row: {
    paddingVertical: 20,
    paddingLeft: 24,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.page,
  },
  picture: { width: 180, height: 140, borderRadius: 12, backgroundColor: colors.page },
  title: { flex: 1, fontSize: 30, lineHeight: 42, color: colors.text },
});
