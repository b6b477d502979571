import { Image, type ImageProps } from 'expo-image';

export type DataPictureProps = Pick<ImageProps, 'style' | 'contentFit' | 'alt' | 'recyclingKey'> & {
  /** The picture itself, as a data address; empty until it is there. */
  picture: string;
  defaultImage: number;
  onLoad?: (size: { width: number; height: number }) => void;
};

/** Shows a picture that is held as text. It stays off the disk. */
export const DataPicture = ({ picture, defaultImage, onLoad, ...view }: DataPictureProps) => (
  <Image
    {...view}
    source={picture || defaultImage}
    cachePolicy="memory"
    onLoad={onLoad && picture ? ({ source }) => onLoad(source) : undefined}
  />
);
