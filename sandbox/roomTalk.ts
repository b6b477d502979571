/** The rooms as a newcomer finds them: with a history, and with members who say something now and then. */
import { MESSAGE_TYPES, SERVER_CODES } from '@/lib/constants/rooms';
import type { LotteryTypeCode } from '@/lib/records';

import { lastAndNext, lotteryOf } from './draws';
import { issueOf, pictureOfIssue, solutionsOn } from './issues';
import { isSignedIn, personOfId } from './people';
import { allPosts, topicRow } from './posts';
import { type Chance, chance } from './random';
import { hasListeners, openRoom, type Room, rooms, type Said, say } from './rooms';
import { NEWSPAPERS, seriesOf } from './seeds/newspapers';
import { PEOPLE, READERS } from './seeds/people';
import { GREETINGS, ROOMS, talksAt } from './seeds/talks';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
/** So many conversations later somebody may come back to the same thing. */
const SOON = 18;

type Line = { userId: string; msg: string; answersLast: boolean };

/** One conversation among those who live in a room. */
function linesOf(talk: string[], residents: string[], { some }: Chance): Line[] {
  const speakers = some(residents, 3);
  return talk.map(line => {
    const [, speaker, answer, msg = ''] = /^(\d)(>?) (.*)$/.exec(line)!;
    return { userId: speakers[(Number(speaker) - 1) % speakers.length]!, msg, answersLast: !!answer };
  });
}

/** What members share beside words, as it was at the time: a picture of their own, a newspaper, a draw, a post. */
function sharedThings(random: Chance): ((time: number) => Pick<Said['body'], 'type' | 'msg'>)[] {
  const paper = random.pick(NEWSPAPERS.filter(({ lottery }) => lottery === 'a6'));
  return [
    () => ({ type: MESSAGE_TYPES.IMAGE, msg: `chat/${random.between(1, 900)}.jpg` }),
    time => {
      const { next } = lastAndNext('a6', time);
      const issue = {
        issueId: `${paper.code}-${next.issue}`,
        likeCount: random.between(20, 900),
        imgPath: `tk/${paper.code}/${next.issue}.jpg`,
        newspaperName: paper.name,
        seriesName: paper.series.seriesName,
      };
      return { type: MESSAGE_TYPES.PICTURE, msg: JSON.stringify(issue) };
    },
    time => {
      const { last } = lastAndNext('a6', time);
      const draw = {
        gameType: lotteryOf('a6')!.gameType,
        issue: last.issue,
        openNo: last.numbers,
        openTime: last.start,
      };
      return { type: MESSAGE_TYPES.LOTTERY, msg: JSON.stringify(draw) };
    },
    time => {
      const post = allPosts().find(({ attachments, modifyTime }) => attachments.length > 0 && modifyTime < time)!;
      return { type: MESSAGE_TYPES.CREATION, msg: JSON.stringify({ ...topicRow(post), postId: post.id }) };
    },
    // Nobody shows words with an address.
    () => ({ type: MESSAGE_TYPES.TEXT_WITH_URL, msg: 'https://xinghe.example' }),
  ];
}

/** So many conversations until now, with hours between them. */
export function historyOf({ roomId, residents, talks }: (typeof ROOMS)[number], now: number): Said[] {
  const random = chance(`history of ${roomId}`);
  const { between, pick } = random;
  const history: Said[] = [];
  const heard: string[][] = [];
  const shared = talks ? sharedThings(random) : [];
  let time = now - 3 * MINUTE;
  const put = (code: number, body: Said['body'], more: Partial<Said> = {}) => {
    history.push({ msgId: `${roomId}-${history.length + 1}`, code, createTime: time, body, isMadeUp: true, ...more });
  };

  // From the latest line back to the first.
  for (let count = 0; count < talks; count++) {
    const talk = pick(talksAt(time).filter(each => !heard.slice(-SOON).includes(each)));
    heard.push(talk);
    const lines = linesOf(talk, residents, random);
    for (const [place, { userId, msg, answersLast }] of lines.toReversed().entries()) {
      const answered = answersLast && lines.length - place > 1 && { replyMsgId: `${roomId}-${history.length + 2}` };
      put(SERVER_CODES.USER_MESSAGE, { userId, type: MESSAGE_TYPES.TEXT, msg }, answered || {});
      time -= between(8, 70) * SECOND;
    }
    const thing = shared.shift()?.(time);
    if (thing) put(SERVER_CODES.USER_MESSAGE, { userId: pick(residents), ...thing });
    else if (history.length % 3 === 0) put(SERVER_CODES.USER_ENTER_ROOM, { userId: pick(residents) });
    time -= between(40, 400) * MINUTE;
  }
  if (talks) put(SERVER_CODES.USER_INVITE_CHAT_ROOM, { nickname: personOfId(residents.at(-1))!.nickname });
  return history.reverse();
}

