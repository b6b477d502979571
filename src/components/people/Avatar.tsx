import head from '@assets/icon_head.png';
import type { ComponentProps } from 'react';

import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { calculateResponsiveWidth } from '@/ui/sizing';

type Props = Pick<ComponentProps<typeof VelAsyncImage>, 'defaultImage' | 'style' | 'alt'> & {
  /** The path under which the picture is stored. */
  path?: string | null;
  /** In design units. */
  size: number;
};

/** A person's picture in a circle; people without one all get the same head. */
export function Avatar({ path, size, defaultImage = head, style, alt }: Props) {
  const width = calculateResponsiveWidth(size);
  return (
    <VelAsyncImage
      imagePath={path}
      defaultImage={defaultImage}
      alt={alt}
      style={[{ width, height: width, borderRadius: width / 2 }, style]}
    />
  );
}
