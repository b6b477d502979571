import { memo } from 'react';

import { colors } from '@/lib/colors';
import { HtmlText } from '@/ui/html/HtmlText';
import { calculateResponsiveWidth } from '@/ui/sizing';

const LINE = calculateResponsiveWidth(44);

/** The first lines of what a post says. */
export const PostExcerpt = memo(function PostExcerpt({ html }: { html: string }) {
  if (!html) return null;
  return (
    <HtmlText
      html={html}
      width={calculateResponsiveWidth(660)}
      fontSize={calculateResponsiveWidth(28)}
      lineHeight={LINE}
      maxHeight={3 * LINE}
      color={colors.textSoft}
    />
  );
});
