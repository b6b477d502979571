/*
 * Pins the two limits of limitIntroduction, five lines and 100 UTF-16 units, and how a cut treats
 * an emoji.
 */
import { expect, it } from 'vitest';

import { limitIntroduction } from './limitIntroduction';

// An emoji takes two units: after 99 letters the cut would keep half of it, so it goes; after 98
// it fits exactly.
it.each([
  ['five lines and no sixth', 'a\nb\nc\nd\ne\n', 'a\nb\nc\nd\ne'],
  ['a hundred characters, line breaks counted', `ab\n${'c'.repeat(150)}`, `ab\n${'c'.repeat(97)}`],
  ['no half of an emoji', `${'a'.repeat(99)}😀`, 'a'.repeat(99)],
  ['an emoji that just fits', `${'a'.repeat(98)}😀b`, `${'a'.repeat(98)}😀`],
])('keeps %s', (_, text, kept) => expect(limitIntroduction(text)).toBe(kept));
