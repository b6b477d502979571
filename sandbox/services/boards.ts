/** The boards of the market: all of them follow from what the experts predicted and what was drawn. */
import type { LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { business, ok, pageOf } from '../calls';
import { type Draw, isOver, knownIssues, lotteryOfType } from '../draws';
import { hasBought, hitOf, type Prediction, predictionsOf, readCountOf, recordOf, typeOf } from '../market';
import { type Person, personOfId } from '../people';
import { PLAY_TYPES } from '../seeds/playTypes';
import { predictionsBetween } from '../seeds/predictions';

type Board = { gameType?: number; playTypeCode?: string; page?: number; size?: number };

/**
 * The lottery asked for by number decides which predictions and issues a board draws on, so each
 * handler here resolves it first.
 */
const codeOf = ({ gameType }: Board) => lotteryOfType(gameType).gameTypeCode;

/** A board is about a type of play with all its kinds, or about one kind. */
const isOf = (code?: string) => (prediction: Prediction) => {
  // `type` and `kind` both carry a play type code, so one code from the request can match at
  // either level. Without a code in the request, the boards that filter by it depend on neither
  // level having an undefined one.
  const { type, kind } = typeOf(prediction);
  return type.playTypeCode === code || kind.playTypeCode === code;
};

/**
 * One entry per seller, in the order in which they first appear. Filtering keeps the order within
 * `own`, so a list given newest first stays newest first for each seller, which `rankOf` and the
 * streak board both depend on.
 */
const bySeller = (predictions: Prediction[]) =>
  [...new Set(predictions.map(({ userId }) => userId))].map(userId => ({
    userId,
    own: predictions.filter(prediction => prediction.userId === userId),
  }));

/** A person's row on a board. The predictions must be given newest first. */
function rankOf(userId: string, predictions: Prediction[]) {
  const { total, win, lose, longestWin, victoryRate } = recordOf(predictions);
  // Every seller must be a known person: the lookup is asserted, and destructuring a missing one
  // would throw and fail the whole board.
  const { nickname, avatar } = personOfId(userId)!;
  const figures = { total, winTotal: win, failTotal: lose, longestWinStreak: longestWin, winRate: victoryRate };
  return { userId, nickname, avatar, ...figures };
}

type Rank = ReturnType<typeof rankOf>;
/**
 * Share of wins first, then number of wins, then the longest streak. So 3 of 4 goes before 5 of
 * 10, and 6 of 8 before 3 of 4. A total of 0 would divide to NaN, which is why both boards drop
 * such rows before they sort.
 */
const bestFirst = (a: Rank, b: Rank) =>
  b.winTotal / b.total - a.winTotal / a.total || b.winTotal - a.winTotal || b.longestWinStreak - a.longestWinStreak;

business('/biz/predict/sixKing', (wanted: Board & { issue?: string; current?: string }) => {
  const code = codeOf(wanted);
  const drawn = knownIssues(code, Date.now()).filter(draw => isOver(draw));
  // Only drawn issues are counted, three unless the request names another number. Taking them from
  // the front relies on `knownIssues` giving the newest first.
  const counted = new Set(drawn.slice(0, Number(wanted.issue ?? 3)).map(({ issue }) => issue));
  // With `current` set to 'y', a seller stays only if they have a prediction on an issue still to
  // be drawn. This is tested on all their predictions, before these are cut down to the counted
  // issues: those are all over, so the same test afterwards would find nobody.
  const ranks = bySeller(predictionsOf(code).filter(isOf(wanted.playTypeCode)))
    .filter(({ own }) => wanted.current !== 'y' || own.some(({ draw }) => !isOver(draw)))
    .map(({ userId, own }) =>
      rankOf(
        userId,
        own.filter(({ draw }) => counted.has(draw.issue)),
      ),
    )
    .filter(({ total }) => total > 0)
    .sort(bestFirst);
  // Places are numbered before the list is cut into pages, so the numbers run on from one page to
  // the next.
  return pageOf(
    ranks.map((rank, index) => ({ ...rank, sortNo: index + 1 })),
    wanted,
  );
});

/** How many issues count for a champion, up to the issue in question. */
const CHAMPIONS_ISSUES = 12;

/**
 * For each type of play, the expert with the best record up to an issue among those who were right on it. While an
 * issue is not drawn, nobody counts as wrong.
 */
function championsOf(code: LotteryTypeCode, issue: number) {
  const issues = knownIssues(code, Date.now());
  const place = issues.findIndex(draw => draw.issue === issue);
  // One issue more than is counted, since each issue needs the one before it as a lower bound.
  // With 12 to count, up to 13 are taken and the last serves only as a bound.
  const upTo = issues.slice(place, place + CHAMPIONS_ISSUES + 1);
  // An unknown or missing issue has no place, and the oldest known issue has none before it to
  // start from. Both give an empty list.
  if (place < 0 || upTo.length < 2) return [];
  // Each issue is paired with its predecessor: for issues 30, 29 and 28 the pairs are 29 to 30 and
  // 28 to 29. Going from the newest back keeps the issues in the order that `rankOf` requires.
  const predictions = upTo.slice(0, -1).flatMap((draw, index) => predictionsBetween(code, upTo[index + 1]!, draw));
  return PLAY_TYPES.flatMap(({ playTypeCode, predictionTypeName }) => {
    // Not being wrong on the issue in question only admits a seller. The ranking then weighs all
    // their predictions of this type over the whole span. A type of play without a candidate gives
    // no row.
    const [best] = bySeller(predictions.filter(isOf(playTypeCode)))
      .filter(({ own }) => own.some(prediction => prediction.draw.issue === issue && hitOf(prediction) !== 'n'))
      .map(({ userId, own }) => rankOf(userId, own))
      .filter(({ total }) => total > 0)
      .sort(bestFirst);
    return best ? [{ ...best, predictionTypeName }] : [];
  });
}

business('/biz/predict/historicalChampion', (wanted: Board & { issue?: number | string }) => {
  const list = championsOf(codeOf(wanted), Number(wanted.issue));
  return ok({ list, total: list.length });
});

/**
 * How many of the latest issues are looked at. Those without predictions are dropped afterwards,
 * so the answer can hold fewer.
 */
const STATISTICS_ISSUES = 10;

function countsOf(code: LotteryTypeCode, draw: Draw, predictions: Prediction[]) {
  const own = predictions.filter(prediction => prediction.draw.issue === draw.issue);
  const values = [...new Set(own.flatMap(({ picks }) => picks))];
  const list = values.map(value => {
    const pickers = own.filter(({ picks }) => picks.includes(value));
    // Whether a single value hit is found by asking `hitOf` about a copy of a prediction with that
    // value as its only pick. There is a first picker for each value, because the values are
    // gathered from the same predictions.
    const isHit = hitOf({ ...pickers[0]!, picks: [value] });
    // People are counted, not predictions: somebody who picked a value twice counts once. The
    // count is sent as text, so the sort below turns it back into a number. Since one person can
    // pick several values, these counts can add up to more than `totalUserCount`.
    return { value, userCount: String(new Set(pickers.map(({ userId }) => userId)).size), isHit };
  });
  const period = getShortIssue(draw.issue, code);
  return {
    period,
    periodName: `第${period}期`,
    totalUserCount: new Set(own.map(({ userId }) => userId)).size,
    list: list.sort((a, b) => Number(b.userCount) - Number(a.userCount)),
  };
}

business('/biz/predict/expertStatistics', (wanted: Board) => {
  const code = codeOf(wanted);
  const predictions = predictionsOf(code).filter(isOf(wanted.playTypeCode));
  const list = knownIssues(code, Date.now())
    .slice(0, STATISTICS_ISSUES)
    .map(draw => countsOf(code, draw, predictions))
    .filter(({ totalUserCount }) => totalUserCount > 0);
  return ok({ list });
});

/**
 * Without a caller, as for a visitor who isn't logged in, both `isSelf` and `hasPay` are 'n'.
 */
const streakRow = (prediction: Prediction, streak: number, caller?: Person) => {
  const { nickname, avatar } = personOfId(prediction.userId)!;
  return {
    predictId: prediction.id,
    userId: prediction.userId,
    nickname,
    avatar,
    predictTitle: prediction.title,
    playTypeName: typeOf(prediction).kind.predictionTypeName,
    recentContinueWinCount: streak,
    saleCount: readCountOf(prediction),
    point: String(prediction.point),
    isSelf: prediction.userId === caller?.userId ? 'y' : 'n',
    hasPay: caller && hasBought(caller.userId, prediction) ? 'y' : 'n',
    isCurrent: !isOver(prediction.draw),
  };
};

/** The latest prediction of everybody with a streak, for each kind of play. */
business('/biz/predict/continueWinList', (wanted: Board & { sortName?: string; isAll?: boolean }, caller) => {
  const all = predictionsOf(codeOf(wanted)).filter(isOf(wanted.playTypeCode));
  const rows = bySeller(all).flatMap(({ own }) =>
    [...new Set(own.map(({ playType }) => playType))].flatMap(playType => {
      const inKind = own.filter(prediction => prediction.playType === playType);
      // The streak is taken within one kind of play, so a miss in another kind doesn't break it,
      // and one seller can have several rows.
      const streak = recordOf(inKind).continueWin;
      // The first is the latest only because the predictions come newest first.
      const [latest] = inKind;
      // Only an explicit `isAll` of false limits the list to predictions whose draw is still to
      // come; leaving it out shows all.
      const isWanted = latest && streak > 0 && (wanted.isAll !== false || !isOver(latest.draw));
      return isWanted ? [{ time: latest.createTime, row: streakRow(latest, streak, caller) }] : [];
    }),
  );
  // The keys are the sort names the request may send. The time is kept beside the row because the
  // row itself doesn't carry it, and the last argument to `pageOf` strips it off again.
  const orders: Record<string, (entry: (typeof rows)[number]) => number> = {
    recent_continue_win_count: ({ row }) => row.recentContinueWinCount,
    update_time: ({ time }) => time,
    predict_read_number: ({ row }) => row.saleCount,
  };
  // A missing or unlisted sort name falls back to the latest first.
  const order = orders[wanted.sortName ?? ''] ?? orders.update_time!;
  return pageOf(
    rows.sort((a, b) => order(b) - order(a)),
    wanted,
    ({ row }) => row,
  );
});
