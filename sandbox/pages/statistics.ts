/*
 * Counts how often and how recently each number came up, and shows the figures beside the colours
 * and animals of the special numbers. `statisticsPage` works out the balls of each draw once and
 * derives all tables from them, while `countPets` scales the animals' bars. At least one draw is
 * needed, and they must come newest first, since positions in the list serve as ages.
 */
import { html } from 'hono/html';

import type { DrawBall, LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import type { Draw } from '../draws';
import { page } from './page';
import { ball, ballsOf, lotteryMenu } from './parts';

const WAVES = { red: '红波', blue: '蓝波', green: '绿波' } as const;

/** Which numbers, animals and colours came up lately. The draws come newest first. */
export function statisticsPage(code: LotteryTypeCode, draws: Draw[]) {
  const drawn = draws.map(ballsOf);
  // The last ball of a draw is the special one; colours and animals are counted on these alone,
  // numbers on all seven.
  const specials = drawn.map(balls => balls.at(-1)!);
  const numbers = Array.from({ length: 49 }, (_, index) => {
    const value = String(index + 1).padStart(2, '0');
    // The position of the newest draw with this number is also how many draws have passed without
    // it: 0 if it was in the latest, 3 if it was last in the fourth. A number that is in none gets
    // the length of the whole list.
    const missing = drawn.findIndex(balls => balls.some(each => each.value === value));
    // Colour and animal are taken as of the newest draw, so a number has one look here even if the
    // draws span a change of year.
    return {
      sample: ballsOf({ numbers: [value], start: draws[0]!.start })[0]!,
      times: drawn.filter(balls => balls.some(each => each.value === value)).length,
      missing: missing < 0 ? draws.length : missing,
    };
  });
  // Sorted as a copy, because `sort` works in place and `numbers` is used again for `cold`. Equal
  // counts stay in the order of the numbers, so the lower ones get the last places.
  const hot = [...numbers].sort((a, b) => b.times - a.times).slice(0, 10);
  const cold = [...numbers].sort((a, b) => b.missing - a.missing).slice(0, 10);

  // Colour strips grow in proportion to their counts; one without any gets 0.01 instead of 0 and
  // so stays a valid, tiny share.
  return page(
    '资讯统计',
    html`
      <style>
        .figures {
          display: grid;
          grid-template-columns: repeat(5, 1fr);
          gap: 8px;
          text-align: center;
          font-size: 12px;
          color: var(--soft);
        }
        .bar {
          height: 14px;
          border-radius: 7px;
          background: var(--green);
        }
        .share {
          display: flex;
          overflow: hidden;
          border-radius: 8px;
          color: #fff;
          text-align: center;
          font-size: 13px;
          line-height: 28px;
        }
      </style>
      ${lotteryMenu('/statistic/sio', code)}
      <section>
        <h2>热门号码</h2>
        <p class="soft">最近 ${draws.length} 期出现次数最多</p>
        <div class="figures">${hot.map(({ sample, times }) => html`<div>${ball(sample)}<br />${times} 次</div>`)}</div>
      </section>
      <section>
        <h2>冷门号码</h2>
        <p class="soft">已经多少期没有出现</p>
        <div class="figures">
          ${cold.map(({ sample, missing }) => html`<div>${ball(sample)}<br />${missing} 期</div>`)}
        </div>
      </section>
      <section>
        <h2>特码波色</h2>
        <div class="share">
          ${(['red', 'blue', 'green'] as const).map(color => {
            const count = specials.filter(special => special.color === color).length;
            const paint = { red: '#f0453a', blue: '#2f8af5', green: '#2fb457' }[color];
            return html`<div style="flex: ${count || 0.01}; background: ${paint}">${WAVES[color]} ${count}</div>`;
          })}
        </div>
      </section>
      <section>
        <h2>特码生肖</h2>
        <table>
          ${countPets(specials).map(
            ([pet, count, share]) =>
              html`<tr>
                <td width="32">${pet}</td>
                <td><div class="bar" style="width: ${share}%"></div></td>
                <td width="48">${count} 次</td>
              </tr>`,
          )}
        </table>
      </section>
      <section>
        <h2>最近开奖</h2>
        <table>
          ${draws.slice(0, 10).map(
            (draw, index) =>
              html`<tr>
                <td>${getShortIssue(draw.issue, code)}期</td>
                <td>${drawn[index]!.map(ball)}</td>
              </tr>`,
          )}
        </table>
      </section>
    `,
  );
}

/**
 * Shares are relative to the most frequent animal, not to the total: counts of 8, 4 and 2 give
 * bars of 100, 50 and 25 percent. Animals that never came up have no row.
 */
function countPets(specials: DrawBall[]) {
  const counts = new Map<string, number>();
  for (const { pet } of specials) counts.set(pet, (counts.get(pet) ?? 0) + 1);
  const most = Math.max(...counts.values());
  return [...counts].sort(([, a], [, b]) => b - a).map(([pet, count]) => [pet, count, (100 * count) / most] as const);
}
