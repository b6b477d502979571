/*
 * Shows a post's HTML cut to three lines, or nothing when it is empty; memo skips the work while
 * html stays the same.
 */
import { memo } from 'react';

import { colors } from '@/lib/colors';
import { Excerpt } from '@/ui/html/Excerpt';
import { calculateResponsiveWidth } from '@/ui/sizing';

const LINE = calculateResponsiveWidth(44);

/** The first lines of what a post says. */
export const PostExcerpt = memo(function PostExcerpt({ html }: { html: string }) {
  if (!html) return null;
  return (
    <Excerpt html={html} fontSize={calculateResponsiveWidth(28)} lineHeight={LINE} lines={3} color={colors.textSoft} />
  );
});
