/*
 * Lays pictures side by side in a pager inside a modal, with a counter, a close button and, given
 * `onSave`, a save button. The scroll offset decides which picture is shown, and that index drives
 * the counter, the pages that hold an image and the address to save. Zooming a picture sets a flag
 * that is passed to the pager as `locked`.
 */
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { PagingScroll } from '@/platform/PagingScroll';

import { Touchable } from '../buttons/Touchable';
import { Modal } from '../dialogs/Modal';
import { CloseIcon, DownloadIcon } from '../icons/icons';
import {
  calculateResponsiveWidth,
  DESIGN_WIDTH,
  scaled,
  SCREEN_WIDTH,
  useStatusBarHeight,
  VelUseInsets,
} from '../sizing';
import { Text } from '../Text';
import { Zoomable } from './Zoomable';

type Props = {
  /** Whole addresses. */
  pictures: string[];
  /** The picture that is shown first. */
  startIndex?: number;
  /**
   * Turning this off unmounts the pictures, so each opening begins again at `startIndex` with
   * nothing zoomed.
   */
  visible: boolean;
  /**
   * Called by the close button and by the modal's own request; the viewer stays until the caller
   * turns `visible` off.
   */
  onClose: () => void;
  /** Another picture is on show. */
  onShow?: (index: number) => void;
  /** Gives the viewer a button that saves the picture on show; gets its address. */
  onSave?: (address: string) => void;
};

/** Pictures over the whole screen, one at a time: swiped sideways, and zoomed by two fingers or a double tap. */
export const PictureViewer = ({ visible, ...props }: Props) => (
  <Modal visible={visible} onRequestClose={props.onClose}>
    {visible && <Pictures {...props} />}
  </Modal>
);

function Pictures({ pictures, startIndex = 0, onClose, onShow, onSave }: Omit<Props, 'visible'>) {
  const scroll = useRef<ScrollView>(null);
  // Takes `startIndex` once, on mounting, and so agrees with the pager's `start`; `onShow` isn't
  // told of this first picture.
  const [shown, setShown] = useState(startIndex);
  const [zoomed, setZoomed] = useState(false);
  const top = useStatusBarHeight();
  const bottom = VelUseInsets().bottom + calculateResponsiveWidth(40);

  return (
    <View style={styles.screen}>
      <PagingScroll
        ref={scroll}
        pageWidth={SCREEN_WIDTH}
        start={startIndex * SCREEN_WIDTH}
        locked={zoomed}
        onMove={offset => {
          // The nearest page counts: at a width of 400, offset 190 gives 0 and 210 gives 1.
          const index = Math.round(offset / SCREEN_WIDTH);
          // Many offsets of one swipe round to the same page; without this check `onShow` would be
          // called for each.
          if (index === shown) return;
          // Also moves the window of mounted images: from 3 to 4, page 2 loses its image and page
          // 5 gets one. The empty pages keep their width, so offsets still fit.
          setShown(index);
          onShow?.(index);
        }}
      >
        {pictures.map((uri, index) => (
          <View key={index} style={styles.page} aria-hidden={index !== shown}>
            {Math.abs(index - shown) <= 1 && (
              <Zoomable onZoom={setZoomed}>
                <Image
                  source={uri || null}
                  style={styles.picture}
                  contentFit="contain"
                  accessibilityLabel={`第${index + 1}张图片`}
                />
              </Zoomable>
            )}
          </View>
        ))}
      </PagingScroll>
      <View style={[styles.header, { top }]} pointerEvents="box-none">
        <Text style={styles.count}>{`${shown + 1}/${pictures.length}`}</Text>
        <Touchable style={styles.close} role="button" aria-label="关闭" onPress={onClose}>
          <CloseIcon size={calculateResponsiveWidth(60)} color={colors.white} />
        </Touchable>
      </View>
      {onSave && (
        <Touchable
          style={[styles.save, { bottom }]}
          role="button"
          aria-label="下载"
          throttle={1000}
          onPress={() => onSave(pictures[shown] ?? '')}
        >
          <DownloadIcon size={calculateResponsiveWidth(50)} color={colors.white} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * A page must come out as wide as `SCREEN_WIDTH`, by which offsets are divided, or the index would
 * drift from the picture.
 */
const styles = scaled({
  screen: { flex: 1, backgroundColor: colors.black },
  page: { width: DESIGN_WIDTH, height: '100%' },
  picture: { flex: 1 },
  header: { position: 'absolute', left: 0, right: 0, height: 88, alignItems: 'center', justifyContent: 'center' },
  count: { fontSize: 35, fontWeight: '700', color: colors.white },
  close: { position: 'absolute', top: 14, right: 20 },
  save: {
    position: 'absolute',
    right: 40,
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 44,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
