/*
 * Makes up three directories of sites once, when the module loads, from lists of names separated
 * by spaces. A site's name seeds its lotteries and badges, while its place in the list gives its
 * id and logo. A name put in the middle therefore shifts the ids after it but leaves the other
 * sites' badges alone.
 */
import type { SiteRecord } from '@/lib/records';

import { lotteries } from '../draws';
import { chance } from '../random';

const FORUMS =
  '星光论坛 江畔书生 老街彩友会 蓝鲸论坛 七里香社区 风车小镇 半山彩谈 橘子码头 竹林夜话 南风彩社 望海楼 青瓦彩铺 灯塔论坛 四方彩谈 梧桐里 夜航船 小满彩坊 春山论坛 渡口彩友 鹿鸣彩苑 海棠社区 石桥论坛 长廊图坛 晚舟论坛'.split(
    ' ',
  );
const WEBSITES =
  '开奖通 走势大全 图纸之家 生肖速查 彩友日历 数据工坊 码上看图 历史开奖 五行宝典 波色助手 老图档案 彩民地图 七点半资讯 手绘图库 统计员小站 特码年鉴 彩讯早班车 图解百科 冷热榜 尾数管家 彩市观察 每日一图 生肖故事 数字花园'.split(
    ' ',
  );
const GUARANTORS = '安心担保 金石担保 千帆平台 磐石担保 同舟担保 正道平台 青松担保 九州平台 恒信担保 明灯担保'.split(
  ' ',
);

/** A list of sites. Each serves some of the lotteries, and the well-known ones carry badges. */
const directory = (kind: string, names: string[]) =>
  names.map((siteName, index): SiteRecord => {
    const { some, between, happens } = chance(siteName);
    const served = some(lotteries, between(2, lotteries.length)).map(({ gameType }) => gameType);
    const siteId = `${kind}${index + 1}`;
    return {
      id: siteId,
      siteId,
      siteName,
      siteLogo: `site/${siteId}.png`,
      focusGameType: served.sort().join(','),
      isRecommended: happens(0.3) ? 'y' : 'n',
      isSelected: happens(0.25) ? 'y' : 'n',
      isHot: happens(0.3) ? 'y' : 'n',
    };
  });

/**
 * The letter keeps ids apart between the directories: the first sites are "f1", "w1" and "g1".
 */
export const FORUM_SITES = directory('f', FORUMS);
export const WEBSITE_SITES = directory('w', WEBSITES);
export const GUARANTEE_SITES = directory('g', GUARANTORS);
