/** The tip newspapers of a lottery: twelve series of 25 papers each. */
import type { LotteryTypeCode, NewspaperSeries, YesNoFlag } from '@/lib/records';

import { lotteries } from '../draws';
import { chance } from '../random';

/** How the sheets of a series are laid out. */
type Layout = 'riddle' | 'columns' | 'sign' | 'zodiac' | 'trend';

const SERIES: [number: string, name: string, shortName: string, layout: Layout][] = [
  ['01', '跑狗图', '跑狗', 'riddle'],
  ['02', '玄机图', '玄机', 'riddle'],
  ['03', '挂牌图', '挂牌', 'sign'],
  ['04', '生肖卡', '生肖', 'zodiac'],
  ['05', '心水报', '心水', 'columns'],
  ['06', '波色走势', '走势', 'trend'],
  ['07', '漫画猜码', '漫画', 'riddle'],
  ['08', '天机报', '天机', 'columns'],
  ['09', '平特一肖', '平特', 'sign'],
  ['10', '五行图', '五行', 'zodiac'],
  ['11', '四柱预测', '四柱', 'columns'],
  ['12', '尾数图表', '尾数', 'trend'],
];

const PUBLISHERS =
  '正版 香江 濠江 金榜 凤凰 七星 东方 白龙 状元 福星 金马 春城 宝岛 南国 玉兔 八仙 珠江 九龙 太极 神童 麒麟 长安 银河 彩虹 老友'.split(
    ' ',
  );
/** The letters under which the newspapers of these publishers are filed, in the same order. */
const INITIALS = 'ZXHJFQDBZFJCBNYBZJTSQCYCL';

export type Newspaper = {
  /** Stands in the ids of all its issues: "a6-A03-12". */
  code: string;
  name: string;
  initial: string;
  lottery: LotteryTypeCode;
  gameType: number;
  series: NewspaperSeries;
  layout: Layout;
  colourful: boolean;
  /** Its badges, the same for all its issues. */
  flags: Record<'isTop' | 'isSelected' | 'isRecommended' | 'isBloom' | 'isHot', YesNoFlag>;
};

/** Each lottery has series of its own: "A01" belongs to the first, "B01" to the second. */
export function seriesOf(code: LotteryTypeCode): NewspaperSeries[] {
  const place = lotteries.findIndex(({ gameTypeCode }) => gameTypeCode === code);
  return SERIES.map(([number, seriesName, seriesShortName]) => ({
    seriesCode: 'ABCDEF'.charAt(place) + number,
    seriesName,
    seriesShortName,
    icon: `series/${number}.png`,
    gameType: lotteries[place]?.gameType,
  }));
}

const flag = (set: boolean): YesNoFlag => (set ? 'y' : 'n');

/** Series take turns, so that neighbours in a list look different. */
export const NEWSPAPERS: Newspaper[] = lotteries.flatMap(({ gameTypeCode: lottery, gameType }) => {
  const series = seriesOf(lottery);
  return PUBLISHERS.flatMap((publisher, number) =>
    series.map((each, index): Newspaper => {
      const code = `${lottery}-${each.seriesCode}-${number + 1}`;
      const { happens } = chance(code);
      return {
        code,
        name: publisher + each.seriesName,
        initial: INITIALS.charAt(number),
        lottery,
        gameType,
        series: each,
        layout: SERIES[index]![3],
        colourful: happens(0.7),
        flags: {
          isTop: flag(happens(0.04)),
          isSelected: flag(happens(0.12)),
          isRecommended: flag(happens(0.2)),
          isBloom: flag(happens(0.1)),
          isHot: flag(happens(0.15)),
        },
      };
    }),
  );
});

const byCode = new Map(NEWSPAPERS.map(paper => [paper.code, paper]));
export const newspaperOf = (code: string) => byCode.get(code);
