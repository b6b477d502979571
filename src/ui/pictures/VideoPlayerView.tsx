import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';

import { Button } from '../buttons/Button';
import { Touchable } from '../buttons/Touchable';
import { scaled } from '../sizing';
import { Text } from '../Text';

export type VideoHandle = { stopVideo: () => void; resumeVideo: () => void };

type FilmProps = Props & { onRetry: () => void };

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
export function VideoPlayerView(props: Props) {
  const [attempt, setAttempt] = useState(0);
  return <Film key={attempt} {...props} onRetry={() => setAttempt(attempt + 1)} />;
}

function Film({ videoUrl = '', disableInteraction = false, onVideoPress, onRetry, ...options }: FilmProps) {
  const { paused = false, volume = 0, controls = false, rounded = false, ref } = options;
  const player = useVideoPlayer(videoUrl || null);
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    Object.assign(player, { volume, muted: volume === 0 });
    return volume > 0 ? takeTheFloor(player) : undefined;
  }, [player, volume]);

  useEffect(() => {
    // A browser throws if it must play too early, so the video starts once it is ready.
    let isDue = Platform.OS === 'web' && !paused && player.status !== 'readyToPlay';
    if (paused) player.pause();
    else if (!isDue) player.play();
    const subscription = player.addListener('statusChange', ({ status }) => {
      setFailed(status === 'error');
      if (isDue && status === 'readyToPlay') player.play();
      isDue &&= status !== 'readyToPlay';
    });
    return () => subscription.remove();
  }, [player, paused]);

  useImperativeHandle(ref, () => ({ stopVideo: () => player.pause(), resumeVideo: () => player.play() }), [player]);

  return (
    <View style={styles.box}>
      <VideoView
        player={player}
        style={styles.video}
        nativeControls={controls}
        contentFit="contain"
        // Android draws a video on a surface that round corners don't clip. A texture is clipped, but needs more power.
        surfaceType={rounded ? 'textureView' : 'surfaceView'}
      />
      {hasFailed && (
        <View style={[StyleSheet.absoluteFill, styles.failure]}>
          <Text style={styles.reason}>视频无法播放</Text>
          <Button title="重试" style={styles.retry} onPress={onRetry} />
        </View>
      )}
      {disableInteraction && (
        <Touchable still exact style={StyleSheet.absoluteFill} onPress={() => onVideoPress?.(videoUrl)} />
      )}
    </View>
  );
}

let heard: VideoPlayer | undefined;

/** Only one video is heard at a time: one that starts pauses the video that was playing. */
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

const styles = scaled({
  box: { flex: 1, backgroundColor: colors.black },
  video: { width: '100%', height: '100%' },
  failure: { alignItems: 'center', justifyContent: 'center', gap: 24, backgroundColor: colors.black },
  reason: { fontSize: 28, lineHeight: 40, color: colors.white },
  retry: { height: 64, paddingHorizontal: 48 },
});
