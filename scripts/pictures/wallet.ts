/*
 * Composes the wallet's pictures when the module loads. Backgrounds are drawn here piece by piece,
 * while buttons go through the shared pill, which puts its own shape before the sign and word so
 * that these lie on top. The hue passed in sets the colours of a whole picture, so one drawing
 * serves several purposes.
 */
import { coin, filled, type Glyph, glyph, payOut, starCoin, swap, twoTone, wallet as purse } from './glyphs';
import { color, type Hue, hue } from './palette';
import { picture } from './picture';
import { circle, fade, rect, text, twinkle } from './shapes';
import { pill, solid } from './styles';

/** The ground behind a balance. Its left side stays free for the figures. */
const ground = (file: string, sign: Glyph, { light, main, pale }: Hue) =>
  picture(
    file,
    [750, 350],
    [
      rect(0, 0, 750, 350, 0, fade(pale, color.white)),
      circle(570, 175, 132, color.white, { opacity: 0.7 }),
      glyph(sign, 470, 75, 200, twoTone(main, light, color.white), 2),
      twinkle(706, 78, 18, light),
      twinkle(440, 262, 13, light),
      circle(688, 276, 9, light, { opacity: 0.6 }),
      circle(434, 84, 7, light, { opacity: 0.6 }),
    ],
  );

/**
 * The places are fixed for this size: a sign of 32 set 14 down leaves 14 below it in the height of
 * 60. A word of another length would not move the sign.
 */
const button = (file: string, sign: Glyph, word: string, { light, main }: Hue) =>
  pill(
    file,
    [166, 60],
    fade(light, main, 45),
    glyph(sign, 27, 14, 32, filled(color.white, main), 4),
    text(105, 41, 30, color.white, word),
  );

/** What people own, and what can be done with it. */
export const wallet = [
  ground('wallet/ground_stars.png', starCoin, hue.gold),
  ground('wallet/ground_points.png', coin, hue.green),
  button('wallet/btn_exchange.png', swap, '兑换', hue.orange),
  button('wallet/btn_withdraw.png', payOut, '提现', hue.orange),
  button('wallet/btn_top_up.png', purse, '充值', hue.green),
  pill(
    'wallet/btn_pay.png',
    [600, 100],
    fade(hue.green.light, hue.green.main, 45),
    text(300, 62, 36, color.white, '立即充值'),
  ),
  solid('wallet/points.png', 32, coin, hue.gold.main),
];
