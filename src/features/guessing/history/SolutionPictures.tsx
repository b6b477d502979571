import { useState } from 'react';

import { PostAttachments } from '@/components/posts/PostAttachments';
import type { AttachmentRecord } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { ImageGalleryViewer } from '@/ui/pictures/ImageGalleryViewer';

/** The pictures of a solution in a row; each opens over the whole screen, with the others beside it. */
export function SolutionPictures({ attachments }: { attachments: AttachmentRecord[] }) {
  const [shown, show] = useState(-1);
  const pictures = attachments.filter(({ url }) => !isEmptyStr(url));
  return (
    <>
      <PostAttachments
        attachments={attachments.map(({ url }) => ({ url, fileType: 'p' }))}
        onPicturePress={place => show(pictures.indexOf(attachments[place]!))}
      />
      {shown >= 0 && (
        <ImageGalleryViewer
          imagesArr={pictures.map(({ url }) => ({ uri: url }))}
          selIndex={shown}
          isShowViewer
          onClose={() => show(-1)}
        />
      )}
    </>
  );
}
