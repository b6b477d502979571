/** A list with an item more, or without it. A further one than `most` changes nothing. */
export function toggled<T>(items: T[], item: T, most = Infinity) {
  if (items.includes(item)) return items.filter(other => other !== item);
  return items.length < most ? [...items, item] : items;
}
