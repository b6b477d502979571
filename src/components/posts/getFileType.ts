const ENDINGS = {
  image: /\.(jpe?g|png|gif|webp|bmp)$/i,
  video: /\.(mp4|mov|avi|wmv|flv|mkv|webm)$/i,
};

/** What a stored path holds, by its ending. */
export function getFileType(path: unknown) {
  if (typeof path !== 'string') return 'unknown';
  if (ENDINGS.image.test(path)) return 'image';
  return ENDINGS.video.test(path) ? 'video' : 'unknown';
}
