/** The month that lies some months after a day, the month as two digits. */
export function monthAfter(day: Date, months: number) {
  const first = new Date(day.getFullYear(), day.getMonth() + months, 1);
  return { year: first.getFullYear(), month: String(first.getMonth() + 1).padStart(2, '0') };
}

/** A month's days, and how many places stay empty before them in a week that begins on Monday. */
export function monthDays(year: number, month: string) {
  const length = new Date(year, Number(month), 0).getDate();
  const blanks = (new Date(year, Number(month) - 1, 1).getDay() + 6) % 7;
  return { blanks, days: Array.from({ length }, (_, index) => index + 1) };
}
