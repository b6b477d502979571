/*
 * Keeps the audio streams that app events deliver and renders one player for each. Leaving a room
 * empties the list and ends the call audio.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { leaveCallAudio, requestAudioFocus, startCallAudio } from '@/platform/callAudio';
import { HeardStream } from '@/platform/HeardStream';
import { useAppEvent } from '@/ui/hooks/useAppEvent';

/** Plays the voices of a voice room, also while other screens cover the room. It draws nothing. */
export function RtcView() {
  const [streams, setStreams] = useState<MediaStream[]>([]);

  useAppEvent('startInCallManager', () => void startCallAudio());
  useAppEvent('updateRtcStream', stream => {
    if (!stream) return;
    for (const track of stream.getAudioTracks()) track.enabled = true;
    // A known stream returns the same array, so nothing renders anew. Otherwise ended streams are
    // dropped first: with A ended and B live, the arrival of C leaves B and C.
    setStreams(held => (held.some(({ id }) => id === stream.id) ? held : [...held.filter(isLive), stream]));
    void requestAudioFocus();
  });
  useAppEvent('leaveRoom', () => {
    setStreams([]);
    leaveCallAudio();
  });
  // Returned as the cleanup, so it runs on unmount, not on mount.
  useEffect(() => leaveCallAudio, []);

  return (
    <View style={styles.hidden}>
      {streams.map(stream => (
        <HeardStream key={stream.id} stream={stream} />
      ))}
    </View>
  );
}

const isLive = (stream: MediaStream) => stream.getAudioTracks().some(({ readyState }) => readyState === 'live');

const styles = StyleSheet.create({ hidden: { position: 'absolute' } });
