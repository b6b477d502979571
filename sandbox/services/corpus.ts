/** The corpus, by lottery and year. The posts of its forums come with the call that lists all others. */
import { business, ok } from '../calls';
import { lotteryOfType } from '../draws';
import { beijingYear } from '../times';
import { corpusForums } from '../seeds/corpus';

type Wanted = { gameType?: number; year?: number; forumName?: string };

business('/biz/bbsForum/corpusForumList', ({ gameType, year, forumName = '' }: Wanted) => {
  const forums = corpusForums(lotteryOfType(gameType).gameTypeCode, year ?? beijingYear(Date.now()));
  return ok(forums.filter(forum => forum.forumName.includes(forumName.trim())));
});
