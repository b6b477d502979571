/** Schemes for files on the device or for code: pages and posts may not open them. */
const CLOSED = [
  'about',
  'android-app',
  'android.resource',
  'blob',
  'content',
  'data',
  'file',
  'filesystem',
  'intent',
  'javascript',
  'vbscript',
  'view-source',
];

/** Whether an address that came from outside may be opened: a web page, a chat, a telephone number and the like. */
export function mayOpenAddress(address: unknown) {
  // Browsers ignore tabs and line breaks in an address, so they are removed before the check.
  const read = typeof address === 'string' ? address.replace(/[\t\r\n]/g, '').trim() : '';
  const [, scheme = ''] = /^([a-z][a-z\d+.-]*):/i.exec(read) ?? [];
  return scheme !== '' && !CLOSED.includes(scheme.toLowerCase());
}
