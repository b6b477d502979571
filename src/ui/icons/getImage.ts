import { staticImages } from './staticImages';

export type PicturePath = keyof typeof staticImages;

/** The built-in picture under a path that comes from outside, or the empty text when there is none. */
export const findImage = (path: string): number | '' =>
  Object.hasOwn(staticImages, path) ? staticImages[path as PicturePath] : '';

/**
 * The built-in picture under a path such as "login/icon_selected.png". It brings all of them with it: a screen that
 * always shows the same one imports just that, as `@assets/login/icon_selected.png`.
 */
export const getImage: (path: PicturePath) => number | '' = findImage;
