/*
 * Lists the people who follow a user, by asking RelationList for direction "2". An empty
 * targetUserId stands for the user's own fans and picks the row with the label for mutual
 * following; any other id picks the plainer row. Both take the person from personIn and add memo
 * and time.
 */
import type { RelationshipRecord } from '@/lib/records';
import { getTimeDifference, getTimeDifferenceInMinutes } from '@/lib/times';

import { PersonCell } from './PersonCell';
import { personIn } from './personIn';
import { RelationList } from './RelationList';

export const FansListView = ({ targetUserId }: { targetUserId: string }) => (
  <RelationList
    direct="2"
    targetUserId={targetUserId}
    searchHint="点击搜索作者"
    renderRow={row => (targetUserId ? <OtherFanCell row={row} /> : <MyFanCell row={row} />)}
  />
);

type Props = { row: RelationshipRecord };

/** A fan whom the user also follows is a friend. */
const MyFanCell = ({ row }: Props) => (
  <PersonCell
    {...personIn(row)}
    memo={row.targetUserMemo}
    time={row.fanTime ? getTimeDifference(row.fanTime) : ''}
    followedLabel="互相关注"
  />
);

/**
 * Keeps the default label of PersonCell, because the row tells how the fan relates to somebody
 * else, not to the user.
 */
const OtherFanCell = ({ row }: Props) => (
  <PersonCell
    {...personIn(row)}
    memo={row.targetUserMemo}
    time={row.fanTime ? getTimeDifferenceInMinutes(row.fanTime) : ''}
  />
);
