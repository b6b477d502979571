/*
 * Builds a whole page from one paged table; the caller brings the request, the headings, the
 * widths and the way to draw a row. tablePages turns the request into pages and usePages gathers
 * them for the list.
 */
import type { ReactElement } from 'react';

import { type CampaignEntry, type Outcome, reasonOf } from '@/lib/records';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';

import { tablePages } from './tablePages';
import { TableRow } from './TableRow';

type Props = {
  title: string;
  /**
   * Must pass page and size on to the server: a full page of 10 rows is taken to mean that more
   * follow, while 7 rows end the list.
   */
  load: (paging: { page: number; size: number }) => Promise<Outcome<{ list?: CampaignEntry[] }>>;
  headings: string[];
  widths: readonly number[];
  renderRow: (row: CampaignEntry, index: number) => ReactElement;
};

/** A page that is one table, under headings that stay. */
export function CampaignTable({ title, load, headings, widths, renderRow }: Props) {
  const pages = usePages(tablePages(load), { keyOf: ({ predictId }) => predictId });
  // The headings wait for rows or for the end of the list, so none stand above a first load or its
  // failure.
  return (
    <CommonPageLayout title={title} scrollEnabled={false}>
      {(pages.rows.length > 0 || pages.ended) && <TableRow isHead texts={headings} widths={widths} />}
      <PageList
        pages={{ ...pages, refresh: undefined }}
        failedText={`加载失败：${reasonOf(pages.failure)}`}
        renderItem={({ item, index }) => renderRow(item, index)}
      />
    </CommonPageLayout>
  );
}
