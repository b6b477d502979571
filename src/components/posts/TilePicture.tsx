import noPicture from '@assets/ad_image/Default_Bg.png';
import { useState } from 'react';

import { isEmptyStr } from '@/lib/texts';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { calculateResponsiveWidth } from '@/ui/sizing';

/** How high the built-in picture is for its width. */
const NO_PICTURE_SHAPE = 1 / 2;

/** The picture of a tile among others in two columns, as high as it is by itself; square until that is known. */
export function TilePicture({ path }: { path?: string }) {
  const [shape, setShape] = useState(isEmptyStr(path) ? NO_PICTURE_SHAPE : 1);
  return (
    <VelAsyncImage
      imagePath={path}
      defaultImage={noPicture}
      style={{ height: calculateResponsiveWidth(360 * shape) }}
      onLoad={({ width, height }) => width && height && setShape(height / width)}
    />
  );
}
