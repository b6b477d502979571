import { Alert } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void; style?: 'cancel' };

/** The system's own dialog. A tap beside it does what its "cancel" button does. */
export function systemAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: '确定' }]) {
  const cancel = buttons.find(({ style }) => style === 'cancel');
  Alert.alert(title, message, buttons, { cancelable: !!cancel, onDismiss: cancel?.onPress });
}
