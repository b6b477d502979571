/*
 * Lists the people whom a user follows, by asking RelationList for direction "1"; only the search
 * hint depends on whose list it is, and rows show neither memo nor time.
 */
import type { RelationshipRecord } from '@/lib/records';

import { PersonCell } from './PersonCell';
import { personIn } from './personIn';
import { RelationList } from './RelationList';

export const FollowListView = ({ targetUserId, isOwn }: { targetUserId: string; isOwn: boolean }) => (
  <RelationList
    direct="1"
    targetUserId={targetUserId}
    searchHint={isOwn ? '查找我关注的作者名' : '查找ta关注的作者名'}
    renderRow={row => <FollowUserCell row={row} />}
  />
);

const FollowUserCell = ({ row }: { row: RelationshipRecord }) => <PersonCell {...personIn(row)} highlighted />;
