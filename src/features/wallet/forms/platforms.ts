import type { BoundPlatformAccount, WithdrawalPlatform } from '@/lib/records';

/** The partners with which the user has no account yet. */
export const newPlatforms = (platforms: WithdrawalPlatform[], accounts: BoundPlatformAccount[]) =>
  platforms.filter(({ platName }) => !accounts.some(account => account.platName === platName));

/** The accounts that stars can go to, and whether one can be added. Without partners there is nothing to choose from. */
export function payoutChoices(platforms: WithdrawalPlatform[], accounts: BoundPlatformAccount[]) {
  if (!platforms.length || !accounts.length) return { accounts: [], canAdd: true };
  return { accounts, canAdd: newPlatforms(platforms, accounts).length > 0 };
}

/** The data of a withdrawal. The account's own name is only sent if the partner's name doesn't identify it. */
export function payoutTo(
  { platName, platAccount }: BoundPlatformAccount,
  value: number,
  accounts: BoundPlatformAccount[],
) {
  const [only, ...others] = accounts.filter(account => account.platName === platName);
  const isClear = only?.platAccount === platAccount && !others.length;
  return isClear ? { platName, value } : { platName, value, platAccount };
}
