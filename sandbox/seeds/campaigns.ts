/** The campaigns of every lottery: one after another, each over three issues, all about the animal of the special number. */
import { zodiacs } from '@/lib/numbers';
import type { CampaignState, HitFlag } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { type Draw, drawsOf, isOver, lastAndNext, lotteries } from '../draws';
import { beijingYear } from '../times';
import { people, type Person } from '../people';
import { chance } from '../random';
import { ballsOf, playTypeOf } from './playTypes';

export type Campaign = { id: string; code: string; name: string; draws: Draw[] };

/** What a member picked for one issue. */
export type Entry = { id: string; person: Person; draw: Draw; predict: string[] };

/** What campaigns are played on: the animal of the special number. */
export const CAMPAIGN_PLAY = playTypeOf('tx')!.type;

const ISSUES = 3;
const KNOWN = 24;
const DEMO_MEMBER = '1001';
const startOfSandbox = Date.now();

/** A lottery's campaigns: the next one, the one that runs, and those that are over. */
export function campaignsOf(code: string, now: number): Campaign[] {
  const { next } = lastAndNext(code, now);
  const year = beijingYear(now);
  const all = [year - 1, year, year + 1].flatMap(each => campaignsIn(code, each));
  const running = all.findIndex(({ draws }) => draws.some(({ issue }) => issue === next.issue));
  return all.slice(Math.max(0, running + 2 - KNOWN), running + 2).reverse();
}

function campaignsIn(code: string, year: number): Campaign[] {
  const draws = drawsOf(code, year);
  return Array.from({ length: Math.ceil(draws.length / ISSUES) }, (_, index) => ({
    id: `${code}-${year}-${index + 1}`,
    code,
    name: `${year}年第${index + 1}届专家竞选`,
    draws: draws.slice(index * ISSUES, (index + 1) * ISSUES),
  }));
}

export const campaignOfId = (id: unknown, now: number) =>
  lotteries.flatMap(({ gameTypeCode }) => campaignsOf(gameTypeCode, now)).find(campaign => campaign.id === String(id));

export function stateOf({ code, draws }: Campaign, now: number): CampaignState {
  const { next } = lastAndNext(code, now);
  if (draws.at(-1)!.start < next.start) return 'e';
  return draws[0]!.start > next.start ? 'n' : 'y';
}

const specialAnimal = (draw: Draw) => ballsOf(draw).at(-1)!.pet;

export function hitOf({ draw, predict }: Entry): HitFlag {
  if (!isOver(draw)) return 'i';
  return predict.includes(specialAnimal(draw)) ? 'y' : 'n';
}

/** What members have entered since the sandbox started, by campaign. */
const entered = new Map<string, Entry[]>();

const entryId = (campaign: Campaign, draw: Draw, { userId }: Person) =>
  `${campaign.id}-${getShortIssue(draw.issue, campaign.code)}-${userId}`;

export function enter(campaign: Campaign, draw: Draw, person: Person, predict: string[]) {
  const entry = { id: entryId(campaign, draw, person), person, draw, predict };
  entered.set(campaign.id, [entry, ...(entered.get(campaign.id) ?? [])]);
}

/** All entries so far, those for the latest issue first. */
export function entriesOf(campaign: Campaign, now: number): Entry[] {
  const { next } = lastAndNext(campaign.code, now);
  const open = campaign.draws.filter(({ start }) => start <= next.start);
  const seeded = open.flatMap(draw =>
    people.flatMap(person => {
      const predict = pickOf(campaign, draw, person);
      return predict ? [{ id: entryId(campaign, draw, person), person, draw, predict }] : [];
    }),
  );
  return [...(entered.get(campaign.id) ?? []), ...seeded].sort((a, b) => b.draw.start - a.draw.start);
}

/** The higher somebody's level, the more often the right animal is among the picks. */
function pickOf({ id, draws }: Campaign, draw: Draw, { userId, level, joinedAt }: Person) {
  if (joinedAt) return undefined;
  // The demo member has not entered the running campaign, so that whoever tries the app can.
  if (userId === DEMO_MEMBER && draws.at(-1)!.start > startOfSandbox) return undefined;
  const { happens, some, between } = chance(`${id} ${draw.issue} ${userId}`);
  if (!chance(`${id} ${userId}`).happens(0.7) || !happens(0.95)) return undefined;
  const picks = some(zodiacs, between(2, 3));
  return happens(level / 30) ? [...new Set([specialAnimal(draw), ...picks])].slice(0, 3) : picks;
}
