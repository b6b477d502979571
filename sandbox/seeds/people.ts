/*
 * Holds the members that the sandbox starts with, in two lists built by the same helper. Authors
 * of made-up posts and comments are picked from `PEOPLE` alone, so `READERS` never turn up there.
 * Promoters are named by user id and all stand in `PEOPLE`, also those of readers; following them
 * leads up a chain, as from 1009 to 1006 to 1001. Other seeds name 1001 and 1002 outright, so
 * these ids have to stay with their members.
 */
import type { UserInfo } from '@/lib/records';

/**
 * `Required` takes away the optional marks of the picked fields, so a seed can't leave one out;
 * only the two fields about the promoter may be missing.
 */
export type Seed = Required<
  Pick<UserInfo, 'userId' | 'nickname' | 'avatar' | 'userMemo' | 'mobile' | 'level' | 'score' | 'stars'>
> & {
  /** Who brought them here, and on which day. */
  promoterId?: string;
  /**
   * `person` sets it only together with `promoterId`.
   */
  bindDate?: string;
};

/** The pictures that people can choose from. */
export const AVATARS = Array.from({ length: 24 }, (_, index) => `avatar/${index + 1}.png`);

/**
 * The three numbers are level, score and stars, in this order. The mobile number ends in the user
 * id, which keeps it unique: seven fixed digits and a four-digit id make eleven. Without a
 * promoter the spread adds nothing, so both keys are absent rather than undefined.
 */
const person = (
  userId: string,
  nickname: string,
  picture: number,
  userMemo: string,
  [level, score, stars]: [number, number, number],
  promoterId?: string,
): Seed => ({
  userId,
  nickname,
  avatar: `avatar/${picture}.png`,
  userMemo,
  level,
  score,
  stars,
  mobile: `1380013${userId}`,
  ...(promoterId && { promoterId, bindDate: '2026-03-18' }),
});

/** The community's members. All of them sign in with the password "abc123". */
export const PEOPLE: Seed[] = [
  { ...person('1001', '晨光阿星', 24, '看图不求人，每晚九点半准时蹲开奖。', [6, 28650, 320]), mobile: '13800138000' },
  person('1002', '老船长说码', 4, '三十年老彩民，只讲走势，不讲玄学。', [18, 186400, 5210]),
  person('1003', '小满识图', 16, '跑狗图、玄机图都爱看，欢迎来图解小组。', [12, 96320, 1880]),
  person('1004', '冷门猎手', 20, '热号人人会跟，冷号才见功夫。', [9, 54210, 760], '1002'),
  person('1005', '平特一肖哥', 22, '一期一肖，稳字当头。', [15, 132800, 3140]),
  person('1006', '豆花不加糖', 7, '白天卖豆花，晚上看开奖。', [4, 8320, 65], '1001'),
  person('1007', '南山听雨', 13, '输赢都笑笑，图个乐呵。', [7, 31980, 410], '1002'),
  person('1008', '波色研究员', 6, '红蓝绿三波统计，每天更新。', [14, 118460, 2660], '1002'),
  person('1009', '二胡大爷', 14, '孙子教我上网，大家多关照。', [3, 4150, 28], '1006'),
  person('1010', '珠江夜渔', 17, '港彩为主，逢二四六必到。', [11, 78900, 1230], '1005'),
  person('1011', '甜柚子', 15, '新人一枚，正在学看生肖表。', [2, 1260, 12], '1001'),
  person('1012', '五行老周', 8, '金木水火土，数字里都有。', [16, 149700, 3920]),
  person('1013', '阿梅的算盘', 21, '记账记了十年，数据不会骗人。', [10, 66540, 980], '1012'),
  person('1014', '凌晨四点半', 11, '夜班司机，攒的都是历史记录。', [8, 42780, 530], '1007'),
  person('1015', '图库搬运工', 1, '最早的图都在我这里。', [13, 104300, 2050], '1003'),
  person('1016', '云上小筑', 19, '只看不说话。', [5, 15870, 140], '1015'),
];

/** People who read and follow, and write nothing. */
export const READERS: Seed[] = [
  person('1017', '半亩方塘', 2, '每天来看看图。', [2, 980, 6]),
  person('1018', '榕树下的棋局', 3, '', [1, 420, 0]),
  person('1019', '早茶配开奖', 5, '一盅两件，慢慢看。', [3, 3170, 18], '1006'),
  person('1020', '小镇邮差', 9, '送信路过，顺便看码。', [2, 1510, 9]),
  person('1021', '阿杰不熬夜', 10, '十点必睡。', [1, 260, 0], '1001'),
  person('1022', '橘子汽水', 12, '', [2, 890, 4]),
  person('1023', '老街修表匠', 18, '走时准，眼光也准。', [4, 6240, 52]),
  person('1024', '海风有点咸', 23, '跟着船长学走势。', [3, 2780, 15], '1002'),
  person('1025', '今天也要加油', 2, '', [1, 330, 0]),
  person('1026', '竹影清风', 7, '看图静心。', [5, 11900, 96]),
  person('1027', '三缺一', 16, '牌友彩友都是朋友。', [2, 1340, 7]),
  person('1028', '月亮邮局', 19, '', [1, 150, 0]),
];
