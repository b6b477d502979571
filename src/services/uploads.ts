import type { PickedPhoto } from '@/lib/records';
import { filePart } from '@/platform/filePart';

import { entryUrl } from './apiTable';
import { envType } from './settings';
import { load } from './storage';

/** Where the server files a picture. */
export type UploadArea = 'bbs/forum/attachment' | 'chat/message/img';

/** A large picture may take its time on a slow line, but not for ever. */
const LONGEST_UPLOAD = 120_000;

/** Sends one picture. Gives the path under which the picture host keeps it, or "" when it has none. */
export async function uploadImageAction(photo: PickedPhoto, area: UploadArea = 'bbs/forum/attachment') {
  try {
    const form = new FormData();
    form.append('file', await filePart(photo));
    const fields = {
      uploadFrom: area,
      uploadTarget: photo.fileName,
      fileType: 'img',
      storageStyle: '6',
      storageType: 's3',
      env: envType === 2 ? 'prod' : 'dev',
    };
    for (const [name, value] of Object.entries(fields)) form.append(name, value);
    const [cid, token] = [await load('cid'), await load('accessToken')];
    const reply = JSON.parse(await send(form, { clientType: 'C_APP', cid: cid ?? '', token: token ?? '' }));
    const path: unknown = reply?.data?.path;
    return typeof path === 'string' ? path : '';
  } catch {
    return '';
  }
}

/** The phone's `fetch` takes no files. The type of the body is left to the platform, which knows where its parts end. */
const send = (form: FormData, headers: Record<string, string>) =>
  new Promise<string>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', entryUrl('uploadSingle'));
    request.timeout = LONGEST_UPLOAD;
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.onload = () => resolve(request.responseText);
    request.onerror = request.ontimeout = request.onabort = () => reject(new Error('Nothing was uploaded'));
    request.send(form);
  });