/**
 * Who has said something. People who are signed in find no words under their name that they haven't typed: somebody else
 * has said them, the same person throughout a room.
 */
export function speakerOf({ roomId }: Room, { body: { userId }, isMadeUp }: Said) {
  if (!userId || !isMadeUp || !isSignedIn(userId)) return userId;
  const residents = ROOMS.find(room => room.roomId === roomId)!.residents;
  const others = [...PEOPLE, ...READERS].filter(person => !residents.includes(person.userId));
  // Each resident has another one, also while people sign in and out.
  const first = residents.indexOf(userId);
  const standIn = [...others.slice(first), ...others].find(person => !isSignedIn(person.userId));
  return standIn?.userId ?? userId;
}

/** The newspaper that a voice room explains: one for the next draw about which there is something to say. */
function sheetFor(lottery: LotteryTypeCode, seriesCode: string) {
  const { next } = lastAndNext(lottery, Date.now());
  const sheets = NEWSPAPERS.filter(paper => paper.lottery === lottery && paper.series.seriesCode === seriesCode)
    .map(paper => issueOf(paper, next.issue))
    .filter(issue => issue !== undefined);
  const [sheet] = sheets.sort((a, b) => solutionsOn(b).length - solutionsOn(a).length);
  return sheet && { issueId: sheet.id, backgroundImg: pictureOfIssue(sheet.paper, next.issue) };
}

for (const seed of ROOMS) {
  const { residents, lottery, series, ...room } = seed;
  const paper = lottery && { ...seriesOf(lottery)[series!]!, gameType: lotteryOf(lottery)!.gameType };
  openRoom({
    ...room,
    members: [...residents],
    // The owner and a guest of hers talk; two seats are free.
    ...(seed.type === 'VOICE' && { seats: residents.slice(0, 2).map(userId => ({ userId, openSpeak: 1 as const })) }),
    messages: historyOf(seed, Date.now()),
    ...(paper && { gameType: paper.gameType, gameSerialNo: paper.seriesCode, seriesName: paper.seriesName }),
    ...(paper && sheetFor(lottery!, paper.seriesCode)),
  });
}

const random = chance(`talk of ${Date.now()}`);
/** What is about to be said in a room, and when the next line is due. */
const plans = new Map<Room, { lines: Line[]; dueAt: number }>();

/** They talk only while somebody listens. */
function talkOn() {
  const now = Date.now();
  for (const { roomId, residents } of ROOMS) {
    const room = rooms.find(each => each.roomId === roomId);
    // Those who are signed in speak for themselves.
    const talkers = residents.filter(userId => !isSignedIn(userId));
    if (!room || !hasListeners(room) || !talkers.length || residents.length < 2) continue;
    const plan = plans.get(room) ?? { lines: [], dueAt: now + 6 * SECOND };
    plans.set(room, plan);
    if (now < plan.dueAt) continue;
    const said = room.messages.at(-1);
    if (said?.body.userId && !said.isMadeUp && random.happens(0.6)) {
      makeUp(room, random.pick(talkers), { msg: random.pick(GREETINGS), replyMsgId: said.msgId });
    } else if (talkers.length > 1) {
      // A conversation ends when one who takes part signs in.
      if (!plan.lines.every(({ userId }) => talkers.includes(userId))) plan.lines = [];
      if (!plan.lines.length) plan.lines = linesOf(random.pick(talksAt(now)), talkers, random);
      const { answersLast, ...line } = plan.lines.shift()!;
      makeUp(room, line.userId, { ...line, replyMsgId: answersLast ? said?.msgId : undefined });
    }
    plan.dueAt = now + random.between(7, plan.lines.length ? 20 : 60) * SECOND;
  }
}

function makeUp(room: Room, userId: string, words: Parameters<typeof say>[2]) {
  const said = say(room, userId, words);
  if (said) said.isMadeUp = true;
}

setInterval(talkOn, SECOND);
