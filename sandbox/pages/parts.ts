import { html } from 'hono/html';

import { getBallNumberData } from '@/lib/numbers';
import type { DrawBall, LotteryTypeCode } from '@/lib/records';

import { type Draw, lotteries } from '../draws';

/** Numbers with their colours and animals, in the year of a draw. */
export const ballsOf = ({ numbers, start }: Pick<Draw, 'numbers' | 'start'>) =>
  getBallNumberData(numbers, start).openCode;

export const ball = ({ value, color }: Pick<DrawBall, 'value' | 'color'>) =>
  html`<span class="ball ${color}">${value}</span>`;

/** The lotteries to choose from; each leads to the same page with another "?lt=". */
export const lotteryMenu = (path: string, chosen: LotteryTypeCode) => html`
  <nav>
    ${lotteries.map(
      ({ gameTypeCode, gameTypeShortName }) =>
        html`<a href="${path}?lt=${gameTypeCode}" class="${gameTypeCode === chosen ? 'chosen' : ''}"
          >${gameTypeShortName}</a
        >`,
    )}
  </nav>
`;
