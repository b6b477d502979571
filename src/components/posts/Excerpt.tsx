import { useMemo } from 'react';

import { colors } from '@/lib/colors';
import { isEmptyStr } from '@/lib/texts';
import { sanitizeHtml } from '@/ui/html/html';
import { HtmlText } from '@/ui/html/HtmlText';
import { calculateResponsiveWidth } from '@/ui/sizing';

/** How something written begins: three lines of it. */
export function Excerpt({ html }: { html?: string }) {
  const body = useMemo(() => excerptOf(html), [html]);
  if (isEmptyStr(body)) return null;
  return (
    <HtmlText
      html={body}
      width={calculateResponsiveWidth(660)}
      fontSize={calculateResponsiveWidth(28)}
      lineHeight={LINE}
      maxHeight={3 * LINE}
      color={colors.textSoft}
    />
  );
}

/** The body without blocks, so that its first lines say as much as they can. */
const excerptOf = (html?: string) =>
  sanitizeHtml(html)
    .replace(/<\/?div[^>]*>/gi, '<br />')
    .replace(/(<br\s*\/?>\s*){2,}/gi, '<br />')
    .replace(/^\s*<br\s*\/?>|<br\s*\/?>\s*$/gi, '');

const LINE = calculateResponsiveWidth(44);
