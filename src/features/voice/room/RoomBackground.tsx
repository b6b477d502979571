import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDebounced } from '@/ui/hooks/useDebounced';
import { EncipheredImage, usePicture } from '@/ui/pictures/EncipheredImage';
import { calculateResponsiveWidth, SCREEN_HEIGHT, SCREEN_WIDTH } from '@/ui/sizing';

import { useVoice } from './voiceContext';

/** Milliseconds for which the seats leave space for a picture that is loading. */
const LONGEST_WAIT = 3000;

/**
 * Whether the room's newspaper and the owner's picture have loaded. The seats make space before that, so that they
 * don't move under a finger.
 */
export function useRoomPictures(newspaper = '', own = '') {
  const isNewspaperThere = !!usePicture(newspaper, SCREEN_WIDTH);
  const isOwnThere = !!usePicture(own, SCREEN_WIDTH);
  const wanted = newspaper || own;
  const overdue = useDebounced(wanted, LONGEST_WAIT, '');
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

/** Stands below the header. Of a newspaper that is too high, the middle shows. */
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
