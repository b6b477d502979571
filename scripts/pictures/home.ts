import * as sign from './glyphs';
import { hue } from './palette';
import { tile } from './styles';

/** Home's quick menu, and the signs of the kinds of lottery knowledge. */
export const home = [
  tile('icon/button_live.png', 96, sign.television, hue.red),
  tile('icon/button_data.png', 96, sign.book, hue.blue),
  tile('icon/button_stats.png', 96, sign.chart, hue.green),
  tile('icon/button_assistant.png', 96, sign.search, hue.orange),
  tile('icon/button_channel.png', 96, sign.plane, hue.blue),
  tile('icon/button_guess.png', 96, sign.smile, hue.gold),
  tile('icon/button_gallery.png', 96, sign.picture, hue.purple),
  tile('icon/button_forum.png', 96, sign.chats, hue.green),
  tile('icon/button_tools.png', 96, sign.toolbox, hue.orange),
  tile('icon/button_ai_formula.png', 96, sign.robot, hue.purple),

  tile('xunbao/xunbao_chaxun.png', 96, sign.search, hue.orange),
  tile('xunbao/xunbao_gaoshou.png', 96, sign.trophy, hue.gold),
  tile('xunbao/xunbao_gongju.png', 96, sign.toolbox, hue.blue),
  tile('xunbao/xunbao_kaijiang.png', 96, sign.television, hue.red),
  tile('xunbao/xunbao_liuhe.png', 96, sign.ball, hue.green),
  tile('xunbao/xunbao_tongji.png', 96, sign.chart, hue.purple),
  tile('xunbao/xunbao_youmo.png', 96, sign.smile, hue.gold),
  tile('xunbao/xunbao_ziliao.png', 96, sign.book, hue.blue),
  tile('xunbao/xunbao_forum1.png', 96, sign.chats, hue.green),
  tile('xunbao/xunbao_forum2.png', 96, sign.megaphone, hue.orange),
  tile('xunbao/xunbao_forum3.png', 96, sign.bulb, hue.gold),
  tile('xunbao/xunbao_forum4.png', 96, sign.compass, hue.purple),
];
