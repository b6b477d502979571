/*
 * Loads the user's posts on the last issue and copies one part of a chosen post into the draft
 * through edit. Before replacing something already written it asks, and the post is remembered as
 * the source only after a copy has gone through.
 */
import { useState } from 'react';

import { CommonString } from '@/lib/constants';
import type { AttachmentRecord, ForumPostRecord, PickedPhoto } from '@/lib/records';
import { filterHTMLTag, isEmptyObject } from '@/lib/texts';
import { confirmed } from '@/platform/confirmed';
import { ask } from '@/services/client';
import { tellRefusal } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';

import { type ColoredText, plainText } from './coloredText';
import { type LoadKind, NAMES } from './LastIssuePost';
import { storedPictures } from './storedPictures';

type Copied = { title: string; body: ColoredText; photos: PickedPhoto[] };

/** What the user wrote on the last issue of a lottery, to be copied into a new post. */
export function useLastIssue(
  gameType: number | string | null | undefined,
  draft: Copied,
  edit: (change: Partial<Copied>) => void,
) {
  const [source, setSource] = useState<ForumPostRecord>();
  const { data: posts, reload } = useLoad(() => loadPosts(gameType), gameType);

  const copy = async (post: ForumPostRecord | null, kind: LoadKind) => {
    // The posts haven't loaded yet.
    if (!posts) {
      void reload();
      return VelToast.toast(CommonString.LoadMoreList);
    }
    // Has to follow the loading check: the buttons also pass null while posts is undefined, and
    // the user would wrongly hear that there are none.
    if (!post || isEmptyObject(post)) return VelToast.toast('上一期沒有發布帖子');
    // Only the part to be replaced counts, so copying a title into an empty title field doesn't
    // ask, even if the text is filled.
    const isFree = { title: !draft.title, content: !draft.body.text, pic: !draft.photos.length }[kind];
    const name = NAMES[kind];
    if (!isFree && !(await confirmed(`加载上期${name}`, `已填写的${name}将被替换。`))) return;
    if (kind === 'title') edit({ title: post.title ?? '' });
    // The copied text starts without colours and without earlier texts to undo to.
    if (kind === 'content') edit({ body: plainText(filterHTMLTag(post.postContent)) });
    if (kind === 'pic') edit({ photos: picturesOf(post) });
    setSource(post);
  };
  return { posts, source, copy };
}

async function loadPosts(gameType?: number | string | null) {
  const outcome = await ask('lastIssuePostRequest', {
    forumId: 'userPublic',
    postGametypeRef: gameType,
    page: 1,
    size: 10,
    sortOrder: 'DESC',
  });
  tellRefusal(outcome);
  // A missing list becomes an empty one, which copy treats as loaded.
  return outcome.ok ? ({ ok: true, data: outcome.data?.list ?? [] } as const) : outcome;
}

/**
 * Attachments of type 'v' are left out, and storedPictures drops empty paths.
 */
const picturesOf = ({ attachments = [] }: ForumPostRecord) =>
  storedPictures(attachments.flatMap(({ fileType, url }: AttachmentRecord) => (fileType === 'v' ? [] : url)));
