/** Schemes that lead to what lies on the device, or to code: a page or a post may not open those. */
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
  // Whoever opens it passes over tabs and line breaks, and finds the scheme behind and between them.
  const read = typeof address === 'string' ? address.replace(/[\t\r\n]/g, '').trim() : '';
  const [, scheme = ''] = /^([a-z][a-z\d+.-]*):/i.exec(read) ?? [];
  return scheme !== '' && !CLOSED.includes(scheme.toLowerCase());
}
