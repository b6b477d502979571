import type { AdRecord, AnnouncementRecord } from '@/lib/records';

import { beijingText } from '../times';

const DAY = 86_400_000;
/** A period around today: announcements and adverts are always in season, however old the sandbox gets. */
const season = (from: number, to: number) => ({
  startTime: beijingText(Date.now() + from * DAY),
  endTime: beijingText(Date.now() + to * DAY),
});

const announcement = (id: number, title: string, announcementDesc: string): AnnouncementRecord => ({
  announcementId: id,
  id,
  title,
  announcementDesc,
  sort: id,
  anStatus: 'y',
  anTargets: ['a'],
  ...season(-3, 14),
});

export const globalAnnouncements = () => [
  announcement(
    1,
    '欢迎来到星河彩苑',
    '<p><span style="color: #34c759"><strong>星河彩苑</strong></span>全新版本上线：看开奖、查图纸、聊走势，一个应用全都有！</p>',
  ),
  announcement(
    2,
    '今晚开奖时间',
    '<p>今晚 <span style="color: #ff3b30">21:30</span> 起各彩种陆续开奖，首页可看逐球直播，请提前进场。</p>',
  ),
  announcement(
    3,
    '谨防冒充客服',
    '<p><span style="color: #ff8f28">安全提醒：</span>官方客服不会索要密码和验证码，请勿向任何人转账。</p>',
  ),
];

/** Seen by the members whose path holds the named user: everybody whom 老船长 has brought here. */
export const teamAnnouncements = () => [
  {
    ...announcement(
      11,
      '船队例会',
      '<p>船队的朋友们，周六晚八点语音房碰头，<strong>老船长</strong>带大家复盘本周走势。</p>',
    ),
    anTeamUserId: '1002',
  },
];

export const websiteAnnouncements = () => [
  announcement(
    21,
    '图库更新',
    '<p>六大彩种图库每日更新，本期新增 <span style="color: #2f8af5">三百余份</span>图纸。</p>',
  ),
];

export const domainAnnouncements = () => [
  announcement(31, '收藏备用网址', '<p>请截图保存“备用网址”，换了地址也能找到大家。</p>'),
];

/** Short lines for the marquees of single areas: H the forums, T the market and the expert boards. */
export const AREA_ANNOUNCEMENTS: Record<string, string[]> = {
  H: [
    '发帖请先选好彩种和期数，方便大家查看。',
    '<span style="color: #ff3b30">禁止</span>在论坛留下联系方式，违者禁言三天。',
  ],
  T: [
    '高手榜每晚开奖后十分钟更新。',
    '购买推荐前请先看看作者的<span style="color: #34c759">历史战绩</span>。',
    '理性看待预测，量力而行。',
  ],
};

/** The adverts of a lottery. One is over and one is switched off, as in any list that people keep. */
export function advertsOf(code: string, addressOf: (number: number) => string): AdRecord[] {
  const advert = (number: number): AdRecord => ({
    id: `${code}-${number}`,
    logo: `ad/${code}-${number}.jpg`,
    url: addressOf(number),
    sort: number,
    status: 'y',
    isDelete: 'n',
    ...season(-7, 30),
  });
  return [advert(0), advert(1), advert(4), { ...advert(2), ...season(-60, -30) }, { ...advert(5), status: 'n' }];
}
