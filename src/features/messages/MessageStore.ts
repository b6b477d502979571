import { makeAutoObservable } from 'mobx';

import { givePage } from '@/stores';
import { pagesOf } from '@/ui/lists/pagesOf';

/** How many messages of a kind wait to be read. */
export type UnreadCounts = { unreadFavorate?: number; newFollow?: number; comment?: number };

/** The counts on the message tab, and the pages of two of its lists. */
export class MessageStore {
  /** No service tells them yet. */
  unread: UnreadCounts = {};

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  favoritesAndLikesRequest(page: number) {
    return givePage(pagesOf('favoritesAndLikesRequest')(page));
  }

  getUserActivityRequest(page: number) {
    return givePage(pagesOf('getUserActivityRequest', {}, 20)(page));
  }
}

export const messageStore = new MessageStore();
