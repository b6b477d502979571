import type { PickedPhoto } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';

/** Pictures that the host has already: they go out by their paths. */
export const storedPictures = (paths: (string | undefined)[]): PickedPhoto[] =>
  paths.filter(path => !isEmptyStr(path)).map(imgPath => ({ uri: '', type: '', fileName: '', imgPath }));
