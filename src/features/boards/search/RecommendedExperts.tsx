/*
 * Shows the store's list of experts at once if it has any, and otherwise requests it.
 */
import { observer } from 'mobx-react-lite';
import { LiveChatStore } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';

import { ExpertList } from './ExpertList';

/** Whom the site recommends; another screen may have loaded them already. */
export const RecommendedExperts = observer(function RecommendedExperts() {
  const { excellentPeopleList, requeSttalentsList } = LiveChatStore;
  // An empty list is passed as undefined, so that it counts as not loaded yet rather than as a
  // finished result without experts.
  const experts = useLoad(requeSttalentsList, '', excellentPeopleList.length ? excellentPeopleList : undefined);
  return (
    <ExpertList
      pages={{ ...wholeList(experts.data ?? [], experts), keyOf: ({ userId }) => userId }}
      failedText="获取专家列表失败"
      emptyText="暂无专家数据"
    />
  );
});
