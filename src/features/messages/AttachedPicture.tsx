/*
 * Shows a message's first picture as a thumbnail and opens a gallery of them all. The gallery is
 * mounted only while open, so each opening begins again at the first picture.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import { useState } from 'react';

import type { AttachmentRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ImageGalleryViewer } from '@/ui/pictures/ImageGalleryViewer';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { scaled } from '@/ui/sizing';

/** The first of a message's pictures. A tap shows them all over the whole screen. */
export function AttachedPicture({ attachments = [] }: { attachments?: AttachmentRecord[] }) {
  const [isOpen, setOpen] = useState(false);
  // An empty array adds nothing in `flatMap`, so attachments without an address drop out: 'a', ''
  // and 'b' give 'a' and 'b'.
  const pictures = attachments.flatMap(({ url }) => url || []);
  // This has to stay below `useState`, since hooks must run in the same order at each render.
  if (!pictures.length) return null;
  return (
    <>
      <Touchable throttle={1000} role="button" aria-label="查看图片" onPress={() => setOpen(true)}>
        <VelAsyncImage imagePath={pictures[0]} defaultImage={noPicture} style={styles.picture} />
      </Touchable>
      {isOpen && (
        <ImageGalleryViewer
          isShowViewer
          imagesArr={pictures.map(uri => ({ uri }))}
          selIndex={0}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}

const styles = scaled({ picture: { width: 120, height: 120, borderRadius: 12 } });
