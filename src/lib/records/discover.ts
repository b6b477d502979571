import { line, record, text, textOrNumber } from '../read';
import type { Count } from './forums';

/** What is worth seeing: a post ("post") or a newspaper ("np"). Other kinds may come and are not shown. */
export type DiscoverFeedItem = {
  type?: string;
  id?: string;
  userId?: string;
  /** The forum of a post; "myForum" holds what people write about newspapers. */
  bbsId?: string;
  /** The stored path of a picture or a video. */
  img?: string;
  title?: string;
  /** Plain or HTML. */
  content?: string;
  avatar?: string;
  nickname?: string;
  seriesName?: string;
  likeCount?: Count;
};

export const discoverFeedItem = record<DiscoverFeedItem>({
  type: text,
  id: text,
  userId: text,
  bbsId: text,
  img: text,
  title: line,
  content: text,
  avatar: text,
  nickname: text,
  seriesName: text,
  likeCount: textOrNumber,
});
