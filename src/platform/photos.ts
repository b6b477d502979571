/** Pictures from the phone's gallery and camera. The libraries load with the first picture. */
import type { ImagePickerResult } from 'expo-image-picker';

import type { PickedPhoto } from '@/lib/records';

/** What screens and servers need of a photo. */
const LONGEST_SIDE = 1280;
const QUALITY = 0.8;

/** Undefined when the user cancels. */
export async function choosePhoto() {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  return photoOf(await launchImageLibraryAsync({ mediaTypes: 'images' }));
}

export async function takePhoto() {
  const { launchCameraAsync } = await import('expo-image-picker');
  return photoOf(await launchCameraAsync({ mediaTypes: 'images' }));
}

function photoOf({ assets }: ImagePickerResult): PickedPhoto | undefined {
  const [asset] = assets ?? [];
  if (!asset) return undefined;
  return { uri: asset.uri, type: asset.mimeType ?? 'image/jpeg', fileName: asset.fileName || `${Date.now()}.jpg` };
}

/** A smaller file with the same picture. Animated pictures stay as they are, or they would lose their animation. */
export async function shrinkPhoto(photo: PickedPhoto): Promise<PickedPhoto> {
  if (photo.type === 'image/gif') return photo;
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const original = await ImageManipulator.manipulate(photo.uri).renderAsync();
  const { width, height } = original;
  const size = width > height ? { width: LONGEST_SIDE } : { height: LONGEST_SIDE };
  const image =
    Math.max(width, height) > LONGEST_SIDE
      ? await ImageManipulator.manipulate(original).resize(size).renderAsync()
      : original;
  const isPng = photo.type === 'image/png';
  const { uri } = await image.saveAsync({ compress: QUALITY, format: isPng ? SaveFormat.PNG : SaveFormat.JPEG });
  // Whatever else it was, HEIC or WebP, is JPEG now.
  return isPng ? { ...photo, uri } : { uri, type: 'image/jpeg', fileName: photo.fileName.replace(/(\.\w*)?$/, '.jpg') };
}
