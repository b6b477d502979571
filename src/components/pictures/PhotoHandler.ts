import type { AttachmentRecord, PickedPhoto } from '@/lib/records';
import { addToGallery } from '@/platform/album';
import { apiLevel } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { choosePhoto, shrinkPhoto, takePhoto } from '@/platform/photos';
import { type UploadArea, uploadImageAction } from '@/services/uploads';
import { Loading } from '@/ui/overlays/Loading';
import { VelToast } from '@/ui/overlays/Toast';

/** Picks, shrinks and uploads pictures. The caller keeps and shows them. */
export const PhotoHandler = {
  /** A picture of the gallery; nothing when none was chosen. */
  openImagePicker: () => told(choosePhoto),

  /** A new picture, which stays in the gallery too. */
  async openCamera() {
    if (!(await this.requestCameraPermission())) return undefined;
    const photo = await told(takePhoto);
    if (photo) await told(() => addToGallery({ name: photo.fileName, address: photo.uri, discard: () => {} }));
    return photo;
  },

  async requestCameraPermission() {
    const buttons = { buttonNeutral: 'Ask Me Later', buttonNegative: 'Cancel', buttonPositive: 'OK' };
    try {
      const message = 'This app needs access to your camera.';
      if (!(await requestPermission('CAMERA', { title: 'Camera Permission', message, ...buttons }))) return false;
      // Since Android 10 every app may add pictures of its own.
      const reason = { title: 'App Camera Permission', message: 'App needs access to your camera ', ...buttons };
      return apiLevel >= 29 || (await requestPermission('WRITE_EXTERNAL_STORAGE', reason));
    } catch {
      return false;
    }
  },

  /**
   * Shrinks one picture after the other, since each takes some 50 MB of memory meanwhile. Gives nothing when one of
   * them can't be read.
   */
  async compressImages(photos: PickedPhoto[]) {
    try {
      const small: PickedPhoto[] = [];
      for (const photo of photos) small.push(photo.uri ? await shrinkPhoto(photo) : photo);
      return small;
    } catch (error) {
      console.warn('A picture could not be made smaller:', error);
      return undefined;
    }
  },

  /**
   * Uploads all pictures behind the loading layer and returns them as attachments. If one fails, it shows a message and
   * returns nothing, so that nothing is published without its pictures.
   */
  async uploadAll(
    photos: PickedPhoto[],
    area?: UploadArea,
    waiting = '上传中',
  ): Promise<AttachmentRecord[] | undefined> {
    if (!photos.length) return [];
    const paths = await Loading.during(waiting, async () => {
      const small = await this.compressImages(photos);
      return small && Promise.all(small.map((photo, place) => uploadOnce(photos[place]!, photo, area)));
    });
    if (paths?.every(Boolean)) return paths.map(url => ({ url, fileType: 'p' }));
    VelToast.toast('上传失败');
    return undefined;
  },
};

/** The uploaded pictures with their paths: they aren't uploaded again when sending the post has failed. */
const uploaded = new WeakMap<PickedPhoto, string>();

async function uploadOnce(picked: PickedPhoto, small: PickedPhoto, area?: UploadArea) {
  const path = picked.imgPath || uploaded.get(picked) || (await uploadImageAction(small, area));
  if (path) uploaded.set(picked, path);
  return path;
}

async function told<T>(action: () => Promise<T>) {
  try {
    return await action();
  } catch (error) {
    VelToast.toast((error instanceof Error && error.message) || '未知错误');
    return undefined;
  }
}
