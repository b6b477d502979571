import { useEffect, useMemo, useState } from 'react';

import { list } from '@/lib/read';
import { forumPost, type GallerySeriesItem, type Outcome, unanswered } from '@/lib/records';
import { entryUrl } from '@/services/apiTable';
import { ask, attempt, get } from '@/services/client';
import { MarkStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';

import { type GalleryRow, galleryRows, titled } from './galleryRows';
import { useSteps } from './useSteps';

const NO_MENU = '獲取分類失敗';
const NO_SERIES = '獲取美女图库列表失敗';

/** The series of the gallery, and the posts of one series whose titles contain `words`. */
export function useGallery(words: string) {
  const menu = useLoad(loadMenu);
  const [chosen, setChosen] = useState<GallerySeriesItem>();
  const first = menu.data?.[0];
  const series = chosen ?? first;
  const posts = useLoad(series && (() => loadSeries(series)), series?.seriesCode);
  const all = posts.data;
  const found = useMemo(() => titled(all ?? [], words), [all, words]);

  // The posts come from a copy for all users, whose counts may be old: load the latest.
  useEffect(() => {
    if (all?.length) void MarkStore.lookUpCounts(all);
  }, [all]);
  useOnReturn(() => found.length && MarkStore.lookUpCounts(found));

  const reload = async () => {
    if (!(await posts.reload())) VelToast.toast(NO_SERIES);
  };
  /** Chooses a series; the current one is reloaded. */
  const choose = (wanted: GallerySeriesItem) =>
    wanted.seriesCode === series?.seriesCode ? void reload() : setChosen(wanted);

  /** Begins again with the first series. */
  const refresh = async () => {
    if (!(await menu.reload())) return false;
    if (series?.seriesCode === first?.seriesCode) void reload();
    setChosen(undefined);
    return true;
  };

  const awaited = menu.data ? posts : menu;
  const pages = {
    ...useSteps(found),
    keyOf: ({ id }: GalleryRow) => id,
    loading: awaited.loading,
    failed: awaited.failed && !awaited.data,
    retry: awaited.reload,
    refresh,
  };
  return { menu: menu.data ?? [], series, choose, pages, failedText: menu.data ? NO_SERIES : NO_MENU };
}

/** A gallery without any series counts as a failure. */
async function loadMenu(): Promise<Outcome<GallerySeriesItem[]>> {
  const outcome = await ask('kvGirlsForumList');
  if (!outcome.ok) return outcome;
  const forums = outcome.data ?? [];
  if (!forums.length) return unanswered();
  return {
    ok: true,
    data: forums.map(({ forumId, forumName = '' }) => ({ seriesCode: forumId, seriesName: forumName })),
  };
}

async function loadSeries({ seriesCode, seriesName }: GallerySeriesItem): Promise<Outcome<GalleryRow[]>> {
  const outcome = await attempt(get(entryUrl('kvGirlsList', seriesCode), undefined, list(forumPost)));
  return outcome.ok ? { ok: true, data: galleryRows(outcome.data ?? [], seriesName) } : outcome;
}
