import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { ColorConfig } from '../colors';
import { scaled } from '../sizing';
import { Text } from '../Text';
import { Modal } from './Modal';
import { type NoticeOptions, noticePresets } from './notices';

type Props = {
  /** The dialog never hides itself: its screen does, in the callbacks. */
  visible: boolean;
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
  const isTitled = isNote || type === 4;

  return (
    <Modal visible={visible} onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <View style={[styles.card, isTitled && styles.titledCard]} role="alertdialog" aria-label={title || text}>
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
        </View>
      </View>
    </Modal>
  );
}

type Notice = { title: string; text: string; color: string };

/** The words to show. Some types leave the title as the type before them set it. */
function useNotice(viewData: NoticeOptions) {
  const [notice, setNotice] = useState<Notice>({ title: '', text: '', color: colors.textSoft });
  const [taken, setTaken] = useState<NoticeOptions>();
  const preset = noticePresets[viewData.type];
  if (viewData !== taken) {
    setTaken(viewData);
    if (preset) {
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
  const buttons = noticePresets[type]?.buttons;
  const pink = ColorConfig.findColor('alertView_confirm_color');

  if (buttons === 'cancel') {
    const color = cancelBtn?.buttonColor || colors.primary;
    return (
      <View style={styles.buttons}>
        <Button label={cancelBtn?.content || '知道了'} color={color} onPress={onClose} wide />
      </View>
    );
  }
  if (buttons === 'confirm') {
    return (
      <View style={[styles.buttons, styles.single]}>
        <Button label={confirmBtn?.content || '确认'} color={confirmBtn?.buttonColor || pink} onPress={onConfirm} />
      </View>
    );
  }
  const grey = colors.field;
  return (
    <View style={styles.buttons}>
      <Button label={cancelBtn?.content || '取消'} color={cancelBtn?.buttonColor || grey} onPress={onClose} dark />
      <Button label={confirmBtn?.content || '不再关注'} color={confirmBtn?.buttonColor || pink} onPress={onConfirm} />
    </View>
  );
}

type ButtonProps = { label: string; color: string; onPress?: () => void; wide?: boolean; dark?: boolean };

const Button = ({ label, color, onPress, wide, dark }: ButtonProps) => (
  <Touchable style={[styles.button, wide && styles.wide, { backgroundColor: color }]} onPress={onPress} role="button">
    <Text style={[styles.label, wide && styles.wideLabel, dark && styles.darkLabel]} numberOfLines={1}>
      {label}
    </Text>
  </Touchable>
);

const styles = scaled({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.shade },
  card: {
    width: 630,
    paddingTop: 80,
    alignItems: 'center',
    borderRadius: 20,
    backgroundColor: colors.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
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
  button: { width: 245, height: 80, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  wide: { width: 550 },
  label: { color: colors.white, fontSize: 36, lineHeight: 45, fontWeight: 'bold' },
  wideLabel: { fontWeight: '600' },
  darkLabel: { color: colors.text },
});
