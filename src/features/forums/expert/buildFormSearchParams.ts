import { ExpertForumMenuRuleDefault, ExpertForumTopMenuDefault } from '@/lib/constants';
import type { NewspaperSeries } from '@/lib/records';

/** An entry of the forum's menu. */
export type ForumMenuItem = NewspaperSeries;

/** Which kind of topics, and by which rule they are selected. */
export type ForumMenuChoice = { topChose: ForumMenuItem; bottomChose: ForumMenuItem };

const [everyTopic, contests, solutions] = ExpertForumTopMenuDefault as [ForumMenuItem, ForumMenuItem, ForumMenuItem];
const [everyRule] = ExpertForumMenuRuleDefault as [ForumMenuItem];

export const EVERYTHING: ForumMenuChoice = { topChose: everyTopic, bottomChose: everyRule };

export const showsSolutions = ({ topChose }: ForumMenuChoice) => topChose === solutions;

/** Nothing is filtered, so the list is the same for everybody. */
export const checkIsAll = ({ topChose, bottomChose }: ForumMenuChoice) =>
  topChose.seriesCode === '0' && bottomChose.seriesCode === '0';

const KINDS = new Map<ForumMenuItem, Record<string, string>>([
  [everyTopic, { postType: '' }],
  [contests, { postType: 'p', predictFlag: 'y' }],
  [solutions, { postType: 'g' }],
]);

const RULES: Record<string, Record<string, 'y'>> = {
  1: { isRecommended: 'y' },
  2: { isHot: 'y' },
  3: { isSelected: 'y' },
  4: { isBloom: 'y' },
};

/** A choice as the search for topics takes it. */
export function buildFormSearchParams(choice: Partial<ForumMenuChoice> | null): Record<string, string> {
  if (!choice) return {};
  const { topChose = everyTopic, bottomChose = everyRule } = choice;
  return { ...KINDS.get(topChose), ...RULES[bottomChose.seriesCode ?? ''] };
}
