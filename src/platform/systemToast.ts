import { ToastAndroid } from 'react-native';

/** The system's own short message; it outlasts the app's screens. */
export const systemToast = (text: string) => ToastAndroid.show(text, ToastAndroid.LONG);
