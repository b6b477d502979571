import type { ForumCommentRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';

import { Avatar } from '../people/Avatar';
import { openPerson } from '../people/openPerson';

type Props = {
  person: Pick<ForumCommentRecord, 'postUserId' | 'avatar' | 'nickname'>;
  /** In design units. */
  size: number;
};

/** The picture of somebody who has written something; it leads to that person's page. */
export function CommentHead({ person: { postUserId, avatar, nickname = '' }, size }: Props) {
  return (
    <Touchable throttle={2000} role="link" aria-label={`${nickname}的主页`} onPress={() => openPerson(postUserId)}>
      <Avatar path={avatar} size={size} />
    </Touchable>
  );
}
