import { makeAutoObservable } from 'mobx';

import { list } from '@/lib/read';
import { complete, type RelationBatchEntry, type RequestCallback, talent, type TalentRecord } from '@/lib/records';
import { entryUrl } from '@/services/apiTable';
import { ask, attempt } from '@/services/client';
import { http } from '@/services/http';
import { siteIdentity } from '@/services/siteIdentity';

import { tellRefusal } from './calls';
import { MarkStore } from './MarkStore';

/** The members that the site recommends, and who of a list of people follows whom. */
class Talents {
  /** The recommended members with their medals, once a screen has looked them up. */
  excellentPeopleList: TalentRecord[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  setExcellentPeopleList(people: TalentRecord[]) {
    this.excellentPeopleList = people;
  }

  /**
   * The recommended members: a bare list, without the frame of other answers. An empty list is reported to `done` as a
   * failure.
   */
  async requeSttalentsList(done?: RequestCallback<TalentRecord[]>) {
    const url = entryUrl('kvBaseRequest', 'user', siteIdentity.manageSiteId, 'talents', 'recommend');
    const outcome = await attempt(
      http(url).then(answer => {
        const people = list(talent)(answer);
        return { success: !!people, data: people };
      }),
    );
    const rows = (outcome.ok && outcome.data) || [];
    complete(done, rows.length > 0, rows);
    return outcome;
  }

  /**
   * With "1" whom of the list the signed-in user follows, which `MarkStore` learns too; with "2" who of them follows the
   * user.
   */
  async relationshipBatchGetList(
    targetUserIdList: string[],
    direct: '1' | '2',
    done?: RequestCallback<RelationBatchEntry[]>,
  ) {
    const answer = ask('relationshipBatchGetList', { targetUserIdList, direct });
    if (direct === '1') await MarkStore.learnFollows(answer.then(found => (found.ok && found.data) || []));
    const outcome = await answer;
    complete(done, outcome.ok, (outcome.ok && outcome.data) || []);
    tellRefusal(outcome);
    return outcome;
  }
}

export const LiveChatStore = new Talents();
