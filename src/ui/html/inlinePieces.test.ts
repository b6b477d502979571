/*
 * Feeds small HTML texts to inlinePieces and compares the coloured, bold and line-break pieces
 * that come back, then times it on two very long inputs.
 */
import { expect, it } from 'vitest';

import { inlinePieces } from './inlinePieces';

// A background colour must not pass for the text's colour, a closing tag that nothing opened must
// do no harm, and blank lines must leave no piece.
it.each<[html: string, pieces: object[]]>([
  [
    '<p>特码 <strong>12</strong>（<span style="background-color: #000; color: #e23b34">红波</span>）</p><p>&nbsp;</p><p>跟 &amp; 看</p>',
    [
      { text: '特码 ' },
      { text: '12', fontWeight: '700' },
      { text: '（' },
      { text: '红波', color: '#e23b34' },
      { text: '）' },
      { text: '\n' },
      { text: '跟 & 看' },
    ],
  ],
  [
    '<font color="red"><b>热</b>门</font><br/><br>',
    [
      { text: '热', color: 'red', fontWeight: '700' },
      { text: '门', color: 'red' },
    ],
  ],
  ['1 < 2</b> 3\n4', [{ text: '1 ' }, { text: '<' }, { text: ' 2' }, { text: ' 3 4' }]],
  ['<b style="color: rgb(226, 59, 52)">红</b>', [{ text: '红', color: 'rgb(226, 59, 52)', fontWeight: '700' }]],
  ['<img src="a.png"><!-- x --> ', []],
  [
    '<style>p { color: red }</style><td style="background: #f00; color: #FFF">&ldquo;红&#8221;&hellip;</td>',
    [{ text: '“红”…' }],
  ],
])('%s', (html, pieces) => {
  expect(inlinePieces(html)).toEqual(pieces);
});

it('takes no longer than a text is long, whatever it repeats', { timeout: 5000 }, () => {
  // No ">" follows, so without the lookahead in TOKENS shorter and shorter names would be tried,
  // in quadratic time.
  inlinePieces(`<${'a'.repeat(200_000)}`);
  inlinePieces(`<b color=${' '.repeat(200_000)}>`);
});
