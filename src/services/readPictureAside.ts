/** Reads a picture without holding up what is drawn meanwhile. The phone deciphers beside the app by itself. */
export { readPicture as readPictureAside } from './readPicture';
