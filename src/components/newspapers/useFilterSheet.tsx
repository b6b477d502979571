import { type ComponentProps, useCallback, useEffect, useRef, useState } from 'react';

import { laterPart } from '@/ui/screens/later';

import type { GallerySearchFilterHandle } from './GallerySearchFilter';

const FilterSheet = laterPart(() => import('./GallerySearchFilter'));

type Props = Omit<ComponentProps<typeof FilterSheet>, 'ref'>;

/** The filter sheet of a newspaper list, created when it first opens. Place it at the end of the screen. */
export function useFilterSheet(props: Props) {
  const [isWanted, want] = useState(false);
  const handle = useRef<GallerySearchFilterHandle | null>(null);
  // Loads the code of the sheet a while after the list, so that the first tap opens it at once.
  useEffect(() => {
    const timer = setTimeout(() => void FilterSheet.preload(), 3000);
    return () => clearTimeout(timer);
  }, []);
  const wantedSeries = useRef<string>(undefined);
  const openWhenMade = useCallback((sheet: GallerySearchFilterHandle | null) => {
    handle.current = sheet;
    sheet?.show(wantedSeries.current);
  }, []);

  return {
    /** Begins with a series chosen, if one is given. */
    open(seriesCode?: string) {
      wantedSeries.current = seriesCode;
      if (handle.current) handle.current.show(seriesCode);
      else want(true);
    },
    reset: () => handle.current?.resetAllData(),
    sheet: isWanted && <FilterSheet {...props} ref={openWhenMade} />,
  };
}
