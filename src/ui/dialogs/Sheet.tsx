import { type PropsWithChildren, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Keyboard, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { useNativeDriver } from '@/platform/animation';

import { Touchable } from '../buttons/Touchable';
import { scaled, SCREEN_HEIGHT, VelUseInsets } from '../sizing';
import { Modal } from './Modal';
import { SheetHead } from './SheetHead';

type Props = PropsWithChildren<{
  visible: boolean;
  /** The close button, a tap beside the sheet, or the back key. */
  onClose: () => void;
  /** False for a sheet that a tap beside it doesn't close. */
  closesBeside?: boolean;
  /** Gives the sheet a head. */
  title?: string;
  /** The sides of the head. At its end stands a close button, unless there is something else. */
  start?: ReactNode;
  end?: ReactNode;
  style?: StyleProp<ViewStyle>;
}>;

const DURATION = 250;

/** A panel that slides up from the bottom over a dimmed screen, and stays clear of the system's bar. */
export function Sheet({ visible, onClose, closesBeside = true, title, start, end, style, children }: Props) {
  const { bottom } = VelUseInsets();
  const [mounted, setMounted] = useState(visible);
  const [shown] = useState(() => new Animated.Value(0));
  const isUp = useRef(false);

  useEffect(() => {
    if (visible) setMounted(true);
    const movement = Animated.timing(shown, { toValue: visible ? 1 : 0, duration: DURATION, useNativeDriver });
    isUp.current = false;
    movement.start(({ finished }) => {
      isUp.current = finished && visible;
      if (finished && !visible) setMounted(false);
    });
    return () => movement.stop();
  }, [visible, shown]);

  // The second of two quick taps on what opens the sheet must not close it again.
  const closeFromBeside = () => {
    if (isUp.current) onClose();
  };

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [SCREEN_HEIGHT, 0] });
  return (
    <Modal visible={mounted} animationType="none" onRequestClose={onClose}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: shown }]}>
        {closesBeside ? (
          <Touchable still exact style={styles.fill} onPress={closeFromBeside} aria-label="关闭" />
        ) : (
          <Touchable still exact style={styles.fill} onPress={Keyboard.dismiss} aria-hidden />
        )}
      </Animated.View>
      <Animated.View
        style={[styles.panel, { paddingBottom: bottom, transform: [{ translateY }] }, style]}
        role="dialog"
        aria-label={title}
      >
        {title !== undefined && <SheetHead title={title} start={start} end={end} onClose={onClose} />}
        {children}
      </Animated.View>
    </Modal>
  );
}

const styles = scaled({
  fill: { flex: 1 },
  backdrop: { backgroundColor: colors.shade },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    maxHeight: '90%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.white,
  },
});
