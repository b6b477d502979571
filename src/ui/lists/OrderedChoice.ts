import { makeAutoObservable } from 'mobx';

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
    if (this.items.includes(item)) this.items = this.items.filter(other => other !== item);
    else if (this.items.length < this.most) this.items = [...this.items, item];
  }

  clear() {
    this.items = [];
  }
}
