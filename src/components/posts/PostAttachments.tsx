/*
 * Draws a post's attachments as square tiles in a row that scrolls sideways. Two pieces of state
 * say what is open: the chosen record for PictureViewer and an address for VideoPlayerAleart, each
 * emptied again by its onClose. A caller that passes onPicturePress takes over the pictures only;
 * videos still open here.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import { useState } from 'react';
import { ScrollView } from 'react-native';

import { colors } from '@/lib/colors';
import type { AttachmentRecord } from '@/lib/records';
import { getFullImageUrl } from '@/services/pictureUrls';
import { Touchable } from '@/ui/buttons/Touchable';
import { PlayIcon } from '@/ui/icons/icons';
import { PictureViewer } from '@/ui/pictures/PictureViewer';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { VideoPlayerAleart } from './VideoPlayerAleart';

type Props = {
  attachments: AttachmentRecord[];
  /** In place of the full-screen viewer; gets the place among all attachments. */
  onPicturePress?: (index: number) => void;
};

/** A post's pictures and videos in a row; each opens over the whole screen. */
export function PostAttachments({ attachments, onPicturePress }: Props) {
  // Kept as the record, not as an index, because the viewer counts pictures only while the row
  // counts all attachments. It is looked up by identity, so an array of fresh records closes the
  // viewer.
  const [picture, setPicture] = useState<AttachmentRecord | null>(null);
  // Empty means that no video is open.
  const [videoUrl, setVideoUrl] = useState('');
  // Pictures with a blank url keep their tile but are left out here, so pressing one opens nothing
  // unless onPicturePress is given.
  const pictures = attachments.filter(({ fileType, url }) => fileType === 'p' && url?.trim());

  return (
    <>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {attachments.map((attachment, index) => {
          const { fileType, url } = attachment;
          if (fileType === 'v') {
            const play = () => setVideoUrl(getFullImageUrl(url));
            return (
              <Touchable
                key={index}
                style={[styles.tile, styles.video]}
                role="button"
                aria-label="播放视频"
                onPress={play}
              >
                <PlayIcon size={calculateResponsiveWidth(60)} />
              </Touchable>
            );
          }
          // Other types draw nothing but still use up an index.
          if (fileType !== 'p') return null;
          // With a video followed by two pictures, the first picture hands 1 to onPicturePress,
          // while the viewer would start at 0.
          const open = () => (onPicturePress ? onPicturePress(index) : setPicture(attachment));
          return (
            <Touchable key={index} role="button" aria-label="查看图片" onPress={open}>
              {/* The top of a tall picture shows what it is about. */}
              <VelAsyncImage imagePath={url} defaultImage={noPicture} contentPosition="top" style={styles.tile} />
            </Touchable>
          );
        })}
      </ScrollView>
      <PictureViewer
        visible={!!picture && pictures.includes(picture)}
        pictures={pictures.map(({ url }) => getFullImageUrl(url))}
        startIndex={picture ? pictures.indexOf(picture) : 0}
        onClose={() => setPicture(null)}
      />
      <VideoPlayerAleart visible={!!videoUrl} videoUrl={videoUrl} onClose={() => setVideoUrl('')} />
    </>
  );
}

const styles = scaled({
  row: { gap: 12 },
  tile: { width: 150, height: 150, borderRadius: 12, backgroundColor: colors.page },
  video: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black },
});
