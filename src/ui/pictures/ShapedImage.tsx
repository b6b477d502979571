import { useShape } from './useShape';
import { VelAsyncImage } from './VelAsyncImage';

type Props = {
  path?: string;
  defaultImage?: number;
  /** Its height by its width until it tells its own. */
  usualShape?: number;
  /** For photos, which may lose their edges. Others show whole even where the height stays a guess, on a slow line. */
  isPhoto?: boolean;
};

/** A picture as wide as its column and as high as it is itself. */
export function ShapedImage({ path = '', defaultImage, usualShape = 1, isPhoto }: Props) {
  const [shape, learnShape, expected] = useShape(path, usualShape);
  return (
    <VelAsyncImage
      imagePath={path}
      defaultImage={defaultImage}
      contentFit={isPhoto ? 'cover' : 'contain'}
      placeholderContentFit="cover"
      contentPosition="top"
      style={{ width: '100%', aspectRatio: 1 / (shape ?? expected) }}
      onLoad={learnShape}
    />
  );
}
