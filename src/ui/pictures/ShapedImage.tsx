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
  const [known, learnShape, expected = usualShape] = useShape(path);
  const shape = known ?? expected;
  return (
    <VelAsyncImage
      imagePath={path}
      defaultImage={defaultImage}
      style={{ width: '100%', aspectRatio: 1 / shape }}
      onLoad={learnShape}
    />
  );
}
