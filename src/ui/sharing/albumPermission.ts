import { CommonString } from '@/lib/constants';
import { apiLevel } from '@/platform/device';
import { type PermissionName, requestPermission } from '@/platform/permissions';
import { systemToast } from '@/platform/systemToast';

import { VelToast } from '../overlays/Toast';

export type PictureKind = 'qrCode' | 'data' | 'web';

/** The permission that Android needs before a picture is saved to the gallery. */
export function albumPermission(kind: PictureKind, level: number): PermissionName | null {
  // Android 10 could do without, but the media library writes the file itself there.
  if (level < 30) return 'WRITE_EXTERNAL_STORAGE';
  return level >= 33 && kind !== 'web' ? 'READ_MEDIA_IMAGES' : null;
}

const qrCodeReason = {
  title: CommonString.PermissionStorageTitle,
  message: CommonString.PermissionStorageQRCodeMessage,
  buttonNeutral: '稍后',
  buttonNegative: '拒绝',
  buttonPositive: '允许',
};

/** How each kind of picture tells that the answer was no, or that there was none. */
const notices: Record<PictureKind, { refused: () => void; failed: () => void }> = {
  qrCode: {
    refused: () => VelToast.toast(CommonString.PermissionDenied),
    failed: () => VelToast.toast(CommonString.PermissionDenied),
  },
  data: {
    refused: () => VelToast.toast(CommonString.PermissionNeedGrant),
    failed: () => VelToast.toast(CommonString.PermissionRequestFailed),
  },
  web: {
    refused: () => systemToast('权限被拒绝，无法保存图片'),
    failed: () => systemToast('请求权限时出错'),
  },
};

/** Asks where that is needed, and tells the user when nothing can be saved. */
export async function mayUseAlbum(kind: PictureKind) {
  const permission = albumPermission(kind, apiLevel);
  if (!permission) return true;
  try {
    const granted = await requestPermission(permission, kind === 'qrCode' ? qrCodeReason : undefined);
    if (!granted) notices[kind].refused();
    return granted;
  } catch {
    notices[kind].failed();
    return false;
  }
}
