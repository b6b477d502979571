/*
 * Checks that points times ratio is cut down to whole stars despite inexact binary fractions.
 */
import { expect, it } from 'vitest';

import { starsFor } from './starsFor';

it('gives whole stars, however the computer writes a ratio', () => {
  expect(starsFor(100, 0.29)).toBe(29);
  expect(starsFor(15, 0.1)).toBe(1);
  expect(starsFor(9, 0.1)).toBe(0);
  expect(starsFor(19999, 0.0001)).toBe(1);
});
