import { complete, type DiscoverFeedItem, type Outcome, type RequestCallback } from '@/lib/records';
import { ask, askAt } from '@/services/client';
import { tellRefusal } from '@/stores';

type Done = RequestCallback<DiscoverFeedItem[]> | undefined;

/** The requests of the recommendation feed. It keeps nothing. */
export const DiscoverRecommendStore = {
  async requestMyFindList(page: number, size: number, gameType: number, done?: Done) {
    const outcome = await ask('myFindRequest', { page, size, gameType });
    return give(outcome, outcome.ok ? outcome.data?.list : [], done);
  },

  /** The prepared start of a lottery's feed. */
  async requestKvMyFindList(gameType: number, done?: Done) {
    const outcome = await askAt('kvMyFind', gameType);
    return give(outcome, outcome.ok ? outcome.data : [], done);
  },

  /** The posts of the people whom the user follows. */
  async myAttentionListRequest(page: number, size: number, gameType: number, done?: Done) {
    const outcome = await ask('myAttentionListRequest', { page, size, gameType });
    tellRefusal(outcome);
    return give(outcome, outcome.ok ? outcome.data?.list : [], done);
  },
};

function give<T>(outcome: Outcome<T>, rows: DiscoverFeedItem[] = [], done: Done) {
  complete(done, outcome.ok, rows);
  return outcome;
}
