/** On a desktop the app is as wide as a phone. */
export const windowWidth = Math.min(globalThis.innerWidth ?? 375, 430);
export const windowHeight = globalThis.innerHeight ?? 812;
