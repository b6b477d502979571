import { staticImages } from './staticImages';

/** The built-in picture under a path such as "login/icon_selected.png", or the empty text when there is none. */
export const getImage = (path: string): number | '' => (Object.hasOwn(staticImages, path) ? staticImages[path]! : '');
