import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { leaveCallAudio } from '@/platform/callAudio';
import type { VideoHandle } from '@/ui/pictures/VideoPlayerView';

/**
 * The player of a screen's video. It plays only while the screen is on top, and not with the sound settings of a call.
 */
export function useVideoOfScreen() {
  const player = useRef<VideoHandle>(null);
  const navigation = useNavigation();

  useFocusEffect(
    useCallback(() => {
      leaveCallAudio();
      player.current?.resumeVideo();
      return () => player.current?.stopVideo();
    }, []),
  );

  // Stops the video before the closing animation starts.
  useEffect(() => navigation.addListener('beforeRemove', () => player.current?.stopVideo()), [navigation]);
  useEffect(() => leaveCallAudio, []);
  return player;
}
