import { list, text } from '@/lib/read';
import type { ForumPostRecord } from '@/lib/records';
import { readTime } from '@/lib/times';

/** A post of the gallery as its cards show it. */
export type GalleryRow = ForumPostRecord & { imgPath?: string; categoryName?: string };

/** Those whose time can't be read stand last. */
const timeOf = ({ postTime }: ForumPostRecord) => readTime(postTime) || 0;

/** The posts of a series, newest first. */
export const galleryRows = (posts: ForumPostRecord[], categoryName: string): GalleryRow[] =>
  [...posts]
    .sort((a, b) => timeOf(b) - timeOf(a))
    .map(post => ({ id: post.postId, imgPath: picturesOf(post)[0], categoryName, ...post }));

export function titled(rows: GalleryRow[], words: string) {
  const wanted = words.trim().toLowerCase();
  return wanted ? rows.filter(({ title }) => title?.toLowerCase().includes(wanted)) : rows;
}

/** The stored paths of a post's pictures. Older posts keep them in a list of their own, as texts or records. */
export function picturesOf({ attachments = [], img }: ForumPostRecord): string[] {
  const attached = attachments.flatMap(({ url }) => url || []);
  return attached.length ? attached : (list(pathIn)(img) ?? []);
}

const pathIn = (entry: unknown) => text(entry) || text((entry as { url?: unknown } | null)?.url) || undefined;
