import { makeAutoObservable } from 'mobx';

import { toggled } from '@/lib/toggled';

/** What somebody picks from a list, in the order of the taps. */
export class OrderedChoice<T> {
  items: T[] = [];

  constructor(private most = Infinity) {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /** 1 for what was picked first, 0 for what isn't picked. */
  placeOf(item: T) {
    return this.items.indexOf(item) + 1;
  }

  /** Picks an item, unless there are enough, or gives it up: those behind it move up. */
  toggle(item: T) {
    this.items = toggled(this.items, item, this.most);
  }

  clear() {
    this.items = [];
  }
}
