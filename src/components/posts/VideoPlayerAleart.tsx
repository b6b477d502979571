/*
 * Plays one video in a modal, with a close button above it. The parent owns the visibility: the
 * button and the modal's own close request both end in onClose, and the modal stays until visible
 * turns false. StatusBar is mounted only while visible, because this component can stay mounted
 * when closed and would otherwise keep the app's status bar hidden.
 */
import { StatusBar } from 'expo-status-bar';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Modal } from '@/ui/dialogs/Modal';
import { CloseIcon } from '@/ui/icons/icons';
import { VideoPlayerView } from '@/ui/pictures/VideoPlayerView';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

type Props = { visible: boolean; videoUrl: string; onClose: () => void };

/** One video over the dimmed app. */
export const VideoPlayerAleart = ({ visible, videoUrl, onClose }: Props) => (
  <Modal visible={visible} onRequestClose={onClose}>
    {visible && <StatusBar hidden />}
    <View style={styles.screen}>
      <Touchable style={styles.close} role="button" aria-label="关闭" onPress={onClose}>
        <CloseIcon size={calculateResponsiveWidth(60)} color={colors.white} />
      </Touchable>
      <View style={styles.video}>
        <VideoPlayerView videoUrl={videoUrl} volume={1} controls rounded />
      </View>
    </View>
  </Modal>
);

/**
 * Hiding the overflow lets the rounded corners cut the player.
 */
const styles = scaled({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  close: { width: 60, height: 60, alignSelf: 'flex-end', marginRight: 20 },
  video: { width: 710, height: 400, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.black },
});
