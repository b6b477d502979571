/*
 * Checks the text rewriting that comes before rendering: exact results for small samples, a time
 * limit for long repetitive input, and the joining of announcements.
 */
import { expect, it } from 'vitest';

import { sanitizeHtml, wrapStringsInParagraph } from './html';

it('turns HTML into what the renderer draws', () => {
  // In the sample with thirty blank paragraphs each leaves one break; as more than ten follow the
  // first, the run shrinks to eleven.
  const cases: [html: string, drawn: string][] = [
    ['<b style="width: 50%">a</b>', '<b style="width: 200px">a</b>'],
    [
      '<img src="/a.png">b<img data-src="/c.png" src="https://x.test/c.png">',
      'b<img data-src="/c.png" src="https://x.test/c.png">',
    ],
    ['<p class="x">a</p><P>b</P>', 'a<br />b<br />'],
    ['<p> <br></p>a\nb', ' <br>a<br />b'],
    ['<table>\n<tr>\n<td>\na</td>\r\n</tr>\n</table>', '<table><tr><td>a</td></tr></table>'],
    ['<style>\np {}\n</style>a<!--\n--><o:p></o:p>', 'a'],
    [`a${'<p>&nbsp;</p>\n'.repeat(30)}b`, `a&nbsp;${'<br />'.repeat(11)}b`],
    ['<span>a\n\n</span><b>b</b>', '<span>a</span><br /><br /><b>b</b>'],
  ];
  for (const [html, drawn] of cases) expect(sanitizeHtml(html, 400)).toBe(drawn);
  expect(sanitizeHtml(null)).toBe('');
});

it('takes no longer than a text is long, whatever it repeats', { timeout: 5000 }, () => {
  // No result is compared: a pattern that searches the rest of the text anew from each repeat
  // would exceed the timeout.
  const parts = { '\n': 3_000, '<br>': 40_000, '<!--': 20_000, '<p ': 30_000 };
  for (const [part, count] of Object.entries(parts)) sanitizeHtml(`a${part.repeat(count)}b`);
});

it('joins announcements into one paragraph', () => {
  expect(wrapStringsInParagraph([' <P>a</P> ', '', 5, 'b'])).toBe('<p><span>a</span> b</p>');
});
