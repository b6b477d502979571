import { observable, runInAction } from 'mobx';

/** So many values are kept; beyond that the oldest go. */
const MOST = 1000;

let moments = 0;

/** A number for the present moment: a later moment has a greater one. */
export const moment = () => ++moments;

/**
 * Values that services have told, by key. Components that read one are drawn again when it changes. Each value is as
 * old as the request that brought it: an answer that comes late never replaces what a later request has brought.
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
