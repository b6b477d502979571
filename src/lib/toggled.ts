/** Adds an item to a list, or removes it. A list with `most` items takes no more. */
export function toggled<T>(items: T[], item: T, most = Infinity) {
  if (items.includes(item)) return items.filter(other => other !== item);
  return items.length < most ? [...items, item] : items;
}
