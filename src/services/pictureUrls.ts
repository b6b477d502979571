import { getEncryptImage } from './encipheredPictures';
import { ImageHOST } from './settings';

/** The address of a stored picture on the plain picture host. */
export function getFullImageUrl(path?: string | null) {
  // A picture that is still in a temporary folder of the phone has no address yet.
  if (!path || (path.startsWith('file://') && path.includes('/tmp/'))) return '';
  return ImageHOST + path;
}

type Options = {
  encrypt?: boolean;
  /** The size that is wanted. */
  width?: number;
  height?: number;
  signal?: AbortSignal;
  /** The source may end when the picture is kept no longer. */
  whileKept?: boolean;
};

/**
 * A stored picture, deciphered, as a source for a picture view; nothing when it can't be loaded or is no longer wanted.
 */
export async function getFullImageUrlNew(path?: string | null, options: Options = {}) {
  const { encrypt = true, width = 0, height = 0, signal, whileKept } = options;
  if (!path || signal?.aborted) return '';
  if (!encrypt) return getFullImageUrl(path);
  return new Promise<string>(resolve => {
    const giveUp = () => resolve('');
    signal?.addEventListener('abort', giveUp);
    getEncryptImage({ path, encrypt, width, height, whileKept })
      .then(resolve, giveUp)
      .finally(() => signal?.removeEventListener('abort', giveUp));
  });
}
