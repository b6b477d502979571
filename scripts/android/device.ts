import '../../sandbox/sameDay';

// The time zone in which the app's users live.
process.env.TZ = 'Asia/Shanghai';

/** The phone that is drawn, in points. Many are 411.43 wide, a few 320. */
export const WINDOW = { width: Number(process.env.WIDTH ?? 360), height: Number(process.env.HEIGHT ?? 780) };
/** Pixels for each point: `SCALE=2` makes it a cheap phone. */
export const SCALE = Number(process.env.SCALE ?? 3);
/** What the system's bars cover; the app draws beneath them. */
export const INSETS = { top: 24, right: 0, bottom: 24, left: 0 };
/** The user's font size. With a large one, texts that wrongly follow it are easy to see. */
export const FONT_SCALE = Number(process.env.FONT_SCALE ?? 1);
/** How high the keyboard stands above the lower bar. */
export const KEYBOARD = Number(process.env.KEYBOARD ?? 280);
