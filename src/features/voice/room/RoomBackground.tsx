import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRested } from '@/ui/hooks/useRested';
import { EncipheredImage, usePicture } from '@/ui/pictures/EncipheredImage';
import { calculateResponsiveWidth, SCREEN_HEIGHT, SCREEN_WIDTH } from '@/ui/sizing';

import { useVoice } from './voiceContext';

/** How long the room keeps the place of a picture that is on its way. */
const PATIENCE = 3000;

/**
 * Whether each picture of the room is there: the newspaper that it explains, and the owner's own. The seats make way for
 * one before it has come, so that nobody's finger meets them on the move.
 */
export function useRoomPictures(newspaper = '', own = '') {
  const isNewspaperThere = !!usePicture(newspaper, SCREEN_WIDTH);
  const isOwnThere = !!usePicture(own, SCREEN_WIDTH);
  const wanted = newspaper || own;
  const overdue = useRested(wanted, PATIENCE, '');
  const isAwaited = wanted !== '' && wanted !== overdue;
  return { isNewspaperThere, isOwnThere, hasPicture: isNewspaperThere || isOwnThere || isAwaited };
}

type Props = Omit<ReturnType<typeof useRoomPictures>, 'hasPicture'>;

/** Lies behind the room. The newspaper that is explained hides the owner's own picture. */
export const RoomBackground = observer(function RoomBackground({ isNewspaperThere, isOwnThere }: Props) {
  const { backgroundImg, customizedImg, issueId } = useVoice().room.roomInfo!;
  return (
    <View style={[StyleSheet.absoluteFill, styles.area]} pointerEvents="none">
      {isOwnThere && !issueId && (
        <EncipheredImage path={customizedImg} width={SCREEN_WIDTH} style={StyleSheet.absoluteFill} contentFit="cover" />
      )}
      {isNewspaperThere && <Newspaper path={backgroundImg} />}
    </View>
  );
});

const HEADER = calculateResponsiveWidth(90);
const HIGHEST_BELOW_HEADER = SCREEN_HEIGHT - calculateResponsiveWidth(150);

/** Stands under the header; one that is too high for that is seen from its middle. */
function Newspaper({ path }: { path?: string }) {
  const [height, setHeight] = useState(0);
  const [room, setRoom] = useState(0);
  const top = height < HIGHEST_BELOW_HEADER ? HEADER : (room - height) / 2;
  return (
    <View style={StyleSheet.absoluteFill} onLayout={event => setRoom(event.nativeEvent.layout.height)}>
      <View style={{ top }} onLayout={event => setHeight(event.nativeEvent.layout.height)}>
        <EncipheredImage path={path} width={SCREEN_WIDTH} ownShape style={styles.whole} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ area: { overflow: 'hidden' }, whole: { width: '100%' } });
