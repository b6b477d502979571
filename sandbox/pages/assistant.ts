/*
 * Answers a search over a lottery's draws and renders the result as a page. `assistantPage` hands
 * a non-empty query to `lookUp`, which tries it as a ball number, then as an animal, then as an
 * issue, and returns a heading, perhaps a description, and the matching draws. Without a query the
 * heading is for the latest draws and nothing is filtered. Either way the list keeps the order of
 * `draws` and is cut to the first ten, so callers must pass them newest first.
 */
import { html } from 'hono/html';

import { zodiacs } from '@/lib/numbers';
import type { LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import type { Draw } from '../draws';
import { type Markup, page } from './page';
import { ball, ballsOf, lotteryMenu } from './parts';

const SHOWN = 10;
/**
 * Two digits each, "01" to "49", because draws are searched for these very strings.
 */
const NUMBERS = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));
const WAVES = { red: '红波', blue: '蓝波', green: '绿波', black: '' } as const;

type Found = { title: string; about?: Markup; draws: Draw[] };

/** What there is to say about a number, an animal or an issue. The draws come newest first. */
function lookUp(words: string, code: LotteryTypeCode, draws: Draw[], now: number): Found {
  // All 49 balls with the colours and animals that hold at `now`.
  const sample = ballsOf({ numbers: NUMBERS, start: now });
  // Compared as numbers, so "7" and "07" both find ball "07". "0" or "77" finds none and goes on
  // to the tests below. As this test comes first, "24" means the ball even where an issue is also
  // called 24.
  const number = /^\d{1,2}$/.test(words) && sample.find(({ value }) => Number(value) === Number(words));
  if (number) {
    const { value, pet, ws, color, parity, size } = number;
    const marks = [`属${pet}`, ws, WAVES[color], `${parity}数`, `${size}数`].join('，');
    const title = `号码 ${value}`;
    return {
      title,
      about: html`<p>${ball(number)} ${marks}</p>`,
      draws: draws.filter(each => each.numbers.includes(value)),
    };
  }
  // The balls shown are those of the animal at `now`, but each draw is judged by its own start. An
  // old draw may therefore be listed with a special number that isn't among the balls above it.
  if (zodiacs.includes(words)) {
    return {
      title: `特码开${words}`,
      about: html`<p>${sample.filter(({ pet }) => pet === words).map(ball)}</p>`,
      draws: draws.filter(draw => ballsOf(draw).at(-1)!.pet === words),
    };
  }
  // Either the full issue or its short form will do, compared as text, so leading zeros count.
  // Words that match nothing give an empty list, for which the page shows a hint.
  const isWanted = ({ issue }: Draw) => [String(issue), getShortIssue(issue, code)].includes(words);
  return { title: `第${words}期`, draws: draws.filter(isWanted) };
}

const GUIDES = [
  ['怎么看走势图', '先看横排，找出连续出现的尾数；再看竖列，留意隔了多久没来。走势只说明过去，不保证将来。'],
  ['图纸里的门道', '老图喜欢把意思藏在诗句里：说“月”的多半指兔，说“耕”的多半指牛。几张图对照着看，比只看一张可靠。'],
  ['给新朋友的建议', '先收藏三五个固定的系列，坚持记录一个月，再决定相信谁。任何时候都要量力而行。'],
] as const;

/** A field to look up numbers, animals and issues of a lottery; below it the latest results, and things worth knowing. */
export function assistantPage(code: LotteryTypeCode, draws: Draw[], words: string, now: number) {
  const { title, about, draws: found }: Found = words ? lookUp(words, code, draws, now) : { title: '最近开奖', draws };
  return page(
    '查询助手',
    html`
      <style>
        form {
          display: flex;
          gap: 8px;
        }
      </style>
      ${lotteryMenu('/consultation', code)}
      <section>
        <form>
          <input type="hidden" name="lt" value="${code}" />
          <input name="q" value="${words}" placeholder="期号、号码或生肖，如 24、兔" aria-label="查询内容" />
          <button>查询</button>
        </form>
      </section>
      <section>
        <h2>${title}</h2>
        ${about}
        ${found.slice(0, SHOWN).map(
          draw =>
            html`<p>
              <small>${getShortIssue(draw.issue, code)}期　${draw.date}</small><br />
              ${ballsOf(draw).map((each, index) => html`${index === 6 ? ' + ' : ''}${ball(each)}`)}
            </p>`,
        )}
        ${found.length ? '' : html`<p class="soft">没有查到开奖记录，换个期号、号码或生肖试试。</p>`}
      </section>
      ${GUIDES.map(
        ([heading, text]) =>
          html`<section>
            <h2>${heading}</h2>
            <p>${text}</p>
          </section>`,
      )}
    `,
    `
      // Each search replaces this page, so that one step back leaves it however much was looked up.
      document.querySelector('form').addEventListener('submit', function (event) {
        event.preventDefault();
        location.replace('?' + new URLSearchParams(new FormData(event.target)));
      });
    `,
  );
}
