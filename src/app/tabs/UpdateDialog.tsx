import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Modal } from '@/ui/dialogs/Modal';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { downloadAndInstallApk } from '../update/selfUpdate';

/** Shows when a newer version is announced; the only way on is to get it. */
export function UpdateDialog() {
  const [visible, setVisible] = useState(false);
  // Kept after hiding, so that the text doesn't change while the dialog fades out.
  const [update, setUpdate] = useState({ versionName: '', apkUrl: '' });
  useAppEvent('showAppUpdate', payload => {
    if (!payload) return;
    setUpdate(payload);
    setVisible(true);
  });

  const install = () => {
    setVisible(false);
    void downloadAndInstallApk(update.apkUrl);
  };

  return (
    <Modal visible={visible}>
      <View style={styles.backdrop}>
        <View style={styles.box} role="alertdialog" aria-label="发现新版本">
          <Text style={styles.title}>发现新版本</Text>
          <Text style={styles.text}>{`版本号: v${update.versionName}\n\n建议您更新到最新版本以获得更好的体验。`}</Text>
          <Touchable style={styles.button} onPress={install} role="button">
            <Text style={styles.buttonText}>立即更新</Text>
          </Touchable>
        </View>
      </View>
    </Modal>
  );
}

const styles = scaled({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  box: { width: pt(280), padding: pt(20), borderRadius: pt(12), backgroundColor: colors.white },
  title: { fontSize: pt(18), fontWeight: '600', textAlign: 'center', color: colors.text },
  text: { marginVertical: pt(16), fontSize: pt(14), lineHeight: pt(22), textAlign: 'center', color: colors.textSoft },
  button: {
    height: pt(44),
    borderRadius: pt(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  buttonText: { fontSize: pt(16), fontWeight: '600', color: colors.white },
});
