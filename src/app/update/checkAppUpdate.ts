import { emitEvent } from '@/lib/events';
import { record, text } from '@/lib/read';
import { compareVersions } from '@/lib/texts';
import { appVersion } from '@/platform/device';
import { entryUrl } from '@/services/apiTable';
import { get } from '@/services/client';
import { DomainSimpleStore } from '@/stores';

/** The version stands before an "@"; the remark is the address of the download. */
const newestVersion = record<{ value?: string; remark?: string }>({ value: text, remark: text });

const NEWEST = ['wm', 'dict', 'params', 'app_update', 'android'];
const ATTEMPTS = 6;
const INTERVAL = 1000;

/** Announces a newer version of the app. Right after the start it waits until the site is known. */
export async function checkAppUpdate(attempt = 0) {
  const siteId = DomainSimpleStore.manageSiteId?.trim();
  if (!siteId) {
    if (attempt + 1 < ATTEMPTS) setTimeout(() => void checkAppUpdate(attempt + 1), INTERVAL);
    return;
  }
  try {
    const { data } = await get(entryUrl('kvBaseRequest', siteId, ...NEWEST), undefined, newestVersion);
    const versionName = data?.value?.split('@')[0]?.trim();
    if (!versionName || !data?.remark || compareVersions(appVersion, versionName) !== -1) return;
    emitEvent('showAppUpdate', { versionName, apkUrl: `${data.remark}?value=${versionName}` });
  } catch (error) {
    console.warn('The update check failed:', error);
  }
}
