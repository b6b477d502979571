/*
 * Tests five ways to predict the special number's animal from the previous draw, and shows them
 * with the best hit rate first. `animalsAfter` turns a formula and a draw into a set of animals;
 * `formulasPage` uses it both on past draws, to count hits, and on the newest, to predict `next`.
 * It relies on `draws` being newest first and on at least 21 of them, as each of the 20 tried
 * draws needs the one before it.
 */
import { html } from 'hono/html';

import type { LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import type { Draw } from '../draws';
import { page } from './page';
import { ballsOf, lotteryMenu } from './parts';

/**
 * `reckon` gets the seven numbers in the order of the draw, the special one last at index 6. Its
 * result must be at least 1, or the wrapping in `animalsAfter` leaves the range of balls.
 */
type Formula = { name: string; rule: string; reckon: (numbers: number[]) => number };

const FORMULAS: Formula[] = [
  { name: '首尾相加', rule: '上期第一球 + 特码', reckon: numbers => numbers[0]! + numbers[6]! },
  { name: '中路看三', rule: '上期第三球 + 第四球', reckon: numbers => numbers[2]! + numbers[3]! },
  {
    name: '六球合数',
    rule: '上期六个平码之和',
    reckon: numbers => numbers.slice(0, 6).reduce((sum, each) => sum + each, 0),
  },
  { name: '特码进七', rule: '上期特码 + 7', reckon: numbers => numbers[6]! + 7 },
  { name: '大小之差', rule: '上期最大号 − 最小号', reckon: numbers => Math.max(...numbers) - Math.min(...numbers) },
];
const TRIED_ON = 20;

/** What a formula gives after a draw: five numbers in a row, as the animals of the next draw. */
function animalsAfter({ reckon }: Formula, last: Draw, start: number) {
  const first = reckon(last.numbers.map(Number));
  // Wraps within 1 to 49; taking 1 off before the remainder and adding it after keeps 49 from
  // becoming 0. A sum of 97 gives (97 - 1) % 49 + 1 = 48, and the five are 48, 49, 01, 02, 03.
  const numbers = Array.from({ length: 5 }, (_, step) => String(((first + step - 1) % 49) + 1).padStart(2, '0'));
  // Numbers may share an animal, so fewer than five can remain.
  return [...new Set(ballsOf({ numbers, start }).map(({ pet }) => pet))];
}

/** Simple sums that people swear by, each tried on the draws that were really made. The draws come newest first. */
export function formulasPage(code: LotteryTypeCode, draws: Draw[], next: Draw) {
  const cards = FORMULAS.map(formula => {
    const hits = draws.slice(0, TRIED_ON).map((draw, index) => {
      const special = ballsOf(draw).at(-1)!;
      // The draw at `index + 1` is the one before this draw. The animals are reckoned with this
      // draw's start, as the special's are, so both follow the same year.
      return animalsAfter(formula, draws[index + 1]!, draw.start).includes(special.pet);
    });
    // 7 hits in 20 give 35.
    const rate = Math.round((100 * hits.filter(Boolean).length) / hits.length);
    return { ...formula, hits, rate, animals: animalsAfter(formula, draws[0]!, next.start) };
  }).sort((a, b) => b.rate - a.rate);

  return page(
    'AI公式',
    html`
      <style>
        .rate {
          float: right;
          color: #f0453a;
          font-weight: bold;
        }
        .animals b {
          display: inline-block;
          width: 36px;
          margin: 4px 6px 8px 0;
          border-radius: 8px;
          background: #e4f8ea;
          line-height: 36px;
          text-align: center;
        }
        .hits i {
          display: inline-block;
          width: 10px;
          height: 10px;
          margin-right: 4px;
          border-radius: 50%;
          background: #d9dde3;
        }
        .hits i.hit {
          background: #f0453a;
        }
      </style>
      ${lotteryMenu('/statistic/formula', code)}
      ${cards.map(
        ({ name, rule, rate, animals, hits }) => html`
          <section>
            <span class="rate">命中 ${rate}%</span>
            <h2>${name}</h2>
            <p class="soft">${rule}，取连续五码的生肖</p>
            <div class="animals">
              ${getShortIssue(next.issue, code)}期　${animals.map(animal => html`<b>${animal}</b>`)}
            </div>
            <div class="hits">${[...hits].reverse().map(hit => html`<i class="${hit ? 'hit' : ''}"></i>`)}</div>
          </section>
        `,
      )}
      <p class="soft">圆点是最近 ${TRIED_ON} 期的结果，红色为命中。公式只是统计游戏，请理性看待。</p>
    `,
  );
}
