/** The prediction market: experts put their predictions up for sale, others buy them with points. */
import type { CreatePredictionRequest } from '@/lib/records';

import { business, forMembers, ok, pageOf, refuse } from '../calls';
import { hasBegun, isOver, lastAndNext, lotteryOfType } from '../draws';
import { guessDetail, guessOfId } from '../guesses';
import {
  buy,
  experts,
  GUARANTEE_MULTIPLE,
  hasBought,
  hitOf,
  isPaidBack,
  type Prediction,
  predictionOfId,
  predictionsOf,
  publishedPredictions,
  type Purchase,
  purchasesOf,
  readCountOf,
  recordOf,
  rightPicks,
  typeOf,
} from '../market';
import { people, type Person, personOfId } from '../people';
import { ballsOf, PLAY_TYPES, playTypeOf } from '../seeds/playTypes';

type Lottery = { gameType?: number };
/**
 * Clients name a lottery by its numeric gameType, while predictions are filed under gameTypeCode.
 * The calls below go through here to get from one to the other.
 */
const codeOf = ({ gameType }: Lottery) => lotteryOfType(gameType).gameTypeCode;

business('/biz/predict/platformSwitchInfo', (wanted: Lottery, caller) => {
  const predictions = predictionsOf(codeOf(wanted));
  const current = predictions.filter(({ draw }) => !isOver(draw));
  // Looks at the finished predictions too, since it filters the whole list and not just current. A
  // streak belongs to one seller in one play type, so wins in another type do not lengthen it.
  const streakOf = (seller: Prediction) =>
    recordOf(predictions.filter(other => other.userId === seller.userId && other.playType === seller.playType))
      .continueWin;
  // The two streak counts overlap: a prediction whose seller has a streak of 3 is in both, one
  // with a streak of 1 or 2 only in winnStreakRankingCount.
  return ok({
    talent: experts.has(caller?.userId ?? '') ? 2 : 0,
    sixKingCount: current.length,
    winnStreakRankingCount: current.filter(prediction => streakOf(prediction) > 0).length,
    pastChampionsCount: current.filter(prediction => streakOf(prediction) > 2).length,
    expertStatisticsCount: current.length,
  });
});

business('/biz/predict/type/list', () => ok({ list: PLAY_TYPES }));
business('/biz/sense/guaranteedMultiple', () => ok(GUARANTEE_MULTIPLE));

/** Whoever has brought a friend may become an expert. */
const mayApply = ({ userId }: Person) => !experts.has(userId) && people.some(({ promoterId }) => promoterId === userId);

business('/biz/sense/canApply', (_, caller) => ok(!!caller && mayApply(caller)));

forMembers('/biz/sense/expertApply', (_, user) => {
  // mayApply is false for experts as well, so this test has to come first to give them their own
  // refusal instead of 10302.
  if (experts.has(user.userId)) return refuse('10301', '您已经是专家了');
  if (!mayApply(user)) return refuse('10302', '暂不符合申请条件');
  // Publishing and the talent value read this same set, so the new expert may sell from the next
  // call on.
  experts.add(user.userId);
  return ok();
});

type Sale = Extract<CreatePredictionRequest, { bizFlag: 'r' }>;

forMembers('/biz/predict/createPreferredChoicePredict', (sale: Sale, user) => {
  const { playTypeCode, predictTitle: title, predictScore, predict: picks } = sale;
  const kind = playTypeOf(playTypeCode)?.kind;
  const point = Number(predictScore);
  if (!experts.has(user.userId)) return refuse('10303', '成为专家后再来发布心水吧！');
  // The number of picks must be exactly maxCount; fewer are refused just as more are.
  if (!kind || picks.length !== kind.maxCount) return refuse('10304', '玩法或选项有误');
  // Written as a negated range so that NaN is refused too. A score of 'abc' becomes NaN, both
  // comparisons are false, and the negation turns that into a refusal. Testing for point below the
  // minimum or above the maximum would let it through.
  if (!(point >= kind.minScore! && point <= kind.maxScore!)) return refuse('10305', '积分超出范围');
  const code = codeOf(sale);
  // A sale is for the next draw of the lottery, whatever the client believes that to be. Once that
  // draw has begun nothing can be published for it.
  const { next: draw } = lastAndNext(code, Date.now());
  if (hasBegun(draw)) return refuse('10310', '本期正在开奖，请稍后再发布');
  // The length of the list tells apart several sales by one expert for the same draw: with 40
  // entries the id ends in 41, and the next one in 42. This holds as long as entries are added and
  // not removed, and the id must be built before the unshift.
  const id = `s-${code}-${draw.issue}-${user.userId}-${publishedPredictions.length + 1}`;
  // Added at the front, so the newest prediction comes first in publishedPredictions.
  publishedPredictions.unshift({
    ...{ id, userId: user.userId, code, draw, title, point, picks },
    playType: kind.playTypeCode!,
    createTime: Date.now(),
    readCount: 0,
  });
  return ok();
});

/** A prediction on its expert's page. */
const senseRow = (prediction: Prediction, caller?: Person) => ({
  predictionId: prediction.id,
  title: prediction.title,
  gameName: typeOf(prediction).type.predictionTypeName,
  isHit: hitOf(prediction),
  openDate: prediction.draw.date,
  saleCount: readCountOf(prediction),
  point: String(prediction.point),
  hasPay: caller && hasBought(caller.userId, prediction) ? 'y' : 'n',
  isSelf: prediction.userId === caller?.userId ? 'y' : 'n',
});

type Expert = Lottery & { userId: string; playCode?: string };

