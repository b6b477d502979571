/*
 * Draws numbered tabs as a row of rounded, filled buttons. The looks stand after the spread props,
 * so they replace those that a caller passes, while titles, choice and handler go through
 * unchanged.
 */
import type { ComponentProps } from 'react';

import { colors } from '@/lib/colors';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';

import { NumberedTabs } from './NumberedTabs';

/** The periods that a list can be narrowed to. */
export const PeriodBar = (props: ComponentProps<typeof NumberedTabs>) => <NumberedTabs {...props} looks={looks} />;

const looks = scaled({
  row: { height: 96, alignItems: 'center', gap: 16, paddingHorizontal: 28 },
  tab: { height: 56, borderRadius: 28, backgroundColor: colors.field },
  chosenTab: { backgroundColor: ColorConfig.findColor('lottery_chose') },
  title: { fontSize: 26, color: colors.textSoft },
  chosenTitle: { fontWeight: '500', color: colors.primary },
  line: { height: 0 },
});
