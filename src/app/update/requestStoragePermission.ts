import { Linking } from 'react-native';

import { confirmed } from '@/platform/confirmed';
import { apiLevel } from '@/platform/device';
import { requestPermission, storagePermission } from '@/platform/permissions';
import { systemAlert } from '@/platform/systemAlert';

/** Whether a download may go on. From Android 13 on, no permission is needed for it. */
export async function requestStoragePermission() {
  try {
    if (apiLevel >= 33) {
      await requestPermission('POST_NOTIFICATIONS').catch(() => {});
      return true;
    }
    const known = await storagePermission({ ask: false });
    if (known === 'blocked') {
      return await grantedInSettings('需要存储权限', '应用需要存储权限来下载APK文件。请在设置中手动开启存储权限。');
    }
    const answer = known === 'granted' ? known : await storagePermission({ ask: true });
    if (answer === 'blocked') {
      return await grantedInSettings('权限被拒绝', '存储权限被永久拒绝，请在设置中手动开启。');
    }
    return answer === 'granted';
  } catch {
    systemAlert('权限检查失败', '检查存储权限时发生错误，请重试。');
    return false;
  }
}

async function grantedInSettings(title: string, text: string) {
  if (!(await confirmed(title, text, '前往设置'))) return false;
  try {
    await Linking.openSettings();
    return (await storagePermission({ ask: false })) === 'granted';
  } catch {
    return false;
  }
}
