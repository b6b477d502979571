import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { leaveCallAudio } from '@/platform/callAudio';
import type { VideoHandle } from '@/ui/pictures/VideoPlayerView';

/** Holds a screen's video, which plays only while the screen is on top, and as a film, not as a call. */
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

  // It falls silent before the screen begins to move away.
  useEffect(() => navigation.addListener('beforeRemove', () => player.current?.stopVideo()), [navigation]);
  useEffect(() => leaveCallAudio, []);
  return player;
}
