import { systemAlert } from './systemAlert';

/** Asks with the system's dialog; resolves to whether the user agreed. */
export const confirmed = (title: string, text: string, agree = '确认', decline = '取消') =>
  new Promise<boolean>(resolve =>
    systemAlert(title, text, [
      { text: decline, style: 'cancel', onPress: () => resolve(false) },
      { text: agree, onPress: () => resolve(true) },
    ]),
  );
