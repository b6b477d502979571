import { useState } from 'react';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Dialog } from '@/ui/dialogs/Dialog';
import { useDialogTurn } from '@/ui/dialogs/useDialogTurn';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { downloadAndInstallApk } from '../update/selfUpdate';

/** Shows when a newer version is announced. It closes only by updating. */
export function UpdateDialog() {
  const [isDue, setDue] = useState(false);
  const visible = useDialogTurn(isDue, 1);
  // Kept after hiding, so that the text doesn't change while the dialog fades out.
  const [update, setUpdate] = useState({ versionName: '', apkUrl: '' });
  useAppEvent('showAppUpdate', payload => {
    if (!payload) return;
    setUpdate(payload);
    setDue(true);
  });

  const install = () => {
    setDue(false);
    void downloadAndInstallApk(update.apkUrl);
  };

  return (
    <Dialog visible={visible} role="alertdialog" label="发现新版本" style={styles.card} shade="rgba(0, 0, 0, 0.7)">
      <Text style={styles.title}>发现新版本</Text>
      <Text style={styles.text}>{`版本号: v${update.versionName}\n\n建议您更新到最新版本以获得更好的体验。`}</Text>
      <Button title="立即更新" onPress={install} />
    </Dialog>
  );
}

const styles = scaled({
  card: { width: pt(280), padding: pt(20) },
  title: { fontSize: pt(18), fontWeight: '600', textAlign: 'center', color: colors.text },
  text: { marginVertical: pt(16), fontSize: pt(14), lineHeight: pt(22), textAlign: 'center', color: colors.textSoft },
});
