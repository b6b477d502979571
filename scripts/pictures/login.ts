/*
 * Makes the pictures for signing in and registering, as one list. Most entries hand a sign and a
 * colour to a ready style; those that need a ground or ink of their own list their shapes in
 * painting order. The ticks lie in the middle of their 36 box: 7 + 22 / 2 = 18.
 */
import * as sign from './glyphs';
import { color, hue } from './palette';
import { picture } from './picture';
import { circle, ellipse, fade, path, rect } from './shapes';
import { plain, solid, tile } from './styles';

/**
 * Line widths count in the sign's box of 48, so the ticks' 6 at size 22 is drawn as 2.75. The
 * white bubbles on green pass green as the detail, as the default white would not show on them.
 */
const { glyph, outline, filled } = sign;

/**
 * Fills its 88 box with a disc of radius 44. The order matters: the dark body covers the disc, the
 * white belly and eyes cover the body, and the pupils come after the eyes. The pupils at 40 and 48
 * sit 1 inwards from the eyes at 39 and 49.
 */
const penguin = [
  circle(44, 44, 44, fade(hue.blue.light, hue.blue.main)),
  path(
    'M44 17c-12 0-18 9-18 20 0 5-6 11-6 17 0 3 3 2 6-1 2 8 8 12 18 12s16-4 18-12c3 3 6 4 6 1 0-6-6-12-6-17 0-11-6-20-18-20Z',
    color.ink,
  ),
  ellipse(44, 51, 12, 13, color.white),
  ellipse(39, 31, 4, 5.5, color.white),
  ellipse(49, 31, 4, 5.5, color.white),
  circle(40, 32, 1.8, color.ink),
  circle(48, 32, 1.8, color.ink),
  ellipse(44, 40, 7.5, 3, hue.gold.main),
  ellipse(35, 66, 7, 3.5, hue.gold.main),
  ellipse(53, 66, 7, 3.5, hue.gold.main),
];

/** Signing in and registering. */
export const login = [
  picture('login/icon_unselected.png', 36, [
    circle(18, 18, 14.5, color.white, { stroke: color.silver, 'stroke-width': 2 }),
  ]),
  picture('login/icon_selected.png', 36, [
    circle(18, 18, 15.5, hue.green.main),
    glyph(sign.tick, 7, 7, 22, outline(color.white), 6),
  ]),
  picture('login/sign_log_sel.png', 36, [
    rect(3, 3, 30, 30, 9, hue.green.main),
    glyph(sign.tick, 7, 7, 22, outline(color.white), 6),
  ]),
  plain('login/icon_arrow.png', 36, sign.right, color.grey, 4),
  picture('login/icon_triangle.png', 24, [
    path('M6 9h12l-6 7.5Z', color.grey, { stroke: color.grey, 'stroke-width': 2.5, 'stroke-linejoin': 'round' }),
  ]),
  plain('login/icon_eye_open.png', 44, sign.eye, color.grey),
  plain('login/icon_eye_close.png', 44, sign.shutEye, color.grey),
  plain('login/icon_exchange.png', 44, sign.swap, hue.green.main, 3.5),
  plain('login/icon_close_modal.png', 48, sign.cross, color.grey),
  picture('login/icon_wx_small.png', 40, [glyph(sign.chats, 0, 0, 40, filled(hue.green.main))]),
  picture('login/icon_wx.png', 88, [
    circle(44, 44, 44, fade(hue.green.light, hue.green.main)),
    glyph(sign.chats, 18, 18, 52, filled(color.white, hue.green.main)),
  ]),
  picture('login/icon_qq.webp', 88, penguin),
  tile('login/login_announcement.png', 44, sign.megaphone, hue.blue),
  tile('login/login_discount.png', 44, sign.coupon, hue.orange),
  tile('login/login_Gift.png', 44, sign.gift, hue.red),
  tile('login/login_Hot.png', 44, sign.flame, hue.red),
  tile('login/login_money.png', 44, sign.packet, hue.gold),
  tile('login/login_guess.png', 44, sign.question, hue.green),
  solid('images/icon_register_phone.png', 44, sign.phone, hue.green.main),
  solid('images/icon_register_password.png', 44, sign.lock, hue.green.main),
  solid('images/icon_register_nickname.png', 44, sign.person, hue.green.main),
  solid('images/icon_register_invite.png', 44, sign.ticket, hue.green.main),
];
