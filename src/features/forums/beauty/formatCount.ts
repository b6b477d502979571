/** A count in few characters, rounded: 12345 is "1.2W". */
export const formatCount = (count: number) => (count >= 10_000 ? `${(count / 10_000).toFixed(1)}W` : String(count));