business('/biz/sense/currentSense', (wanted: Expert, caller) => {
  const own = predictionsOf(codeOf(wanted)).filter(({ userId }) => userId === wanted.userId);
  const groups = PLAY_TYPES.map(type => {
    // Compared by identity, so typeOf must hand back the very entry of PLAY_TYPES and not a copy,
    // or every group would be empty.
    const inType = own.filter(prediction => typeOf(prediction).type === type);
    const current = inType.filter(({ draw }) => !isOver(draw));
    const senseList = current.map(prediction => senseRow(prediction, caller));
    // The record covers all of the expert's predictions in this type, finished ones included,
    // while senseList holds those whose draw is not over.
    return { gameName: type.predictionTypeName, ...recordOf(inType), senseList };
  });
  // A type without a current prediction is dropped, even if the expert has a record in it.
  return ok(groups.filter(({ senseList }) => senseList.length));
});

business('/biz/sense/openedSense', (wanted: Expert, caller) => {
  const { userId, playCode = 'all' } = wanted;
  // 'all', also the default, lifts the filter by type. Any other playCode is compared with the
  // code of the main type, not with that of the kind inside it.
  const opened = predictionsOf(codeOf(wanted)).filter(
    prediction =>
      prediction.userId === userId &&
      isOver(prediction.draw) &&
      (playCode === 'all' || typeOf(prediction).type.playTypeCode === playCode),
  );
  return ok({ senseList: opened.map(prediction => senseRow(prediction, caller)) });
});

type Order = { predictionId: string; guaranteed: 'y' | 'n' };

forMembers('/biz/predict/buy', ({ predictionId, guaranteed }: Order, user) => {
  const prediction = predictionOfId(predictionId);
  if (!prediction) return refuse('10306', '该心水不存在');
  // Sellers get the same refusal for their own prediction as buyers do for a second purchase. It
  // precedes the test of the draw, so a former buyer still hears that they own it after the draw
  // has begun.
  if (prediction.userId === user.userId || hasBought(user.userId, prediction)) {
    return refuse('E500062', '您已购买过该心水');
  }
  if (hasBegun(prediction.draw)) return refuse('10307', '本期已开始开奖，无法购买');
  // buy is the last step because it carries out the purchase. When it returns false, the member is
  // told that their points do not suffice.
  return buy(user, prediction, guaranteed === 'y') ? ok() : refuse('10308', '积分不足，请先充值');
});

/** Until the draw only those who have paid may read what is not free. Guesses on newspapers are for everybody. */
business('/biz/predict/detailById', ({ predictId }: { predictId: string }, user) => {
  // Guesses are looked up before the login is tested, which is what lets guests read them. For any
  // other id a guest is asked to log in, whether or not it exists.
  const guess = guessOfId(predictId);
  if (guess) return ok(guessDetail(guess));
  const prediction = predictionOfId(predictId);
  if (!user) return refuse('10035', '请先登录');
  if (!prediction) return refuse('10306', '该心水不存在');
  const { draw, point, userId, picks, title, createTime } = prediction;
  const isOpen = isOver(draw);
  // Any one of four things opens a prediction: its draw is over, it costs 0 points, the reader
  // wrote it, or the reader bought it. A prediction for 0 points is thus readable by every member
  // before the draw.
  if (!isOpen && point && userId !== user.userId && !hasBought(user.userId, prediction)) {
    return refuse('10309', '请先购买该心水');
  }
  // Each pick is marked by whether it is among the right ones, so a prediction can show hits and
  // misses side by side. The drawn numbers stay an empty list until the draw is over.
  const right = rightPicks(prediction);
  return ok({
    predictTitle: title,
    period: draw.issue,
    createTime,
    openDate: draw.date,
    predictIsHit: picks.map(value => ({ value, isHit: right.includes(value) })),
    numsInfo: isOpen
      ? ballsOf(draw).map(({ value, pet, size, parity }) => ({
          num: Number(value),
          shengxiao: pet,
          size: size === '大' ? 'b' : 's',
          oddEven: parity === '单' ? 'o' : 'e',
        }))
      : [],
  });
});

type Page = Lottery & { page?: number; size?: number };

function purchaseRow(purchase: Purchase) {
  const { id, userId, prediction, isGuaranteed, point, time } = purchase;
  const seller = personOfId(prediction.userId);
  // Whether the points went back is asked anew for each row, so the status of the same purchase
  // can change between two calls.
  const isBack = isPaidBack(purchase);
  return {
    id,
    userId,
    saleUserId: prediction.userId,
    saleAvatar: seller?.avatar,
    saleNickname: seller?.nickname,
    guaranteed: isGuaranteed ? 'y' : 'n',
    point,
    payStatus: isBack ? '2' : '1',
    payStatusName: isBack ? '已退还' : '已支付',
    createTime: time,
    predictionId: prediction.id,
  };
}

forMembers('/biz/predict/buyList', (wanted: Page, user) =>
  pageOf(purchasesOf(user.userId, codeOf(wanted)), wanted, purchaseRow),
);

forMembers('/biz/predict/saleList', (wanted: Page, user) => {
  // Starts from the predictions and not from purchases, so those that nobody has bought are listed
  // as well.
  const own = predictionsOf(codeOf(wanted)).filter(({ userId }) => userId === user.userId);
  return pageOf(own, wanted, prediction => ({
    predictId: prediction.id,
    userId: prediction.userId,
    saleUserId: prediction.userId,
    isHit: hitOf(prediction),
    openDate: prediction.draw.date,
    saleCount: readCountOf(prediction),
    playTypeSubName: typeOf(prediction).kind.predictionTypeName,
    predictTitle: prediction.title,
  }));
});
