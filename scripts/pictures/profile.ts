/*
 * Lists the icons of the profile tab, the user's own pages, shared spots and post details, in four
 * exported arrays. Nearly every entry is a single call that ties a file path to a size, a glyph
 * and a colour, and leaves the drawing to a helper from `styles`; the few that combine shapes call
 * `picture` themselves. Icons with an on and an off state, such as `f3` and `f3_on`, use the same
 * glyph at the same size, `plain` for off and `solid` for on, so both must be changed together.
 * The arrays are filled while the module loads.
 */
import * as sign from './glyphs';
import { color, hue } from './palette';
import { picture } from './picture';
import { circle, fade, path, rect, star } from './shapes';
import { plain, soft, solid } from './styles';

/**
 * Needed for the pictures composed by hand. The glyphs stay behind `sign.` because `sign.star` is
 * a drawing to pass to a helper, while the bare `star` from `shapes` returns path data that has to
 * go through `path`. Hand-made pictures centre things by number: in `detail_rank` the trophy takes
 * 34 of a box of 48, leaving 7 on both sides, and the box is then shown at 44 units, or 66 pixels.
 * In `detail_vote` the radius of 14 plus half the outline's 2 makes 15, so the ring just touches
 * the edge of its box of 30.
 */
const { glyph, filled } = sign;

/** The Profile tab: its menus, its header, the wallet. */
export const profile = [
  soft('images/gift.png', 80, sign.gift, hue.red),
  soft('images/invite_friend.png', 80, sign.newPerson, hue.orange),
  soft('images/chat.png', 80, sign.chat, hue.green),

  soft('images/account.png', 80, sign.wallet, hue.gold),
  soft('images/user.png', 80, sign.house, hue.green),
  soft('images/medal.png', 80, sign.medal, hue.orange),
  soft('images/promote.png', 80, sign.megaphone, hue.red),
  soft('images/favorite.png', 80, sign.star, hue.gold),
  soft('images/reviews.png', 80, sign.chats, hue.blue),
  soft('images/follow.png', 80, sign.heart, hue.red),
  soft('images/fan.png', 80, sign.people, hue.purple),
  soft('images/good.png', 80, sign.thumb, hue.orange),
  soft('images/level.png', 80, sign.crown, hue.gold),

  soft('images/ranking_level.png', 80, sign.flame, hue.red),
  soft('images/ranking_fan.png', 80, sign.podium, hue.purple),
  soft('images/ranking_share.png', 80, sign.trophy, hue.gold),

  soft('images/service.png', 80, sign.headset, hue.green),
  soft('images/about.png', 80, sign.info, hue.blue),
  soft('images/feedback.png', 80, sign.draft, hue.orange),
  soft('images/platform_setting.png', 80, sign.gear, hue.green),

  soft('images/exchange.png', 56, sign.starCoin, hue.gold),
  soft('images/recharge.png', 56, sign.coin, hue.green),
  soft('images/reward.png', 56, sign.packet, hue.red),
  soft('images/withdraw.png', 56, sign.payOut, hue.blue),
  soft('images/chart.png', 44, sign.trend, hue.blue),

  // These two lie on the green header.
  plain('images/qr_code.png', 48, sign.qrCode, color.white),
  plain('images/settings.png', 48, sign.gear, color.white),
  picture('images/user_level.png', 36, [
    path('M18 2.5 31 8v10c0 8-5.5 13-13 15.5C10.5 31 5 26 5 18V8Z', fade(hue.gold.light, hue.gold.main)),
    path(star(18, 17.5, 7.5), color.white),
  ]),
];

