import { observable, runInAction } from 'mobx';

/** What was learned longest ago is forgotten beyond this. */
const MOST = 1000;

let moments = 0;

/** Moments only have an order: of two, the later one is greater. */
export const moment = () => ++moments;

/**
 * What has been learned, by key; whoever draws it draws anew when it changes. It is as old as the question that brought
 * it: an answer changes nothing that was learned after it was asked for.
 */
export class Known<T> {
  private entries = observable.map<string, { value: T; since: number }>({}, { deep: false });

  get = (key: string) => this.entries.get(key)?.value;

  set(key: string, value: T, since = moment()) {
    const { entries } = this;
    if ((entries.get(key)?.since ?? 0) > since) return;
    runInAction(() => {
      entries.delete(key);
      entries.set(key, { value, since });
      const [oldest = key] = entries.keys();
      if (entries.size > MOST) entries.delete(oldest);
    });
  }
}
