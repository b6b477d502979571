import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { pt, scaled } from '../sizing';
import { Text } from '../Text';
import { Modal } from './Modal';
import { type NoticeOptions, noticePresets } from './notices';

type AlertOptions = NoticeOptions & { onConfirm?: () => void; onCancel?: () => void };

type Alerts = {
  /** Options that come while the dialog shows replace the earlier ones. */
  showAlert: (options: AlertOptions) => void;
  hideAlert: () => void;
};

const AlertContext = createContext<Alerts | null>(null);

/** The one dialog of the whole app; it closes itself when a button is pressed. */
export function AlertProvider({ children }: PropsWithChildren) {
  const [visible, setVisible] = useState(false);
  // Kept after hiding, so that the card doesn't change while it fades out.
  const [options, setOptions] = useState<AlertOptions>();

  const alerts = useMemo<Alerts>(
    () => ({
      showAlert(next) {
        setOptions(next);
        setVisible(true);
      },
      hideAlert: () => setVisible(false),
    }),
    [],
  );

  // Hidden first: the callback may show the next alert.
  const closeWith = (callback?: () => void) => () => {
    alerts.hideAlert();
    callback?.();
  };

  return (
    <AlertContext.Provider value={alerts}>
      {children}
      <Modal visible={visible} onRequestClose={closeWith(options?.onCancel)}>
        {options && (
          <Card options={options} onConfirm={closeWith(options.onConfirm)} onCancel={closeWith(options.onCancel)} />
        )}
      </Modal>
    </AlertContext.Provider>
  );
}

export function useAlert() {
  const alerts = useContext(AlertContext);
  if (!alerts) throw new Error('useAlert must be used within AlertProvider');
  return alerts;
}

type CardProps = { options: AlertOptions; onConfirm: () => void; onCancel: () => void };

function Card({ options, onConfirm, onCancel }: CardProps) {
  const { type, content, contentColor, cancelBtn, confirmBtn } = options;
  const preset = noticePresets[type];
  const buttons = preset?.buttons ?? 'both';
  const isNote = type === 1;
  const title = options.title || '溫馨提示';

  return (
    <View style={styles.backdrop}>
      <View style={styles.card} role="alertdialog" aria-label={title}>
        <Text style={styles.title}>{title}</Text>
        <Text
          style={[
            styles.text,
            (type === 4 || type === 5) && styles.centred,
            { color: contentColor || (isNote ? colors.textSoft : colors.text) },
          ]}
        >
          {preset && (content || preset.alertText || preset.text)}
        </Text>
        <View style={styles.buttons}>
          {buttons !== 'confirm' && (
            <Button
              label={cancelBtn?.content || (isNote ? '知道了' : '取消')}
              style={!isNote && styles.cancel}
              onPress={onCancel}
            />
          )}
          {buttons === 'both' && <View style={styles.divider} />}
          {buttons !== 'cancel' && (
            <Button label={confirmBtn?.content || '确认'} style={styles.confirm} onPress={onConfirm} />
          )}
        </View>
      </View>
    </View>
  );
}

type ButtonProps = { label: string; style: StyleProp<TextStyle>; onPress: () => void };

const Button = ({ label, style, onPress }: ButtonProps) => (
  <Touchable style={styles.button} onPress={onPress} role="button">
    <Text style={[styles.label, style]} numberOfLines={1}>
      {label}
    </Text>
  </Touchable>
);

const styles = scaled({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.shade },
  card: {
    width: 600,
    overflow: 'hidden',
    borderRadius: 24,
    backgroundColor: colors.white,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.15)',
  },
  title: {
    paddingTop: 40,
    paddingBottom: 20,
    paddingHorizontal: 40,
    color: colors.text,
    fontSize: 36,
    lineHeight: 50,
    fontWeight: '600',
    textAlign: 'center',
  },
  text: {
    alignSelf: 'center',
    maxWidth: '100%',
    paddingHorizontal: 40,
    paddingBottom: 40,
    fontSize: 30,
    lineHeight: 42,
    fontWeight: '400',
  },
  centred: { textAlign: 'center' },
  buttons: { height: 100, flexDirection: 'row', borderTopWidth: pt(1), borderTopColor: colors.line },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  divider: { width: pt(1), backgroundColor: colors.line },
  label: { color: colors.text, fontSize: 34, lineHeight: 48, fontWeight: '400' },
  cancel: { color: colors.textFaint },
  confirm: { color: '#007AFF', fontWeight: '500' },
});
