import { decodeEntities, shownHtml } from '@/lib/texts';

type Look = { color?: string; fontWeight?: '700' };
type Piece = Look & { text: string };

const TOKENS = /<(\/?)([a-z][a-z\d]*)(?![a-z\d])([^<>]*)>|([^<]+|<)/gi;
const BLOCKS = /^(p|div|li|tr|h[1-6]|blockquote|section|center)$/;
const ALONE = /^(br|img|hr|input)$/;
/** White text was written for a coloured background, which is left out, so it gets the usual colour. */
const WHITE = /^(white|#f[\da-f]?f[\da-f]?f[\da-f]?|rgba?\((\s*2[45]\d\s*,?){3}.*)$/i;
const BOLD = /^(b|strong|h[1-6])$/;

/** The text of HTML with its colours, and its lines as line breaks. Everything else is left out. */
export function inlinePieces(html: string) {
  const open: { tag: string; look: Look }[] = [];
  const pieces: Piece[] = [];
  const look = () => open.at(-1)?.look ?? {};
  /** Lines that are empty, at the beginning too, would waste the room. */
  const endLine = () => {
    const last = pieces.at(-1);
    if (last && !last.text.endsWith('\n')) pieces.push({ text: '\n' });
  };

  for (const [, closes, name = '', attributes = '', words] of shownHtml(html).matchAll(TOKENS)) {
    const tag = name.toLowerCase();
    if (words) {
      const text = decodeEntities(words).replace(/\s+/g, ' ');
      const isBlank = !text.trim() && (!pieces.length || pieces.at(-1)!.text.endsWith('\n'));
      if (!isBlank) pieces.push({ ...look(), text });
    } else if (tag === 'br' || BLOCKS.test(tag)) endLine();
    if (!tag || ALONE.test(tag)) continue;
    if (!closes) open.push({ tag, look: { ...look(), ...lookOf(tag, attributes) } });
    else
      open.splice(
        Math.max(
          0,
          open.findLastIndex(each => each.tag === tag),
        ),
      );
  }
  while (pieces.at(-1)?.text === '\n') pieces.pop();
  return pieces;
}

function lookOf(tag: string, attributes: string): Look {
  const [, color] =
    /(?:^|[\s;"'])color\s*[:=][\s"']*(#[\da-f]{3,8}|rgba?\([\d., %]{5,40}\)|[a-z]+)/i.exec(attributes) ?? [];
  const isBold = BOLD.test(tag) || /font-weight:\s*(bold|[6-9]00)/i.test(attributes);
  return { ...(color && !WHITE.test(color) && { color }), ...(isBold && { fontWeight: '700' }) };
}
