/** Points and stars: balances, ledgers, the exchange, top-ups and withdrawals. */
import type { BoundPlatformAccount, TopUpOrder, WithdrawalRecord } from '@/lib/records';

import { forMembers, ok, pageOf, refuse } from '../calls';
import { beijingText } from '../times';
import { people, type Person, personOfId } from '../people';
import { book, type Entry, ledger, recall } from '../purse';
import {
  BOUND_ACCOUNTS,
  type Change,
  PLATFORMS,
  POINT_CHANGES,
  STAR_CHANGES,
  TOP_UPS,
  WITHDRAWALS,
} from '../seeds/wallet';
import { addressOf } from '../server';

/**
 * The exchange rate in both uses: 30 points bring 3 stars, and the ratio told to the app is 0.1.
 */
const POINTS_PER_STAR = 10;
const POINTS_PER_YUAN = 100;
const DAY = 24 * 60 * 60_000;

/**
 * What a record needs for rowsOf and timeOfRecord to pick it by owner and time.
 */
type Owned = { userId: string; createTime: number };

/** Newest first, like the ledger. */
const orders: (TopUpOrder & Owned)[] = [];
const withdrawals: (WithdrawalRecord & Owned)[] = [];
const accounts: (BoundPlatformAccount & { userId: string })[] = [];

/**
 * The kind, the 14 digits of the Beijing time and the milliseconds: 'TX' at 2026-12-22 21:32:00
 * and 456 ms gives "TX20261222213200456".
 */
const serialNumber = (kind: string, time: number) => kind + beijingText(time).replace(/\D/g, '') + (time % 1000);

/** A withdrawal is a change of the stars, and how far it has come. */
const withdrawalOf = ({ id, userId, change, after, time }: Entry, state: number, reason?: string) => ({
  payOrderId: id,
  paySerialNo: serialNumber('TX', time),
  bizId: id,
  userId,
  amount: change,
  afterAmount: after,
  createTime: time,
  state,
  reason,
});

/** What the demo member has done before. */
function seed(member: Person) {
  const now = Date.now();
  // Changes are dated by how many days ago they were, so the smallest number is the newest: 0.5
  // means twelve hours before now. The list is copied first because sort would reorder the seeds
  // themselves.
  const newestFirst = (changes: Change[]) =>
    [...changes]
      .sort(([a], [b]) => a - b)
      .map(([days, change, text]) => ({ time: now - Math.round(days * DAY), change, text }));

  // Only top-ups in state 2 or 5 brought points and so appear in the ledger. The others are listed
  // among the orders below, without a ledger entry.
  const paid = TOP_UPS.filter(([, , state]) => state === 2 || state === 5);
  const topUps = paid.map(([days, amount]): Change => [days, amount * POINTS_PER_YUAN, '积分充值']);
  recall(member, 'score', newestFirst([...POINT_CHANGES, ...topUps]));
  // The sign tells the two apart: a negative amount is stars taken out, a positive one is stars
  // given back.
  const paidOut = WITHDRAWALS.map(({ days, amount }): Change => [days, amount, amount < 0 ? '星星提现' : '提现返还']);
  recall(member, 'stars', newestFirst([...STAR_CHANGES, ...paidOut]));

  // Entries are matched to WITHDRAWALS by position. This holds only if the seeds are listed newest
  // first, no other star change uses these two texts, and the ledger has no such entries of other
  // members yet. The stars must have been recalled before.
  const entries = ledger.filter(({ text }) => text === '星星提现' || text === '提现返还');
  withdrawals.push(
    ...entries.map((entry, index) => withdrawalOf(entry, WITHDRAWALS[index]!.state, WITHDRAWALS[index]!.reason)),
  );
  // Order numbers count down from the first seed: 720318, 720317 and so on. The time is rounded as
  // in the ledger, so a paid order and its entry bear the same time. Orders in state 0 have no
  // serial number.
  orders.push(
    ...TOP_UPS.map(([days, amount, state], index) => {
      const createTime = now - Math.round(days * DAY);
      const paySerialNo = state === 0 ? '' : serialNumber('CZ', createTime);
      const score = amount * POINTS_PER_YUAN;
      return {
        payOrderId: String(720318 - index),
        paySerialNo,
        userId: member.userId,
        amount,
        score,
        createTime,
        state,
      };
    }),
  );
  accounts.push(...BOUND_ACCOUNTS.map(account => ({ ...account, userId: member.userId })));
}

const demo = personOfId('1001')!;
seed(demo);
// Only the demo member has a past. Everybody else is recalled with an empty history in both units.
for (const person of people) {
  if (person === demo) continue;
  recall(person, 'score', []);
  recall(person, 'stars', []);
}

/** The rows of a person between two times; a time that is missing or empty is no bound. */
const rowsOf = <Row extends { userId: string }>(
  rows: Row[],
  { userId }: Person,
  timeOf: (row: Row) => number,
  from?: number | '',
  to?: number | '',
) => rows.filter(row => row.userId === userId && timeOf(row) >= (from || 0) && timeOf(row) <= (to || Infinity));

type PageWanted = { page?: number; size?: number };
type LedgerWanted = PageWanted & { type: number; startTime?: number | ''; endTime?: number | '' };

/**
 * The comparison with 0 binds first, so this reads (change > 0) === (type === 1). Type 1 keeps the
 * gains and any other type the rest: a change of 50 is shown for type 1, one of -50 for type 2.
 */
const ledgerOf = (unit: Entry['unit'], { type, startTime, endTime }: LedgerWanted, user: Person) =>
  rowsOf(ledger, user, ({ time }) => time, startTime, endTime).filter(
    entry => entry.unit === unit && entry.change > 0 === (type === 1),
  );

