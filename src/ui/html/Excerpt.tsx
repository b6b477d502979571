import { memo, useMemo } from 'react';

import { colors } from '@/lib/colors';
import { containsHtml, decodeEntities } from '@/lib/texts';

import { Text } from '../Text';
import { inlinePieces } from './inlinePieces';

type Props = {
  html: string;
  /** All of them, unless there is a limit. */
  lines?: number;
  /** Both in points. */
  fontSize: number;
  lineHeight: number;
  color?: string;
};

/**
 * The beginning of an HTML text, with its colours. It is drawn as one plain text, so it needs no HTML renderer and is
 * cut after a word. Texts without tags keep their lines.
 */
export const Excerpt = memo(function Excerpt({ html, lines, color = colors.text, ...size }: Props) {
  const pieces = useMemo(
    () => beginningOf(containsHtml(html) ? inlinePieces(html) : [{ text: decodeEntities(html) }], lines),
    [html, lines],
  );
  return (
    <Text style={[size, { color }]} numberOfLines={lines}>
      {pieces.map(({ text, ...look }, index) => (
        <Text key={index} style={look}>
          {text}
        </Text>
      ))}
    </Text>
  );
});

/** More letters than any line holds. */
const LONGEST_LINE = 100;

/** As many pieces as may show: a text can have thousands of coloured words. */
function beginningOf<T extends { text: string }>(pieces: T[], lines = Infinity) {
  let room = lines * LONGEST_LINE;
  return pieces.filter(({ text }) => {
    const fits = room > 0;
    room -= text.length;
    return fits;
  });
}
