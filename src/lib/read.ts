import type { PagedList } from './records/reply';
import { plainLine } from './texts';

/**
 * Readers check what a service has sent and turn it into the expected type, so that no screen gets odd values. A reader
 * returns undefined for a value that it can't use.
 */
export type Reader<T> = (value: unknown) => T | undefined;

/** Services write some texts as numbers. */
export const text: Reader<string> = value =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : undefined;

/** A title: some come as HTML, or in several lines. */
export const line: Reader<string> = value => {
  const found = text(value);
  // Most are plain, and lists are long.
  return found && /[<&\s]/.test(found) ? plainLine(found) : found;
};

/** A number, also one that is written as a text. */
export const number: Reader<number> = value => {
  const found = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof found === 'number' && !Number.isNaN(found) ? found : undefined;
};

/** For values that arrive as a number or as a text, and stay as they are. */
export const textOrNumber: Reader<string | number> = value =>
  typeof value === 'string' || typeof value === 'number' ? value : undefined;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  !!value && typeof value === 'object' && !Array.isArray(value);

/**
 * Reads the named fields of a record; the others stay as they came. Without one of the `needed` fields the result is
 * undefined. A record without odd values stays the same object.
 */
export const record =
  <T extends object>(fields: { [K in keyof T]?: Reader<T[K]> }, ...needed: (keyof T & string)[]): Reader<T> =>
  value => {
    if (!isRecord(value)) return undefined;
    let taken = value;
    for (const [name, read] of Object.entries(fields) as [string, Reader<unknown>][]) {
      const found = read(value[name]);
      if (found === value[name]) continue;
      if (taken === value) taken = { ...value };
      taken[name] = found;
    }
    return needed.every(name => (taken[name] ?? '') !== '') ? (taken as T) : undefined;
  };

/** A list without the entries that can't be read. */
export const list =
  <T>(entry: Reader<T>): Reader<T[]> =>
  value => {
    if (!Array.isArray(value)) return undefined;
    const entries = value.map(entry);
    if (entries.every((found, index) => found !== undefined && found === value[index])) return value as T[];
    return entries.filter(found => found !== undefined);
  };

/** The values of a record, or the entries of a list, as a list. */
export const values =
  <T>(entry: Reader<T>): Reader<T[]> =>
  value =>
    list(entry)(isRecord(value) ? Object.values(value) : value);

/** A record that holds the same kind of value under each of its keys. */
export const table =
  <T>(entry: Reader<T>): Reader<Record<string, T>> =>
  value =>
    isRecord(value)
      ? Object.fromEntries(
          Object.entries(value).flatMap(([key, each]) => {
            const found = entry(each);
            return found === undefined ? [] : [[key, found]];
          }),
        )
      : undefined;

/** One page of a list, as the business services send it. */
export const paged =
  <T>(entry: Reader<T>): Reader<PagedList<T>> =>
  value =>
    isRecord(value)
      ? {
          ...value,
          list: list(entry)(value.list),
          total: number(value.total),
          sent: Array.isArray(value.list) ? value.list.length : 0,
        }
      : undefined;
