/** A share from 0 to 1 in per cent, "12.5" for one in eight. What lies just below a half by the way numbers are kept is one. */
export const percentText = (rate = 0) => String(Math.round(Number((rate * 10_000).toFixed(6))) / 100);
