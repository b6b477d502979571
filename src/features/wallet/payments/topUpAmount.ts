import type { PayConfig } from '@/lib/records';

const USUAL = { rate: 100, amountSelectedList: [1, 10, 30, 50, 100], minAmount: 1, maxAmount: 199 };

/** The rate and the limits of top-ups, with the usual values where the service sends none. */
export const topUpTerms = (config: PayConfig = {}) => ({
  rate: config.rate ?? USUAL.rate,
  amounts: config.amountSelectedList ?? USUAL.amountSelectedList,
  lowest: config.minAmount ?? USUAL.minAmount,
  highest: config.maxAmount ?? USUAL.maxAmount,
});

/** What a typed amount of yuan says. */
export function readTopUp(text: string, config: PayConfig = {}) {
  const { rate, lowest, highest } = topUpTerms(config);
  const written = /^\d*\.?\d*/.exec(text)?.[0] ?? '';
  const amount = /\d/.test(written) ? Number(written) : undefined;
  return {
    points: (parseInt(text, 10) || 0) * rate,
    hasFraction: text.includes('.'),
    /** Only a bound that the service has given is a reason to warn. */
    isOutside: amount !== undefined && (amount < (config.minAmount ?? 0) || amount > (config.maxAmount ?? Infinity)),
    canPay: amount !== undefined && amount >= lowest && amount <= highest,
  };
}
