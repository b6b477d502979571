import closedEye from '@assets/login/icon_eye_close.png';
import openEye from '@assets/login/icon_eye_open.png';
import { Image } from 'expo-image';
import { useState } from 'react';

import { Touchable } from '@/ui/buttons/Touchable';
import { FieldInput, type FieldInputProps } from '@/ui/forms/FieldInput';
import { VelToast } from '@/ui/overlays/Toast';
import { scaled } from '@/ui/sizing';

import { PASSWORD_RULE, passwordCharactersOf } from '../rules';

type Props = FieldInputProps & {
  onChangeText: (text: string) => void;
  /** Takes only what a password may hold. */
  isNew?: boolean;
  /** With an eye that shows the text. */
  canShow?: boolean;
};

export function PasswordField({ isNew, canShow, onChangeText, ...input }: Props) {
  const [shown, setShown] = useState(false);
  const change = (text: string) => {
    const taken = isNew ? passwordCharactersOf(text) : text;
    // Behind the dots nobody sees that something is missing, and would later sign in with what was typed.
    if (taken !== text) VelToast.toast(PASSWORD_RULE);
    onChangeText(taken);
  };
  return (
    <>
      <FieldInput
        {...input}
        onChangeText={change}
        secureTextEntry={!shown}
        autoComplete={isNew ? 'new-password' : 'current-password'}
      />
      {canShow && (
        <Touchable
          style={styles.eye}
          onPress={() => setShown(!shown)}
          role="button"
          aria-label={shown ? '隐藏密码' : '显示密码'}
        >
          <Image source={shown ? openEye : closedEye} style={styles.eyeIcon} />
        </Touchable>
      )}
    </>
  );
}

const styles = scaled({
  eye: { width: 64, height: 80, alignItems: 'center', justifyContent: 'center' },
  eyeIcon: { width: 44, height: 44 },
});
