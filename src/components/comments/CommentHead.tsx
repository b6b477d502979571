/*
 * Wraps an avatar in a link-like touchable that hands the author's id, together with the record
 * itself, to `openPerson`.
 */
import type { ForumCommentRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';

import { Avatar } from '../people/Avatar';
import { openPerson } from '../people/openPerson';

type Props = {
  person: Pick<ForumCommentRecord, 'postUserId' | 'avatar' | 'nickname'>;
  /** In design units. */
  size: number;
};

/** An author's picture; a tap opens that person's page. */
export function CommentHead({ person, size }: Props) {
  // Without the default, a missing nickname would be read out as "undefined" in the label.
  const { postUserId, avatar, nickname = '' } = person;
  return (
    <Touchable
      throttle={2000}
      role="link"
      aria-label={`${nickname}的主页`}
      onPress={() => openPerson(postUserId, person)}
    >
      <Avatar path={avatar} size={size} />
    </Touchable>
  );
}
