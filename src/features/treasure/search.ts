import { useState } from 'react';

import type { SiteRecord } from '@/lib/records';

/** What the lists get from the search box that stands above them. */
export type SearchProps = {
  /** As it is typed. */
  searchText: string;
  /** Goes up with every tap on the search button. */
  searchTrigger: number;
};

/**
 * The text to filter by. It takes the typed text only when one of the occasions changes, such as a tap on the search
 * button.
 */
export function useSearchedText(text: string, ...occasions: unknown[]) {
  const [held, hold] = useState({ text, occasions });
  if (occasions.some((occasion, index) => occasion !== held.occasions[index])) hold({ text, occasions });
  return held.text;
}

/** The sites whose name holds a text; all for a blank one. */
export function sitesNamed(text: string, sites: SiteRecord[]) {
  const wanted = text.trim().toLowerCase();
  return wanted ? sites.filter(({ siteName }) => siteName?.toLowerCase().includes(wanted)) : sites;
}
