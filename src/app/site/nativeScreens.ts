import { text } from '@/lib/read';
import { WEB_URL } from '@/services/settings';

/** Pages of the app's own web site that exist as screens, by their paths. */
const screens: Record<string, 'BeautyGallery' | undefined> = { '/beauty': 'BeautyGallery' };

function split(address: string) {
  const [, host = '', path = ''] = /^[a-z]+:\/\/([^/?#]*)([^?#]*)/i.exec(address) ?? [];
  return { host: host.toLowerCase(), path: path.replace(/\/+$/, '') };
}

const ownHost = split(WEB_URL).host;

/** The screen that stands for a page; most pages have none. */
export function nativeScreenOf(address: unknown) {
  const { host, path } = split(text(address) ?? '');
  return host === ownHost ? screens[path] : undefined;
}
