/** The whole stars that points buy. A ratio such as 0.29 is a little less in the computer, and a hundred times that too. */
export const starsFor = (points: number, ratio: number) => Math.floor(Number((points * ratio).toPrecision(15)));
