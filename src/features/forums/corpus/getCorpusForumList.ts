import { type CorpusForumRecord, type Outcome, unanswered } from '@/lib/records';
import { ask } from '@/services/client';

/** The corpus forums of a lottery, perhaps only those of a year, or with a text in their names. */
export async function getCorpusForumList(
  gameType: number,
  year?: number,
  forumName = '',
): Promise<Outcome<CorpusForumRecord[]>> {
  const outcome = await ask('corpusForumList', { gameType, year, ...(forumName.trim() && { forumName }) });
  return outcome.ok && !outcome.data ? unanswered() : outcome;
}
