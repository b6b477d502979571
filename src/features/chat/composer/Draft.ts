import { makeAutoObservable } from 'mobx';
import type { SetStateAction } from 'react';

import { roomDraft } from '@/components/rooms/roomDraft';
import type { PickedPhoto } from '@/lib/records';

import { getMentionContext, withMention } from '../mentions/mentions';

/** What the user is about to say in a room. */
export class Draft {
  photos: PickedPhoto[] = [];
  isAlbumOpen = false;
  /** The panel of all that can be shared. */
  isInteractiveOpen = false;
  /** The list of names stays closed until something is typed. */
  private isPickerDismissed = true;

  constructor(private readonly roomId: string) {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /** The text is still there when the user comes back to the room. */
  get text() {
    return roomDraft(this.roomId).text;
  }

  /** The mention that is being typed, unless its list of names was closed. */
  get mention() {
    return this.isPickerDismissed ? null : getMentionContext(this.text);
  }

  setText(change: SetStateAction<string>) {
    roomDraft(this.roomId).setText(change);
    this.isPickerDismissed = false;
  }

  insertMention(nickname: string) {
    this.setText(withMention(this.text, nickname));
  }

  /** Closes the list of names until something else is typed. */
  dismissMentionPicker() {
    this.isPickerDismissed = true;
  }

  setPhotos(photos: PickedPhoto[]) {
    this.photos = photos;
  }

  toggleInteractive() {
    this.closeAlbum();
    this.dismissMentionPicker();
    this.isInteractiveOpen = !this.isInteractiveOpen;
  }

  closeInteractive() {
    this.isInteractiveOpen = false;
  }

  toggleAlbum() {
    this.dismissMentionPicker();
    if (this.isAlbumOpen) this.closeAlbum();
    else this.isAlbumOpen = true;
  }

  closeAlbum() {
    this.isAlbumOpen = false;
    this.photos = [];
  }

  /** The panels close; the text stays. */
  closePanels() {
    this.closeAlbum();
    this.closeInteractive();
    this.dismissMentionPicker();
  }
}
