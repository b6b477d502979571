/** What people predict for a newspaper issue. Nobody pays for it. */
import type { HitFlag } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { isOver } from './draws';
import { type Issue, issueOfId, pictureOfIssue } from './issues';
import { type Person, personOfId } from './people';
import { chance } from './random';
import { PEOPLE } from './seeds/people';
import { mustAllCome, PLAY_TYPES, playTypeOf, rightValues } from './seeds/playTypes';

type Guess = {
  id: string;
  issue: Issue;
  userId: string;
  typeCode: string;
  /** For types of play that have kinds. */
  kindCode?: string;
  /** The ball that the guess is about, from 1 to 7. */
  place: number;
  picks: string[];
  time: number;
};

/**
 * The name of ball `place` stands at `place - 1`. Guesses that are not about a chosen ball get the
 * last place, 7.
 */
const PLACES = ['正一', '正二', '正三', '正四', '正五', '正六', '特码'];
/** Types of play that are about one ball. */
const ABOUT_A_BALL = ['bs', 'dx', 'ds'];
const MOST = 46;
const STARTED = Date.now();

/** What people have published since the sandbox started, newest first. */
const published: Guess[] = [];

/**
 * Builds the list anew on each call. The seed text holds just the issue's id, and `guessOfId`
 * counts on finding the same guesses again, so the order of the random calls matters: one more or
 * one less shifts what follows.
 */
export function guessesOn(issue: Issue): Guess[] {
  const random = chance(`guesses on ${issue.id}`);
  const until = Math.min(issue.draw.start, STARTED);
  const count = random.happens(0.1) ? 0 : random.between(1, MOST);
  // Each guess gets its own slice of the time before `until`, counted backwards. With 4 guesses
  // over 100 hours, the first lies 0 to 20 hours back and the last 60 to 80, which keeps the list
  // newest first.
  const seeded = Array.from({ length: count }, (_, index): Guess => {
    const type = random.pick(PLAY_TYPES);
    const kind = type.children?.length ? random.pick(type.children) : undefined;
    return {
      id: `t-${issue.id}-${index + 1}`,
      issue,
      userId: random.pick(PEOPLE).userId,
      typeCode: type.playTypeCode!,
      kindCode: kind?.playTypeCode,
      place: ABOUT_A_BALL.includes(type.playTypeCode!) ? random.between(1, PLACES.length) : PLACES.length,
      picks: random.some(type.optionList!, (kind ?? type).maxCount!),
      time: Math.round(until - ((until - issue.since) * (index + random.next())) / (count + 1)),
    };
  });
  return [...published.filter(guess => guess.issue.id === issue.id), ...seeded];
}

/** Ids look like "t-a6-A03-12-2026357-4". */
export function guessOfId(id: string) {
  // The last hyphen parts the issue's id from the guess's own ending: "t-a6-A03-12-2026357-4"
  // leaves "a6-A03-12-2026357". An ending such as "new3" works too, as it has no hyphen.
  const issue = id.startsWith('t-') ? issueOfId(id.slice('t-'.length, id.lastIndexOf('-'))) : undefined;
  return issue && guessesOn(issue).find(guess => guess.id === id);
}

/**
 * The number in the id counts what was published on all issues, and nothing is ever taken out, so
 * it can't come twice. The word "new" keeps it apart from the seeded ids.
 */
export function publishGuess({ userId }: Person, issue: Issue, guess: Omit<Guess, 'id' | 'issue' | 'userId' | 'time'>) {
  published.unshift({ ...guess, id: `t-${issue.id}-new${published.length + 1}`, issue, userId, time: Date.now() });
}

/** The picks that have come true: none before the draw. */
const rightPicks = ({ issue: { draw }, typeCode, place, picks }: Guess) =>
  isOver(draw) ? picks.filter(value => rightValues(typeCode, draw, place).includes(value)) : [];

/**
 * The open draw must be handled first, since `rightPicks` is empty then and would count as a miss.
 * Afterwards 3 picks need 3 right ones if all must come, otherwise one is enough.
 */
function hitOf(guess: Guess): HitFlag {
  if (!isOver(guess.issue.draw)) return 'i';
  const needed = mustAllCome(guess.typeCode) ? guess.picks.length : 1;
  return rightPicks(guess).length >= needed ? 'y' : 'n';
}

const titleOf = ({ issue: { paper, draw }, typeCode }: Guess) =>
  `${paper.name}${getShortIssue(draw.issue, paper.lottery)}期${playTypeOf(typeCode)!.type.predictionTypeName}`;

/**
 * A guess about ball 2 gives "正二". Others are named after their kind, or after the type itself
 * when it has no kinds.
 */
function kindName({ typeCode, kindCode, place }: Guess) {
  if (ABOUT_A_BALL.includes(typeCode)) return PLACES[place - 1];
  return playTypeOf(kindCode ?? typeCode)!.kind.predictionTypeName;
}

export function guessRow(guess: Guess) {
  const { nickname, avatar } = personOfId(guess.userId)!;
  return {
    predictId: guess.id,
    bizId: guess.issue.id,
    predictTitle: titleOf(guess),
    predictionTypeName: playTypeOf(guess.typeCode)!.type.predictionTypeName,
    playTypeSubName: kindName(guess),
    predict: guess.picks,
    nickname,
    avatar,
    createTime: guess.time,
    isHit: hitOf(guess),
  };
}

/**
 * Before the draw every pick has `isHit` false here, while `guessRow` gives "i" for the whole
 * guess.
 */
export function guessDetail(guess: Guess) {
  const { paper, draw } = guess.issue;
  const right = rightPicks(guess);
  return {
    predictTitle: titleOf(guess),
    userId: guess.userId,
    createTime: guess.time,
    playTypeName: playTypeOf(guess.typeCode)!.type.predictionTypeName,
    playTypeSubName: kindName(guess),
    predictIsHit: guess.picks.map(value => ({ value, isHit: right.includes(value) })),
    gameType: paper.gameType,
    year: draw.year,
    issue: String(draw.issue),
    issueDTO: { imgPath: pictureOfIssue(paper, draw.issue), isHot: paper.flags.isHot },
  };
}
