import { makeAutoObservable } from 'mobx';
import type { SetStateAction } from 'react';

import type { PickedPhoto } from '@/lib/records';

/** A comment that is being written. It stays when its bar is closed in between. */
export class CommentDraft {
  text = '';
  photos: PickedPhoto[] = [];

  /** One for each thing that is talked about: what was begun for one doesn't go out under another. */
  constructor(readonly key = '') {
    makeAutoObservable(this, { key: false }, { autoBind: true, deep: false });
  }

  setText(change: SetStateAction<string>) {
    this.text = typeof change === 'function' ? change(this.text) : change;
  }

  setPhotos(photos: PickedPhoto[]) {
    this.photos = photos;
  }

  /** It has gone out. Whoever has gone on writing meanwhile keeps that. */
  forget(sent: string) {
    if (this.text === sent) this.text = '';
    this.photos = [];
  }
}
