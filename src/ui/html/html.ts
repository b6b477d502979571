import { shownHtml } from '@/lib/texts';

import { SCREEN_WIDTH } from '../sizing';

/** The renderer drops a line break that ends a coloured or bold word. */
const BREAKS_IN_WORDS = /((?:<br\s*\/?>)+)((?:<\/(?:span|font|strong|em|b|i|u)>)*)/gi;

/** Line breaks beside these are those of the source, not of the words. */
const BLOCK = '(?:p|div|h[1-6]|ul|ol|li|table|thead|tbody|tfoot|tr|td|th|section|article|blockquote|center)\\b[^<>]*>';
const BEHIND_BLOCKS = new RegExp(`(<br\\s*/?>|</?${BLOCK})\\s*\\n\\s*`, 'gi');
/** Here as above the end is optional: else each of a thousand blank lines would look for it through all others. */
const BEFORE_ENDS = new RegExp(`\\s+(</${BLOCK})?`, 'gi');

/** Ten blank lines may have a meaning; a thousand are an accident, and nobody would come to what follows them. */
const MANY_BLANK_LINES = /(<br\s*\/?>)(?:(?:\s|&nbsp;)*<br\s*\/?>){10,}/gi;

/** HTML as the renderer takes it: no paragraphs, no pictures without an address, widths in points. */
export function sanitizeHtml(html?: string | null, width = SCREEN_WIDTH) {
  if (!html) return '';
  return shownHtml(html)
    .replace(BEHIND_BLOCKS, '$1')
    .replace(BEFORE_ENDS, (found, end?: string) => (end && found.includes('\n') ? end : found))
    .replace(/width:\s*([\d.]+)%/g, (_, percent: string) => `width: ${Math.round((Number(percent) / 100) * width)}px`)
    .replace(/'(<img[^<>]*>)'/g, '$1')
    .replace(/<img\s[^<>]*>/g, image => (/\ssrc="(?!http)[^"]*"/.test(image) ? '' : image))
    .replace(/\r?\n/g, '<br />')
    .replace(BREAKS_IN_WORDS, '$2$1')
    .replace(/<p>((?:\s|<br\s*\/?>)*)<\/p>/gi, '$1')
    .replace(/<\/p>/gi, '<br />')
    .replace(/<p[^<>]*>/gi, '')
    .replace(MANY_BLANK_LINES, (_, line: string) => line.repeat(11));
}

/** Announcements as one paragraph, for the marquee. */
export function wrapStringsInParagraph(list: unknown) {
  if (!Array.isArray(list)) {
    console.warn('Input is not an array.');
    return '<p></p>';
  }
  const texts = list
    .filter(item => typeof item === 'string')
    .map(text => text.trim().replace(/<p>/gi, '<span>').replace(/<\/p>/gi, '</span>'))
    .filter(Boolean);
  return `<p>${texts.join(' ')}</p>`;
}
