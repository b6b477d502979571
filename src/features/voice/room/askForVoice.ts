import { Linking } from 'react-native';

import { requestPermission } from '@/platform/permissions';
import { systemAlert } from '@/platform/systemAlert';

import type { VoiceEngine } from '../engine/VoiceEngine';

const HELP =
  '無法獲取錄音權限，請前往「系統設定」→「應用管理」→ 找到本應用 →「權限管理」→ 開啟「錄音權限」。\n\n' +
  '特別提醒：小米系統可能還需打開「背景錄音」權限。';

/** Asks for the permissions of a voice room. Without them it stays silent, and a dialog tells how to grant them. */
export async function askForVoice(engine: VoiceEngine) {
  if (await engine.requestMediaPermissions()) return true;
  for (const [name, title] of [
    ['RECORD_AUDIO', '麥克風權限被拒絕'],
    ['CAMERA', '麥克風權限被拒絕2'],
  ] as const) {
    if (await requestPermission(name)) continue;
    systemAlert(title, HELP, [
      { text: '取消', style: 'cancel' },
      { text: '前往設定', onPress: () => void Linking.openSettings() },
    ]);
    return false;
  }
  return true;
}
