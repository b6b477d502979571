/**
 * Makes `draw.mp4`, the recording that all replays show: a drum of balls, seven of which roll into their places.
 * `npx tsx sandbox/media/drawVideo.ts`
 */
import { film } from './film';

const [WIDTH, HEIGHT, SECONDS] = [480, 270, 13];
const COLOURS = ['#e23b34', '#2f80ed', '#27a85a'];
const DRUM = { x: 240, y: 108, radius: 78 };
/**
 * Ball `index` leaves at 1.5 + index * 1.4 seconds and rolls for 0.9. The seventh starts at 9.9
 * and rests at 10.8, so the film's 13 seconds leave 2.2 to read the result; longer times here need
 * a larger `SECONDS`.
 */
const FIRST_BALL = 1.5;
const INTERVAL = 1.4;
const ROLLING = 0.9;

const ball = (x: number, y: number, radius: number, colour: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${COLOURS[colour % 3]}"/><circle cx="${x}" cy="${y}" r="${radius * 0.62}" fill="#fff"/><circle cx="${x - radius * 0.3}" cy="${y - radius * 0.45}" r="${radius * 0.18}" fill="#fff"/>`;

/**
 * Places lie 52 apart; the seventh is pushed 30 further, to x = 411, which leaves room for the
 * plus sign drawn around x = 377.
 */
const slot = (index: number) => ({ x: 69 + index * 52 + (index === 6 ? 30 : 0), y: 232 });

/** Where a drawn ball is on its way from the drum's mouth to its place. */
function rolling(index: number, time: number) {
  // Negative before the ball's turn, and held at 1 afterwards so that it stays in its place. Ball
  // 2 at 4.75 seconds gives 0.45 / 0.9 = 0.5.
  const way = Math.min(1, (time - FIRST_BALL - index * INTERVAL) / ROLLING);
  if (way < 0) return '';
  const { x, y } = slot(index);
  // Fast at first, then slowing: half the way gives 1 - 0.125 = 0.875, so ball 2 is at x = 240 -
  // 67 * 0.875, about 181. The height runs on its own clock and is reached at 0.625 of the way.
  const eased = 1 - (1 - way) ** 3;
  return ball(DRUM.x + (x - DRUM.x) * eased, 186 + (y - 186) * Math.min(1, way * 1.6), 17, index);
}

function frame(time: number) {
  const tumbling = Array.from({ length: 26 }, (_, index) => {
    // From 14 to at most 63, so with its radius of 10 a ball stays within the drum's 78.
    const distance = 14 + ((index * 37) % 50);
    // Depends on nothing but index and time, so each run draws the same film. Odd and even balls
    // turn opposite ways, at five different speeds.
    const angle = index * 2.4 + time * (3 + (index % 5)) * (index % 2 ? 1 : -1);
    return ball(DRUM.x + distance * Math.cos(angle), DRUM.y + distance * Math.sin(angle * 1.3), 10, index);
  });
  const slots = Array.from({ length: 7 }, (_, index) => slot(index));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}">
    <radialGradient id="hall"><stop stop-color="#1f8f5f"/><stop offset="1" stop-color="#0a3d2b"/></radialGradient>
    <path d="M0 0H480V270H0z" fill="url(#hall)"/><path d="M0 204H480V270H0z" fill="#083325"/>
    <path d="M228 182H252V196H228z" fill="#d9b35b"/>
    <circle cx="${DRUM.x}" cy="${DRUM.y}" r="${DRUM.radius}" fill="#ffffff22" stroke="#d9b35b" stroke-width="5"/>${tumbling.join('')}
    ${slots.map(({ x, y }) => `<circle cx="${x}" cy="${y}" r="20" fill="#0c4a35" stroke="#d9b35b" stroke-width="2"/>`).join('')}
    <path d="M368 232H386M377 223V241" stroke="#d9b35b" stroke-width="4"/>
    ${slots.map((_, index) => rolling(index, time)).join('')}</svg>`;
}

void film('draw', SECONDS, frame);
