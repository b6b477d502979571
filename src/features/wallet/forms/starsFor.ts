/** The whole stars that points buy. Rounds first, since 100 times 0.29 is slightly less than 29 for the computer. */
export const starsFor = (points: number, ratio: number) => Math.floor(Number((points * ratio).toPrecision(15)));
