import { observable, runInAction } from 'mobx';

/** So many values are kept; beyond that the oldest go. */
const MOST = 1000;

let moments = 0;

/** Numbers the requests in their order: each call returns a greater number. */
export const moment = () => ++moments;

/**
 * Values from the services, by key. Components that read one are drawn again when it changes. A late answer never
 * replaces the value of a later request.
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
