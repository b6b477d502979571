/** The periods that a list can be narrowed to, by their place in its bar. The first one has no limits. */
const MONTHS = [0, 1, 6, 12];

/** Where a period begins and ends for a list that is asked for at `now`; nothing when it has no bounds. */
export function boundsOf(period: number, now: number): [start?: number, end?: number] {
  const months = MONTHS[period];
  return months ? [monthsBefore(now, months), now] : [];
}

/** The same day and time so many months earlier. A month without that day gives its last one. */
export function monthsBefore(time: number, months: number) {
  const date = new Date(time);
  const day = date.getDate();
  date.setMonth(date.getMonth() - months);
  if (date.getDate() !== day) date.setDate(0);
  return date.getTime();
}
