import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { scaled } from '../sizing';
import { Modal } from './Modal';

type Props = PropsWithChildren<{
  visible: boolean;
  /** The back key. Without it only the dialog's own buttons close it. */
  onClose?: () => void;
  /** A tap beside the card closes the dialog too. */
  closesBeside?: boolean;
  onShow?: () => void;
  /** An "alertdialog" wants an answer. */
  role?: 'dialog' | 'alertdialog';
  /** What the dialog is about, for screen readers. */
  label?: string;
  /** Of the card. */
  style?: StyleProp<ViewStyle>;
  /** Lies over the app. */
  shade?: string;
}>;

/**
 * A card in the middle of the dimmed app. Its owner hides it, and keeps its texts while it fades out. A dialog that
 * opens by itself asks `useDialogTurn` first.
 */
export function Dialog({
  visible,
  onClose,
  closesBeside,
  onShow,
  role = 'dialog',
  label,
  style,
  shade = colors.shade,
  children,
}: Props) {
  return (
    <Modal visible={visible} onRequestClose={onClose} onShow={onShow}>
      <View style={[styles.screen, { backgroundColor: shade }]}>
        {closesBeside && <Touchable still exact style={StyleSheet.absoluteFill} onPress={onClose} aria-label="关闭" />}
        <View style={[styles.card, style]} role={role} aria-label={label}>
          {children}
        </View>
      </View>
    </Modal>
  );
}

const styles = scaled({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: 640, maxHeight: '90%', borderRadius: 20, backgroundColor: colors.white },
});
