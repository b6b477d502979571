/** A share from 0 to 1 in per cent: "37.5" for 0.375. The inner rounding removes errors of floating-point numbers. */
export const percentText = (rate = 0) => String(Math.round(Number((rate * 10_000).toFixed(6))) / 100);
