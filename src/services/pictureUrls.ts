import { ImageHOST } from './settings';

/** The address of a stored picture on the plain picture host. */
export function getFullImageUrl(path?: string | null) {
  // A picture that is still in a temporary folder of the phone has no address yet.
  if (!path || (path.startsWith('file://') && path.includes('/tmp/'))) return '';
  return ImageHOST + path;
}
