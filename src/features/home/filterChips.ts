import type { GalleryFilterParams } from '@/components/newspapers/galleryOptions';
import { CommonString } from '@/lib/constants';

/** What a filter asks for, in words: its issue, its colours, its tags. The menu shows the series. */
export function chipsOf({ issue, isColorfulType, tagSelected = [] }: GalleryFilterParams) {
  const { ColorAll, ColorColorful, ColorBW, PeriodPrefix, PeriodSuffix } = CommonString;
  return [
    ...(issue ? [PeriodPrefix + issue + PeriodSuffix] : []),
    ...(isColorfulType === ColorAll ? [ColorColorful, ColorBW] : isColorfulType ? [isColorfulType] : []),
    ...tagSelected.map(({ text }) => text),
  ];
}
