/*
 * Encodes one blank picture in several formats and checks that `pictureShape` finds height over
 * width, or nothing for WebP and SVG.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';

import { pictureShape } from './pictureShape';

it('reads the shape of JPEG and PNG pictures, whatever stands before the size', async () => {
  const picture = sharp({ create: { width: 300, height: 700, channels: 3, background: '#FFFFFF' } });
  // The 10,000 characters of EXIF text put a long section before the frame, which must be skipped
  // by its length.
  const cases = {
    jpeg: picture.clone().jpeg(),
    progressive: picture.clone().jpeg({ progressive: true }),
    described: picture
      .clone()
      .withExif({ IFD0: { ImageDescription: 'text '.repeat(2000) } })
      .jpeg(),
    png: picture.clone().png(),
  };
  for (const [name, file] of Object.entries(cases)) {
    const address = `data:image/x;base64,${(await file.toBuffer()).toString('base64')}`;
    expect(pictureShape(address), name).toBeCloseTo(7 / 3);
  }
  const webp = (await picture.clone().webp().toBuffer()).toString('base64');
  expect(pictureShape(`data:image/webp;base64,${webp}`)).toBeUndefined();
  // Without `;base64,` the search gives -1, so `data` is 7 and nothing is decoded.
  expect(pictureShape('data:image/svg+xml,<svg/>')).toBeUndefined();
});
