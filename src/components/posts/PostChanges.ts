import { observable, runInAction } from 'mobx';

import { addEventListener } from '@/lib/events';
import { newest } from '@/lib/newest';
import type { ApiReply, ForumPostRecord, YesNoFlag } from '@/lib/records';
import { request } from '@/services/client';

type Counts = Pick<ForumPostRecord, 'likeCount' | 'threadCount' | 'replyCount' | 'favoriteCount' | 'readCount'>;

/**
 * What is known of a list's posts beyond their rows: whether the user follows their authors, and their latest counts.
 * A card that shows `applyTo(post)` draws itself anew when one of them changes.
 */
export class PostChanges {
  private follows = observable.map<string, YesNoFlag>();
  private counts = observable.map<string, Counts>();
  private latest = newest();

  applyTo(post: ForumPostRecord): ForumPostRecord {
    const isFollow = this.follows.get(String(post.postUserId)) ?? post.isFollow;
    return { ...post, ...this.counts.get(String(post.id)), isFollow };
  }

  setFollow(userId: string, isFollow: YesNoFlag) {
    runInAction(() => this.follows.set(String(userId), isFollow));
  }

  /** Asks for both, for rows from a list that is the same for everybody. Only the newest question counts. */
  async ask(posts: ForumPostRecord[]) {
    const isNewest = this.latest();
    if (!posts.length) return;
    const targetUserIdList = [...new Set(posts.map(({ postUserId }) => postUserId))];
    const ids = posts.map(({ id, postType }) => ({ id, type: postType }));
    await Promise.all([
      rowsOf(request('relationshipBatchGetList', { targetUserIdList, direct: '1' }), relations => {
        if (!isNewest()) return;
        for (const { targetUserId, relationFlag } of relations) {
          this.follows.set(String(targetUserId), ['1', '2'].includes(String(relationFlag)) ? 'y' : 'n');
        }
      }),
      rowsOf(request('bbsForumPostTopicCountInfo', ids), entries => {
        if (!isNewest()) return;
        for (const { id, ...counts } of entries) this.setCounts(id, counts);
      }),
    ]);
  }

  /** The comments go by another name in lists. */
  private setCounts(id: string, counts: Counts) {
    this.counts.set(String(id), { ...counts, replyCount: counts.threadCount });
  }

  /** Hears what the details of posts report, until the returned function is called. */
  listen() {
    const subscriptions = [
      addEventListener('DETAIL_NOTE_STATUS_CHANGES', change => {
        if (change?.postUserId) this.setFollow(change.postUserId, change.isFollow);
      }),
      addEventListener('DETAIL_BOTTOM_NUM_CHANGES', change => {
        if (!change?.postId) return;
        const { postId, ...counts } = change;
        runInAction(() => this.setCounts(postId, counts));
      }),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }
}

/** The rows stay as they are when this can't be had. */
async function rowsOf<T>(call: Promise<ApiReply<T[]>>, take: (rows: T[]) => void) {
  const reply = await call.catch(() => undefined);
  const rows = reply?.data;
  if (Array.isArray(rows)) runInAction(() => take(rows));
}
