import { list, number, type Reader, record, text, textOrNumber } from '../read';

/** How points and stars are earned. */
export type ScoreDescription = { scoreDesc?: string; starDesc?: string };

export const scoreDescription = record<ScoreDescription>({ scoreDesc: text, starDesc: text });

/** An entry of the ledger of points or of that of stars: what a change was for, how much it was, and what was there then. */
export type ScoreChangeRecord = {
  bizDesc?: string;
  changeScore?: number;
  changeStar?: number;
  afterScore?: number;
  afterStar?: number;
  createTime?: number | string;
};

export const scoreChange = record<ScoreChangeRecord>({
  bizDesc: text,
  changeScore: number,
  changeStar: number,
  afterScore: number,
  afterStar: number,
  createTime: textOrNumber,
});

/** What can be topped up, in yuan; `rate` is how many points one yuan buys. */
export type PayConfig = { rate?: number; amountSelectedList?: number[]; minAmount?: number; maxAmount?: number };

export const payConfig = record<PayConfig>({
  rate: number,
  amountSelectedList: list(number),
  minAmount: number,
  maxAmount: number,
});

/** What top-ups and withdrawals have in common. */
type PaymentRecord = {
  payOrderId?: string;
  paySerialNo?: string;
  amount?: number;
  score?: number;
  createTime?: number | string;
  state?: number;
};

const payment = {
  payOrderId: text,
  paySerialNo: text,
  amount: number,
  score: number,
  createTime: textOrNumber,
  state: number,
};

/** Yuan paid for points. */
export type TopUpOrder = PaymentRecord;

export const topUpOrder = record<TopUpOrder>(payment);

/** Stars paid out, or given back; `reason` says why it has failed. */
export type WithdrawalRecord = PaymentRecord & { bizId?: string; afterAmount?: number; reason?: string };

export const withdrawal = record<WithdrawalRecord>({ ...payment, bizId: text, afterAmount: number, reason: text });

/** A partner to which stars can be paid out, and where people sign up with it. */
export type WithdrawalPlatform = { platName: string; url?: string };

const namedPlatform = record<WithdrawalPlatform>({ platName: text, url: text }, 'platName');

/** Some are known by their name only. */
export const withdrawalPlatform: Reader<WithdrawalPlatform> = value =>
  typeof value === 'string' && value ? { platName: value } : namedPlatform(value);

/** An account that the user has with a partner. */
export type BoundPlatformAccount = { platName: string; platAccount: string; userName?: string };

export const boundPlatformAccount = record<BoundPlatformAccount>(
  { platName: text, platAccount: text, userName: text },
  'platName',
  'platAccount',
);
