import { useShape } from './useShape';
import { VelAsyncImage } from './VelAsyncImage';

type Props = {
  path?: string;
  defaultImage?: number;
  /** Its height by its width until it tells its own. */
  usualShape?: number;
};

/** A picture as wide as its column and as high as it is itself. */
export function ShapedImage({ path = '', defaultImage, usualShape = 1 }: Props) {
  const [shape, learnShape, expected] = useShape(path, usualShape);
  return (
    <VelAsyncImage
      imagePath={path}
      defaultImage={defaultImage}
      // On a slow line its height may stay a guess: then it shows whole all the same.
      contentFit="contain"
      placeholderContentFit="cover"
      contentPosition="top"
      style={{ width: '100%', aspectRatio: 1 / (shape ?? expected) }}
      onLoad={learnShape}
    />
  );
}
