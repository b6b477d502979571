/*
 * Shows the video of a draw above a band with its balls. The ref comes from the parent and goes
 * straight to VideoPlayerView, which lets the screen stop and resume the video from outside.
 * openCode must already be a list of balls here; loadReplay makes it from the comma-separated text
 * of the record.
 */
import type { Ref } from 'react';
import { View } from 'react-native';

import { DrawRow } from '@/components/lotteries/DrawRow';
import { colors } from '@/lib/colors';
import { getFullImageUrl } from '@/services/pictureUrls';
import { type VideoHandle, VideoPlayerView } from '@/ui/pictures/VideoPlayerView';
import { scaled } from '@/ui/sizing';

import type { DrawnReplay } from './loadReplay';

type Props = { videoDetail: DrawnReplay; videoPlayerRef: Ref<VideoHandle> };

/** The film of a draw, and its numbers. */
export const LiveLotteryVideoDetailHeader = ({ videoDetail, videoPlayerRef }: Props) => (
  <View>
    <View style={styles.video}>
      <VideoPlayerView ref={videoPlayerRef} videoUrl={getFullImageUrl(videoDetail.videoPath)} volume={1} controls />
    </View>
    <View style={styles.band} testID="replay-numbers">
      <DrawRow balls={videoDetail.openCode} size={66} />
    </View>
  </View>
);

const styles = scaled({
  video: { height: 420 },
  band: { height: 131, justifyContent: 'center', paddingHorizontal: 40, backgroundColor: colors.white },
});