forMembers('/biz/userScore/balance', (_, { score, stars }) => ok({ score, starBalance: stars }));
forMembers('/biz/userScore/desc', () =>
  ok({
    scoreDesc:
      '每日签到、发帖、评论、投票都能获得积分，出售预测和充值也会增加积分。积分可以打赏作者、购买预测，也可以兑换星星。',
    starDesc: '参与幽默竞猜和生肖竞猜、登上竞猜榜都能获得星星，也可以用积分兑换。星星可以提现到合作平台。',
  }),
);
/**
 * The name completes the keys of the rows: 'Score' gives changeScore and afterScore, 'Star' gives
 * changeStar and afterStar.
 */
function serveLedger(path: string, unit: Entry['unit'], name: 'Score' | 'Star') {
  forMembers(path, (wanted: LedgerWanted, user) =>
    pageOf(ledgerOf(unit, wanted, user), wanted, ({ text, change, after, time }) => ({
      bizDesc: text,
      [`change${name}`]: change,
      [`after${name}`]: after,
      createTime: time,
    })),
  );
}
serveLedger('/biz/userScore/list', 'score', 'Score');
serveLedger('/biz/userScore/starList', 'stars', 'Star');

forMembers('/biz/userScore/exchange-ratio', () => ok(1 / POINTS_PER_STAR));
// The points come as text. Text that is no number becomes NaN and is refused along with fractions,
// and so is anything below 10 points, which would give no star. The points are booked off first,
// because that booking fails when the balance is too low; the stars follow only if it succeeded.
forMembers('/biz/userScore/exchange-star', ({ score }: { score: string }, user) => {
  const points = Number(score);
  const stars = Math.floor(points / POINTS_PER_STAR);
  if (!Number.isInteger(points) || stars < 1) return refuse('10201', '积分数量过低不能兑换星星');
  if (!book(user, 'score', -points, '兑换星星')) return refuse('10202', '积分余额不足');
  book(user, 'stars', stars, '积分兑换');
  return ok();
});

forMembers('/biz/payment/getPayConfig', () =>
  ok({ rate: POINTS_PER_YUAN, amountSelectedList: [1, 10, 30, 50, 100], minAmount: 1, maxAmount: 199 }),
);
/**
 * This list names its bounds differently from the withdrawals and the ledger, but all three end in
 * rowsOf.
 */
type OrdersWanted = PageWanted & { beginCreateTime?: number; endCreateTime?: number };
forMembers('/biz/payment/payOrderList', (wanted: OrdersWanted, user) =>
  pageOf(rowsOf(orders, user, timeOfRecord, wanted.beginCreateTime, wanted.endCreateTime), wanted),
);
type WithdrawalsWanted = PageWanted & { startTime?: number; endTime?: number };
forMembers('/biz/withdrawal/list', (wanted: WithdrawalsWanted, user) =>
  pageOf(rowsOf(withdrawals, user, timeOfRecord, wanted.startTime, wanted.endTime), wanted),
);
function timeOfRecord({ createTime }: Owned) {
  return createTime;
}

const accountsOf = ({ userId }: Person) => accounts.filter(account => account.userId === userId);

// All platforms but the last are sent with a link, numbered from p1; the last is its bare name.
// The reader must therefore handle both objects and strings.
forMembers('/biz/withdrawal/plat-list', () =>
  ok(
    PLATFORMS.map((platName, index) =>
      index < PLATFORMS.length - 1 ? { platName, url: `${addressOf('web')}/partner/p${index + 1}` } : platName,
    ),
  ),
);
forMembers('/biz/withdrawal/plat-bind-detail', (_, user) => ok(accountsOf(user)));

// The search for duplicates covers the accounts of all members, so one platform account belongs to
// one member at most. A member may still bind several accounts on the same platform.
forMembers('/biz/withdrawal/bind-plat', ({ platName, platAccount, userName }: BoundPlatformAccount, user) => {
  if (!PLATFORMS.includes(platName)) return refuse('10211', '平台不存在');
  if (!platAccount?.trim() || !userName?.trim()) return refuse('10212', '请填写平台姓名和账号');
  if (accounts.some(account => account.platName === platName && account.platAccount === platAccount))
    return refuse('10213', '该平台账号已被绑定');
  accounts.push({ platName, platAccount, userName, userId: user.userId });
  return ok();
});

type Payout = { platName: string; platAccount?: string; value: number };
forMembers('/biz/withdrawal/do', ({ platName, platAccount, value }: Payout, user) => {
  // Two names are enough to tell none, one and several apart. Someone with two accounts on a
  // platform must say which one is meant; with a single one, platAccount may be left out.
  const [account, another] = accountsOf(user).filter(
    bound => bound.platName === platName && (!platAccount || bound.platAccount === platAccount),
  );
  if (!account) return refuse('10214', '请先绑定平台账号');
  if (another) return refuse('10215', '请选择提现账号');
  // Must come before the booking, where the value is negated: a negative one would add stars.
  if (!Number.isInteger(value) || value <= 0) return refuse('10216', '提现数量不正确');
  if (!book(user, 'stars', -value, '星星提现')) return refuse('10217', '星星余额不足');
  // The ledger is newest first and nothing is awaited in between, so its first entry is the
  // booking just made. The record takes its id, amount and remaining balance from there, and goes
  // to the front to keep this list newest first too.
  withdrawals.unshift(withdrawalOf(ledger[0]!, 3));
  return ok();
});
