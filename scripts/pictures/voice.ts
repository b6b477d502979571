/*
 * Draws two animations by calling a frame function with twelve angles spread over one turn; each
 * picture changes only through the sine of that angle.
 */
import { filled, glyph, person } from './glyphs';
import { color, hue } from './palette';
import type { Picture } from './picture';
import { circle, rect, round, stroke, svg } from './shapes';

/** Pictures that move: a room in which people talk, and somebody who speaks. GIFs know no half-transparent edges. */
const FRAMES = 12;
/**
 * The last angle is 330 degrees, since 360 would repeat the first frame.
 */
const moving = (path: string, size: number, frame: (turn: number) => string[]): Picture => ({
  path,
  delay: 90,
  frames: Array.from({ length: FRAMES }, (_, i) => svg([48, 48], [size, size], frame((i / FRAMES) * 2 * Math.PI))),
});

export const voice = [
  moving('icon/icon_VoiceChat_Chatting.gif', 96, turn =>
    [6, 16, 26, 36].map((x, i) => {
      // Between 6 and 34; the offset per bar keeps the four out of step.
      const height = round(20 + 14 * Math.sin(turn + i * 1.9));
      return rect(x, round(24 - height / 2), 6, height, 3, hue.orange.main);
    }),
  ),
  moving('icon/icon_VoiceChat_CharacterStatus.gif', 120, turn => {
    // At 0 the first wave is bright and the second dim.
    const loud = Math.sin(turn);
    return [
      circle(24, 24, 24, hue.green.main),
      glyph(person, 4, 10, 28, filled(color.white)),
      stroke('M33 18q4 6 0 12', color.white, 2.6, { opacity: loud > -0.6 ? 1 : 0.35 }),
      stroke('M38 14q7 10 0 20', color.white, 2.6, { opacity: loud > 0.2 ? 1 : 0.35 }),
    ];
  }),
];
