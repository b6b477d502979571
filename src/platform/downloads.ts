/** Files outside the app's own folders, by their paths. */
import { Directory, File } from 'expo-file-system';
import { createDownloadResumable } from 'expo-file-system/legacy';

const addressOf = (path: string) => `file://${path}`;

/** Only writing shows whether a directory can be written to. */
export function isWritable(directory: string) {
  try {
    // A file that doesn't exist yet counts as forbidden outside the app's own folders, so its directory creates it.
    const trial = new Directory(addressOf(directory)).createFile(`test_write_${Date.now()}.txt`, 'text/plain');
    trial.write('test');
    trial.delete();
    return true;
  } catch {
    return false;
  }
}

export function deleteFile(path: string) {
  const file = new File(addressOf(path));
  if (file.exists) file.delete();
}

/** In bytes; 0 for a file that isn't there. */
export function sizeOfFile(path: string) {
  const file = new File(addressOf(path));
  return file.exists ? file.size : 0;
}

/** Gives the status of the answer. Progress comes in whole percent, at each further tenth. */
export async function download(address: string, path: string, onProgress?: (percent: number) => void) {
  let tenths = 0;
  // The library's newer way to download doesn't tell the status.
  const task = createDownloadResumable(address, addressOf(path), {}, progress => {
    const share = progress.totalBytesWritten / progress.totalBytesExpectedToWrite;
    if (progress.totalBytesExpectedToWrite <= 0 || Math.floor(share * 10) <= tenths) return;
    tenths = Math.floor(share * 10);
    onProgress?.(Math.round(share * 100));
  });
  return (await task.downloadAsync())?.status ?? 0;
}
