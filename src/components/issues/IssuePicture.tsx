import noPicture from '@assets/common/Default_Bg.png';
import nothing from '@assets/mine/starEmpty.png';
import { Image } from 'expo-image';
import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';

import { isEmptyStr } from '@/lib/texts';
import { keptInAnySize } from '@/services/encipheredPictures';
import { getFullImageUrl } from '@/services/pictureUrls';
import { Touchable } from '@/ui/buttons/Touchable';
import { RetryLine } from '@/ui/lists/RetryLine';
import { VelToast } from '@/ui/overlays/Toast';
import { PictureViewer } from '@/ui/pictures/PictureViewer';
import { useShape } from '@/ui/pictures/useShape';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { downloadImageToAlbum } from '@/ui/sharing/saveToAlbum';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

/** Lets the screen download the picture, since the button stands in a separate bar. */
export type PictureHandle = { downloadAction: () => void };

type Props = {
  ref?: Ref<PictureHandle>;
  path?: string;
  /** The path is still being loaded. */
  loading?: boolean;
  emptyText?: string;
  /** Set after a failure, when there may be a picture. */
  onRetry?: () => void;
  /** The toast when there is no picture to download; without it there is no toast. */
  missingText?: string;
};

const WIDTH = 710;
/** Height by width, until the picture's own shape is known or when it can't be loaded. */
const USUAL_SHAPE = 330 / WIDTH;

/** The picture of a newspaper issue, as wide as its card. A tap opens it over the whole screen. */
export function IssuePicture({ ref, path = '', loading, emptyText = '暂无图纸', onRetry, missingText }: Props) {
  const [isOpen, setOpen] = useState(false);
  const isMissing = isEmptyStr(path);
  const [shape, learnShape, expected] = useShape(path, USUAL_SHAPE);
  // Another issue starts with the shape of this picture, since newspapers keep their format.
  const [lastShape, setLastShape] = useState(expected);
  if (shape && shape !== lastShape) setLastShape(shape);
  const address = getFullImageUrl(path);

  useImperativeHandle(ref, () => ({
    downloadAction() {
      if (isMissing) {
        if (missingText) VelToast.toast(missingText);
      } else if (address) void downloadImageToAlbum(address);
      else VelToast.toast('图片路径无效，无法下载');
    },
  }));

  if (isMissing && !loading) {
    return (
      <View style={styles.empty}>
        <Image source={nothing} style={styles.nothing} />
        {onRetry ? <RetryLine onRetry={onRetry} /> : <Text style={styles.text}>{emptyText}</Text>}
      </View>
    );
  }
  return (
    <>
      <Touchable
        exact
        disabled={isMissing}
        role="button"
        aria-label="查看图片"
        style={{ height: calculateResponsiveWidth(WIDTH * (shape ?? lastShape)) }}
        onPress={() => setOpen(true)}
      >
        {isMissing ? (
          <Spinner style={styles.picture} />
        ) : (
          // Each picture has a view of its own: a late event of the previous picture can't change this one.
          <SharpPicture key={path} path={path} onShape={learnShape} />
        )}
      </Touchable>
      <PictureViewer
        visible={isOpen}
        pictures={[address]}
        onClose={() => setOpen(false)}
        onSave={picture => void downloadImageToAlbum(picture)}
      />
    </>
  );
}

type SharpProps = { path: string; onShape: (size: { width: number; height: number }) => void };

/** Shows the smaller picture from a list until the sharp one has loaded. */
function SharpPicture({ path, onShape }: SharpProps) {
  const [held] = useState(() => keptInAnySize(path)?.address);
  const [state, setState] = useState<'loading' | 'here' | 'failed'>('loading');
  return (
    <>
      <VelAsyncImage
        imagePath={path}
        defaultImage={held ? { uri: held } : state === 'failed' ? noPicture : undefined}
        contentFit="fill"
        style={styles.picture}
        onLoad={size => {
          onShape(size);
          setState('here');
        }}
        onError={() => setState('failed')}
      />
      {state === 'loading' && !held && <Spinner style={styles.picture} />}
    </>
  );
}

const styles = scaled({
  picture: { position: 'absolute', inset: 0 },
  empty: { height: 330, alignItems: 'center', justifyContent: 'center' },
  nothing: { width: pt(96), height: pt(96) },
  text: { fontSize: pt(14), lineHeight: pt(20), color: '#BBBBBB' },
});
