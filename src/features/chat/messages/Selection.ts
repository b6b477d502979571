import { makeAutoObservable, runInAction } from 'mobx';
import type { View } from 'react-native';

import type { ChatMessage } from '@/lib/records';

/** Where a bubble or card stands within the list, in points. */
export type MessageMenuAnchor = {
  x: number;
  y: number;
  width: number;
  height: number;
  hostWidth: number;
  hostHeight: number;
};

type Box = [x: number, y: number, width: number, height: number];

const measure = (view: View) => new Promise<Box>(resolve => view.measureInWindow((...box: Box) => resolve(box)));

/** The message that was tapped. Its menu shows until the next tap. */
export class Selection {
  message: ChatMessage | null = null;
  anchor: MessageMenuAnchor | null = null;
  /** The message that the list has just jumped to. */
  shakingKey: string | null = null;
  /** The view around the list. */
  host: View | null = null;

  constructor() {
    makeAutoObservable(this, { host: false }, { autoBind: true, deep: false });
  }

  /** Selects a message; a second tap deselects it. */
  async toggle(message: ChatMessage, view: View | null) {
    if (this.message === message) return this.clear();
    this.clear();
    if (!view || !this.host) return;
    this.message = message;
    const [[left, top, hostWidth, hostHeight], [x, y, width, height]] = await Promise.all([
      measure(this.host),
      measure(view),
    ]);
    runInAction(() => {
      // Another one may have been tapped meanwhile.
      if (this.message !== message) return;
      if (width > 0 && height > 0) this.anchor = { x: x - left, y: y - top, width, height, hostWidth, hostHeight };
      else this.message = null;
    });
  }

  shake(key: string | null) {
    this.shakingKey = key;
  }

  clear() {
    this.message = this.anchor = null;
  }
}
