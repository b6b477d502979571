/** Times as the services write them: in Beijing, wherever this machine stands. */

export const BEIJING = 8 * 3_600_000;

/** "2026-12-22 21:32:00". */
export const beijingText = (time: number) => new Date(time + BEIJING).toISOString().slice(0, 19).replace('T', ' ');
export const beijingYear = (time: number) => Number(beijingText(time).slice(0, 4));
