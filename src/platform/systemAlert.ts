import { Alert } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void; style?: 'cancel' };

/** The system's own dialog. */
export function systemAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: '确定' }]) {
  Alert.alert(title, message, buttons);
}
