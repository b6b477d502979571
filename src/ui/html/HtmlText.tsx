import { colors } from '@/lib/colors';
import { containsHtml, decodeEntities } from '@/lib/texts';

import { laterPart } from '../screens/later';
import { Text } from '../Text';
import type { HtmlProps } from './HtmlView';

/** The renderer is a quarter of the app's code, so it loads when the first text with tags shows. */
const HtmlView = laterPart(() => import('./HtmlView'));

/**
 * HTML written by other people, drawn as native texts and pictures. Nothing of it reaches a page as markup, and scripts
 * are left out. Texts without tags are welcome, too.
 */
export function HtmlText(props: HtmlProps) {
  const { html, fontSize = 14, lineHeight, color = colors.text, fontWeight } = props;
  if (containsHtml(html)) return <HtmlView {...props} />;
  return <Text style={{ fontSize, lineHeight, color, fontWeight }}>{decodeEntities(html)}</Text>;
}
