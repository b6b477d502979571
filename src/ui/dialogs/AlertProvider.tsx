/*
 * Keeps one dialog beside the app's content and lets components below it open that dialog through
 * a context. `useAlert` returns the context's `showAlert` and `hideAlert`; `showAlert` stores the
 * options, from which `Notice` draws the text and buttons. Each button hides the dialog before it
 * runs the caller's callback.
 */
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';

import { colors } from '@/lib/colors';

import { Button } from '../buttons/Button';
import { scaled } from '../sizing';
import { Text } from '../Text';
import { Dialog } from './Dialog';
import { DialogFoot } from './DialogFoot';
import { type NoticeOptions, noticePresets } from './notices';

type AlertOptions = NoticeOptions & { onConfirm?: () => void; onCancel?: () => void };

type Alerts = {
  /** Options that come while the dialog shows replace the earlier ones. */
  showAlert: (options: AlertOptions) => void;
  /**
   * Only hides: neither `onConfirm` nor `onCancel` is called.
   */
  hideAlert: () => void;
};

/**
 * The null default is how `useAlert` notices that no provider stands above it.
 */
const AlertContext = createContext<Alerts | null>(null);

/** The one dialog of the whole app; it closes itself when a button is pressed. */
export function AlertProvider({ children }: PropsWithChildren) {
  const [visible, setVisible] = useState(false);
  // Kept after hiding, so that the card doesn't change while it fades out.
  const [options, setOptions] = useState<AlertOptions>();

  // State setters never change, so this object can stay the same for the provider's whole life.
  // Opening or closing an alert thus doesn't redraw the components that call `useAlert`.
  const alerts = useMemo<Alerts>(
    () => ({
      showAlert(next) {
        // There is no queue: the callbacks of options that are replaced here are dropped without
        // being called.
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
    // A `showAlert` in the callback sets `visible` to true after the false above, and the last
    // update wins. In the reverse order the new alert would be hidden at once.
    callback?.();
  };

  // A close that comes from `Dialog` itself counts as cancelling and runs `onCancel`. Until the
  // first alert there are no options and the card has no content.
  return (
    <AlertContext.Provider value={alerts}>
      {children}
      <Dialog
        visible={visible}
        onClose={closeWith(options?.onCancel)}
        role="alertdialog"
        label={titleOf(options)}
        style={styles.card}
      >
        {options && (
          <Notice options={options} onConfirm={closeWith(options.onConfirm)} onCancel={closeWith(options.onCancel)} />
        )}
      </Dialog>
    </AlertContext.Provider>
  );
}

export function useAlert() {
  const alerts = useContext(AlertContext);
  if (!alerts) throw new Error('useAlert must be used within AlertProvider');
  return alerts;
}

/**
 * An empty title gets the default as well, since `||` is used and not `??`. The heading and the
 * dialog's label both come from here, so they agree.
 */
const titleOf = (options?: AlertOptions) => options?.title || '溫馨提示';

type NoticeProps = { options: AlertOptions; onConfirm: () => void; onCancel: () => void };

/**
 * The type picks a preset, which decides the buttons and the text to use when `content` is empty.
 * `onConfirm` and `onCancel` arrive already wrapped, so pressing a button also closes the dialog.
 */
function Notice({ options, onConfirm, onCancel }: NoticeProps) {
  const { type, content, contentColor, cancelBtn, confirmBtn } = options;
  const preset = noticePresets[type];
  // 'confirm' leaves out the cancel button and 'cancel' leaves out the confirming one; a preset
  // that names no buttons gets both.
  const buttons = preset?.buttons ?? 'both';
  // Type 1 has its own default wording and a stronger colour for the cancel button, and a softer
  // one for the text.
  const isNote = type === 1;
  const cancelLook = [styles.label, { color: isNote ? colors.text : colors.textFaint }];

  return (
    <>
      <Text style={styles.title}>{titleOf(options)}</Text>
      <Text
        style={[
          styles.text,
          (type === 4 || type === 5) && styles.centred,
          { color: contentColor || (isNote ? colors.textSoft : colors.text) },
        ]}
      >
        {preset && (content || preset.alertText || preset.text)}
      </Text>
      <DialogFoot>
        {buttons !== 'confirm' && (
          <Button
            look="plain"
            title={cancelBtn?.content || (isNote ? '知道了' : '取消')}
            titleStyle={cancelLook}
            onPress={onCancel}
          />
        )}
        {buttons !== 'cancel' && (
          <Button
            look="plain"
            title={confirmBtn?.content || '确认'}
            titleStyle={[styles.label, styles.confirm]}
            onPress={onConfirm}
          />
        )}
      </DialogFoot>
    </>
  );
}

const styles = scaled({
  card: { width: 600, overflow: 'hidden', borderRadius: 24, boxShadow: '0 4px 12px rgba(0, 0, 0, 0.15)' },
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
  label: { fontSize: 34, lineHeight: 48, fontWeight: '400' },
  confirm: { color: '#007AFF', fontWeight: '500' },
});
