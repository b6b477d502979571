import { observer } from 'mobx-react-lite';

import type { RelationshipRecord } from '@/lib/records';
import { UserStore } from '@/stores';

import { PersonCell } from './PersonCell';
import { personIn } from './personIn';
import { RelationList } from './RelationList';

/** Whom somebody follows. */
export const FollowListView = observer(function FollowListView({ targetUserId }: { targetUserId: string }) {
  const isOwn = !targetUserId || targetUserId === UserStore.userId;
  return (
    <RelationList
      direct="1"
      targetUserId={targetUserId}
      searchHint={isOwn ? '查找我关注的作者名' : '查找ta关注的作者名'}
      renderRow={row => <FollowUserCell row={row} />}
    />
  );
});

const FollowUserCell = ({ row }: { row: RelationshipRecord }) => <PersonCell {...personIn(row)} highlighted />;
