/*
 * Groups the 49 balls by animal, element and colour, and lets the browser pick seven of them at
 * random. `table` does the grouping for whatever property it is given. The script has no list of
 * numbers of its own: it copies balls out of the last table, so the page's layout is also its
 * data.
 */
import { html } from 'hono/html';

import type { DrawBall } from '@/lib/records';

import { page } from './page';
import { ball, ballsOf } from './parts';

const NUMBERS = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));

/** Tables to look things up in, and a machine that picks seven numbers. */
export function toolboxPage(now: number) {
  // `now` decides which animals and elements the numbers have.
  const balls = ballsOf({ numbers: NUMBERS, start: now });
  const table = (title: string, name: (each: DrawBall) => string) => {
    const groups = new Map<string, DrawBall[]>();
    // A map keeps the order of insertion, so groups appear by their lowest number and each lists
    // its balls in ascending order.
    for (const each of balls) groups.set(name(each), [...(groups.get(name(each)) ?? []), each]);
    return html`
      <section>
        <h2>${title}</h2>
        <table>
          ${[...groups].map(
            ([group, members]) =>
              html`<tr>
                <td width="44"><b>${group}</b></td>
                <td>${members.map(ball)}</td>
              </tr>`,
          )}
        </table>
      </section>
    `;
  };
  // Any table added after the colours must also hold all 49 balls, as the script draws from the
  // last one. `splice` takes each pick out of a fresh copy of the list, so no ball comes twice in
  // a set, and cloning leaves the table whole.
  return page(
    '工具宝箱',
    html`
      <section>
        <h2>随机选号</h2>
        <p id="picked" style="min-height: 36px"></p>
        <button id="pick">换一组</button>
      </section>
      <section>
        <h2>美图欣赏</h2>
        <a href="/beauty" data-screen>打开图库 ›</a>
      </section>
      ${table('生肖对照', ({ pet }) => pet)} ${table('五行对照', ({ ws }) => ws)}
      ${table('波色对照', ({ color }) => ({ red: '红波', blue: '蓝波', green: '绿波', black: '' })[color])}
    `,
    `
      var balls = Array.from(document.querySelectorAll('table')).pop().querySelectorAll('.ball');
      function pick() {
        var left = Array.from(balls), picked = document.getElementById('picked');
        picked.replaceChildren();
        for (var count = 0; count < 7; count++) {
          picked.append(left.splice(Math.floor(Math.random() * left.length), 1)[0].cloneNode(true));
        }
      }
      document.getElementById('pick').addEventListener('click', pick);
      pick();
    `,
  );
}
