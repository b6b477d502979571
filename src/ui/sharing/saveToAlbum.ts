/** Saves pictures to the phone's gallery, and tells the user how that went. */
import { CommonString } from '@/lib/constants';
import { shared } from '@/lib/shared';
import { addToGallery, keepPicture, type KeptPicture } from '@/platform/album';
import { systemToast } from '@/platform/systemToast';

import { VelToast } from '../overlays/Toast';
import { mayUseAlbum } from './albumPermission';

type QRCodeOptions = {
  albumName?: string;
  filePrefix?: string;
  showSuccessToast?: boolean;
  successMessage?: string;
};

/** Saves a QR code, given as the Base64 text of a PNG, to the app's own album. */
export async function saveQRCodeToAlbum(base64Png: string, options: QRCodeOptions = {}) {
  const { albumName = CommonString.AppName, filePrefix = 'qrcode', showSuccessToast = true } = options;
  const { successMessage = CommonString.SaveQRCodeSuccess } = options;

  if (!(await mayUseAlbum('qrCode'))) return { success: false, message: CommonString.PermissionDenied };
  let message = CommonString.SaveQRCodeFailed;
  try {
    const picture = await keepPicture(`data:image/png;base64,${base64Png}`, madeUpName(filePrefix, 'png'));
    message = CommonString.SaveImageFailed;
    await addToGallery(picture, albumName).finally(() => discard(picture));
  } catch (error) {
    console.warn('A QR code was not saved:', error);
    VelToast.toast(message);
    return { success: false, message };
  }
  if (showSuccessToast) VelToast.toast(successMessage);
  return { success: true, message: successMessage };
}

/** Saves a picture, given by its address on the web or as a data address: once, however often it is tapped meanwhile. */
export const downloadImageToAlbum = shared(async (address: string) => {
  const kind = address.startsWith('data:image') ? 'data' : 'web';
  if (!(await mayUseAlbum(kind))) return;
  let picture: KeptPicture | undefined;
  try {
    picture = await keepPicture(address, madeUpName('image', endingOf(address)));
    await addToGallery(picture);
    VelToast.toast(CommonString.SaveImageSuccess);
  } catch (error) {
    console.warn('A picture was not saved:', error);
    if (kind === 'web' && picture) {
      systemToast('保存下载图片失败');
      VelToast.toast(CommonString.SaveImageFailedWithSpace);
      return;
    }
    if (kind === 'data') systemToast('保存失败，请检查应用权限或存储空间');
    systemToast(CommonString.SaveImageUnknownError);
    VelToast.toast(CommonString.SaveImageUnknownError);
  } finally {
    if (picture) discard(picture);
  }
});

let latest = 0;

/** The gallery shows the name. Nothing of the address goes into it: that may hold anything. No two are the same. */
const madeUpName = (prefix: string, ending: string) => {
  latest = Math.max(Date.now(), latest + 1);
  return `${prefix}_${latest}.${ending}`;
};

const ENDING = /^data:image\/(png|gif|webp)|^(?!data:)[^?#]+\.(png|gif|webp)(?=$|[?#])/i;

/** Android tells the kind of a picture by the ending of its file. */
function endingOf(address: string) {
  const [, ofData, ofPath] = ENDING.exec(address) ?? [];
  return (ofData ?? ofPath ?? 'jpg').toLowerCase();
}

function discard(picture: KeptPicture) {
  try {
    picture.discard();
  } catch (error) {
    console.warn('A temporary picture stays behind:', error);
  }
}
