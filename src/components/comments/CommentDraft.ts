import { makeAutoObservable } from 'mobx';
import type { SetStateAction } from 'react';

import type { PickedPhoto } from '@/lib/records';
import { UserStore } from '@/stores';

const drafts = new Map<string, CommentDraft>();

/**
 * The unsent comment on something. It is kept when its bar or its screen closes. A guest's comment goes to the next
 * user who signs in.
 */
export function commentDraft(thing: string) {
  const [own, guests] = [`${UserStore.writer} ${thing}`, ` ${thing}`];
  const begun = drafts.get(guests);
  const draft = (begun?.text ? begun : drafts.get(own)) ?? new CommentDraft();
  drafts.delete(guests);
  drafts.set(own, draft);
  return draft;
}

/** A comment that is being written. */
export class CommentDraft {
  text = '';
  photos: PickedPhoto[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  setText(change: SetStateAction<string>) {
    this.text = typeof change === 'function' ? change(this.text) : change;
  }

  setPhotos(photos: PickedPhoto[]) {
    this.photos = photos;
  }

  /** The text was sent. What the user has typed since stays. */
  forget(sent: string) {
    if (this.text === sent) this.text = '';
    this.photos = [];
  }
}