/** The user's own pages. */
export const mine = [
  plain('mine/icon_menu.png', 48, sign.menu),
  plain('mine/icon_shop_car.png', 48, sign.cart),
  plain('mine/icon_share.png', 48, sign.share),
  plain('mine/icon_qrcode.png', 48, sign.qrCode),
  plain('mine/mine_top_qrcode.png', 48, sign.qrCode, color.white),
  plain('mine/icon_add.png', 60, sign.plus),
  plain('mine/icon_male.png', 32, sign.male, hue.blue.main, 4.5),
  plain('mine/icon_female.png', 32, sign.female, hue.red.main, 4.5),
  plain('mine/icon_setting.png', 48, sign.gear),
  plain('mine/mine_linear_setting.png', 48, sign.gear, hue.green.main),
  plain('mine/mine_linear_show.png', 48, sign.eye, hue.green.main),
  plain('mine/icon_service.png', 48, sign.headset),
  plain('mine/icon_scan.png', 48, sign.scan),
  plain('mine/icon_find_user.png', 48, sign.soughtPerson),
  plain('mine/icon_draft.png', 48, sign.draft),
  plain('mine/icon_create_center.png', 48, sign.bulb),
  plain('mine/icon_browse_history.png', 48, sign.clock),
  plain('mine/icon_packet.png', 48, sign.packet),
  plain('mine/icon_free_net.png', 48, sign.wifi),
  plain('mine/icon_nice_goods.png', 48, sign.bag),
  plain('mine/icon_orders.png', 48, sign.clipboard),
  plain('mine/icon_wish.png', 48, sign.wish),
  solid('mine/icon_red_vip.png', 48, sign.crown, hue.red.main),
  plain('mine/icon_community.png', 48, sign.people),
  plain('mine/icon_exit.png', 48, sign.exit),
  plain('mine/mine_ip.png', 28, sign.place, color.grey, 4),
  soft('mine/mychannel_medal.png', 80, sign.medal, hue.orange),
  soft('mine/mychannel_lv.png', 80, sign.crown, hue.gold),
];

/** Small icons that many screens share. */
export const common = [
  solid('icon_heart.png', 36, sign.heart, hue.red.main),
  plain('icon_heart_empty.png', 36, sign.heart, color.grey, 3.5),
  plain('images/f3.png', 44, sign.star, '#656565'),
  solid('images/f3_on.png', 44, sign.star, hue.gold.main),
  plain('images/f4.png', 44, sign.thumb, '#656565'),
  solid('images/f4_on.png', 44, sign.thumb, hue.red.main),
  solid('images/notice.png', 32, sign.megaphone, hue.orange.main, color.white, 3.5),

  soft('message/message_chat_room.png', 96, sign.chats, hue.green),
  soft('message/message_create_group.png', 96, sign.newPerson, hue.orange),
  soft('message/message_group.png', 96, sign.people, hue.blue),
  plain('message/message_delecte.png', 44, sign.trash, color.grey),
  plain('message/message_talents_close.png', 32, sign.cross, color.grey, 5),
];

/** What stands in posts and under them. */
export const detail = [
  plain('detail/detail_more.png', 40, sign.dots, color.grey),
  picture(
    'detail/detail_rank.png',
    44,
    [rect(0, 0, 48, 48, 16, hue.gold.pale), glyph(sign.trophy, 7, 7, 34, filled(hue.gold.main), 4)],
    48,
  ),
  plain('detail/detail_right.png', 40, sign.right, color.grey, 3.5),
  plain('detail/detail_next.png', 40, sign.right, hue.green.main, 3.5),
  plain('detail/detail_arrow_down.png', 40, sign.down, color.grey, 3.5),
  plain('detail/detail_arrow_up.png', 40, sign.up, color.grey, 3.5),
  plain('detail/detailExpanf.png', 40, sign.down, hue.green.main, 3.5),
  plain('detail/detail_replay_expand.png', 28, sign.down, color.grey, 5),
  picture('detail/detail_vote.png', 30, [
    circle(15, 15, 14, hue.green.main, { stroke: color.white, 'stroke-width': 2 }),
    glyph(sign.tick, 6, 6, 18, sign.outline(color.white), 6.5),
  ]),
  soft('detail/detail_newspaper_item.png', 60, sign.paper, hue.green),
  plain('detail/detail_replay_like_off.png', 32, sign.heart, color.grey, 3.5),
  solid('detail/detail_replay_like_on.png', 32, sign.heart, hue.red.main),
  plain('detail/detail_replay.png', 32, sign.chat, color.grey, 3.5),
  plain('detail/detail_headinput_detault.png', 60, sign.pencil, color.grey),
  plain('detail/detail_headIinput_small.png', 60, sign.picture, '#656565'),
  plain('detail/detail_headinput_emoj.png', 60, sign.smile, '#656565'),
];
