/*
 * Draws a person from simple shapes, and a headset that fits the same coordinates: its cups lie
 * over the ears at x 27.5 and 72.5. Both give bare SVG text, so a caller puts them in one `at`
 * group, bust first.
 */
import { color, hue } from './palette';
import { circle, ellipse, group, path, rect, stroke } from './shapes';

/**
 * A field left out takes its default in `bust`. The neck's colour is fixed and doesn't follow
 * `skin`.
 */
type Person = { hair?: string; shirt?: string; skin?: string };

/** Head and shoulders in a box of 100. */
export const bust = ({ hair = '#4A3B34', shirt = hue.green.main, skin = color.skin }: Person = {}) =>
  group(
    {},
    path('M8 95c0-15 16-23 42-23s42 8 42 23a7 7 0 0 1-7 7H15a7 7 0 0 1-7-7Z', shirt),
    path('M39 64h22v11a11 11 0 0 1-22 0Z', '#F5C199'),
    circle(50, 44, 23, skin),
    circle(27.5, 47, 5, skin),
    circle(72.5, 47, 5, skin),
    path('M26 44C22 22 36 14 51 14s28 9 23 30c-3-1-5-5-6-10-10 2-24 0-31-6-2 8-6 14-11 16Z', hair),
    circle(42, 46, 2.6, color.ink),
    circle(58, 46, 2.6, color.ink),
    stroke('M44 55c3.5 3.5 8.5 3.5 12 0', '#C9694A', 2.6),
    ellipse(36, 52, 3.5, 2.2, '#FF9C8080'),
    ellipse(64, 52, 3.5, 2.2, '#FF9C8080'),
  );

/** Worn by the bust. */
export const worn = (paint: string) =>
  stroke('M24 44a26 26 0 0 1 52 0', paint, 5) +
  stroke('M75 54c0 9-7 13-15 13', paint, 3) +
  rect(19, 40, 10, 17, 5, paint) +
  rect(71, 40, 10, 17, 5, paint) +
  circle(59, 66.5, 3.4, paint);
