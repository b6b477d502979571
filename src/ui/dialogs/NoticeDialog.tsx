/*
 * Shows a notice whose words, colour and buttons follow from the numeric type in `viewData`,
 * looked up in `noticePresets` and overridden by what the caller gives. `useNotice` turns the
 * options into title, text and colour and remembers them between notices, because a type without a
 * title of its own keeps the previous one. `Buttons` reads the same options for its layout and
 * reports presses through `onConfirm` and `onClose`. Visibility stays with the owner throughout.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { Button } from '../buttons/Button';
import { ColorConfig } from '../ColorConfig';
import { scaled } from '../sizing';
import { Text } from '../Text';
import { Dialog } from './Dialog';
import { type NoticeButton, type NoticeOptions, noticePresets } from './notices';

type Props = {
  /** The dialog never hides itself: its screen does, in the callbacks. */
  visible: boolean;
  /**
   * Called by the right-hand button of a pair, and by the only button of the types whose preset
   * says 'confirm'. The only button of type 1 calls `onClose` instead.
   */
  onConfirm?: () => void;
  /** The cancel button, or the back key. */
  onClose?: () => void;
  viewData: NoticeOptions;
};

/** The dialog that a screen places in its own tree. */
export function NoticeDialog({ visible, onConfirm, onClose, viewData }: Props) {
  const { title, text, color } = useNotice(viewData);
  const { type } = viewData;
  const isNote = type === 1;
  // Decides only the card's top padding, 50 instead of 80. It goes by type, while the title itself
  // is drawn whenever it isn't empty.
  const isTitled = isNote || type === 4;

  return (
    <Dialog
      visible={visible}
      onClose={onClose}
      role="alertdialog"
      label={title || text}
      style={[styles.card, isTitled && styles.titledCard]}
    >
      {title !== '' && <Text style={[styles.title, type === 4 && styles.spaciousTitle]}>{title}</Text>}
      <Text
        style={[
          styles.text,
          { color },
          isNote && styles.noteText,
          type === 4 && styles.spaciousText,
          type >= 4 && type <= 7 && styles.centred,
        ]}
      >
        {text}
      </Text>
      <Buttons viewData={viewData} onConfirm={onConfirm} onClose={onClose} />
    </Dialog>
  );
}

type Notice = { title: string; text: string; color: string };

/** The words to show. Some types leave the title as the type before them set it. */
function useNotice(viewData: NoticeOptions) {
  const [notice, setNotice] = useState<Notice>({ title: '', text: '', color: colors.textSoft });
  const [taken, setTaken] = useState<NoticeOptions>();
  const preset = noticePresets[viewData.type];
  // Compared by identity, so a new options object is taken in once, and changing the old object in
  // place has no effect. Setting state during rendering makes React render again before it shows
  // anything, so the former words don't flash up; recording `taken` is what ends that repetition.
  if (viewData !== taken) {
    setTaken(viewData);
    if (preset) {
      // The caller's title counts only where the preset is `titled`: type 8 shows '提示' whatever
      // title is passed. The `??` matters, since the empty title of type 2 must clear the old one,
      // while type 3 has none and keeps it.
      setNotice({
        title: (preset.titled && viewData.title) || (preset.title ?? notice.title),
        text: viewData.content || preset.text,
        color: viewData.type === 1 ? colors.textSoft : viewData.contentColor || colors.text,
      });
    }
  }
  return notice;
}

function Buttons({ viewData, onConfirm, onClose }: Omit<Props, 'visible'>) {
  const { type, cancelBtn, confirmBtn } = viewData;
  // A type without a preset gives undefined here, which falls through to the pair of buttons
  // below.
  const buttons = noticePresets[type]?.buttons;

  if (buttons === 'cancel') {
    return (
      <View style={styles.buttons}>
        <Button
          title={cancelBtn?.content || '知道了'}
          style={[styles.button, styles.wide, groundOf(cancelBtn)]}
          titleStyle={styles.label}
          onPress={onClose}
        />
      </View>
    );
  }
  // With 'confirm' the quiet button is left out and the remaining one is centred; otherwise the
  // two are pushed to the edges of the row.
  return (
    <View style={[styles.buttons, buttons === 'confirm' && styles.single]}>
      {buttons !== 'confirm' && (
        <Button
          look="quiet"
          title={cancelBtn?.content || '取消'}
          style={[styles.button, groundOf(cancelBtn)]}
          titleStyle={[styles.label, styles.bold, styles.dark]}
          onPress={onClose}
        />
      )}
      <Button
        title={confirmBtn?.content || (buttons === 'confirm' ? '确认' : '不再关注')}
        style={[styles.button, styles.confirm, groundOf(confirmBtn)]}
        titleStyle={[styles.label, styles.bold]}
        onPress={onConfirm}
      />
    </View>
  );
}

/**
 * Gives false when no colour is set, which a style list skips. It stands last in each list, so a
 * given colour wins over the button's own ground.
 */
const groundOf = (button?: NoticeButton) => !!button?.buttonColor && { backgroundColor: button.buttonColor };

/**
 * Two buttons of 245 in a row of 550 leave 60 between them.
 */
const styles = scaled({
  card: { width: 630, paddingTop: 80, alignItems: 'center', boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)' },
  titledCard: { paddingTop: 50 },
  title: {
    width: 550,
    marginBottom: 50,
    color: colors.text,
    fontSize: 40,
    lineHeight: 54,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  spaciousTitle: { marginBottom: 100 },
  text: { width: 550, marginBottom: 67, fontSize: 32, lineHeight: 43, fontWeight: '400' },
  noteText: { marginBottom: 55 },
  spaciousText: { marginBottom: 100 },
  centred: { textAlign: 'center' },
  buttons: { width: 550, height: 80, marginBottom: 55, flexDirection: 'row', justifyContent: 'space-between' },
  single: { justifyContent: 'center' },
  button: { width: 245, height: 80, borderRadius: 16 },
  wide: { width: 550 },
  confirm: { backgroundColor: ColorConfig.findColor('alertView_confirm_color') },
  label: { fontSize: 36, lineHeight: 45 },
  bold: { fontWeight: 'bold' },
  dark: { color: colors.text },
});
