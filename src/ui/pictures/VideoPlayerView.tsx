import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';

export type VideoHandle = { stopVideo: () => void; resumeVideo: () => void };

type Props = {
  videoUrl?: string;
  /** Puts a layer over the player that takes every tap, so that its own controls can't be reached. */
  disableInteraction?: boolean;
  /** A tap on that layer. */
  onVideoPress?: (videoUrl: string) => void;
  paused?: boolean;
  /** From 0 to 1. */
  volume?: number;
  /** The player's own controls. */
  controls?: boolean;
  /** The frame that it stands in has round corners. */
  rounded?: boolean;
  ref?: Ref<VideoHandle>;
};

/** A video that starts by itself and fills the room that it is given; silent, unless its caller says else. */
export function VideoPlayerView({ videoUrl = '', disableInteraction = false, onVideoPress, ...options }: Props) {
  const { paused = false, volume = 0, controls = false, rounded = false, ref } = options;
  const player = useVideoPlayer(videoUrl || null);

  useEffect(() => {
    Object.assign(player, { volume, muted: volume === 0 });
    return volume > 0 ? takeTheFloor(player) : undefined;
  }, [player, volume]);

  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);

  useImperativeHandle(ref, () => ({ stopVideo: () => player.pause(), resumeVideo: () => player.play() }), [player]);

  return (
    <View style={styles.box}>
      <VideoView
        player={player}
        style={styles.video}
        nativeControls={controls}
        contentFit="contain"
        // Android draws a film on a surface of its own, which no frame cuts; as a texture it costs more power.
        surfaceType={rounded ? 'textureView' : 'surfaceView'}
      />
      {disableInteraction && (
        <Touchable still exact style={StyleSheet.absoluteFill} onPress={() => onVideoPress?.(videoUrl)} />
      )}
    </View>
  );
}

let heard: VideoPlayer | undefined;

/** Only one video is heard at a time: whichever starts pauses the one before. */
function takeTheFloor(player: VideoPlayer) {
  const subscription = player.addListener('playingChange', ({ isPlaying }) => {
    if (!isPlaying || heard === player) return;
    heard?.pause();
    heard = player;
  });
  return () => {
    subscription.remove();
    if (heard === player) heard = undefined;
  };
}

const styles = StyleSheet.create({
  box: { flex: 1, backgroundColor: colors.black },
  video: { width: '100%', height: '100%' },
});
