/*
 * Maps a message about a like or a favorite to PersonCard, taking the person from msgObj instead
 * of a userInfo; a tap anywhere on the card opens that person, so no separate handler for the
 * picture is passed.
 */
import { openPerson } from '@/components/people/openPerson';
import { getTimeDifference } from '@/lib/times';

import { AttachedPicture } from './AttachedPicture';
import type { PersonalMessage } from './fans';
import { PersonCard } from './PersonCard';

/** Somebody who has liked or kept something. */
export const FavoriteLikeCell = ({
  item: { title, msgTime = '', msgObj = {}, isMyFans },
}: {
  item: PersonalMessage;
}) => (
  <PersonCard
    avatar={msgObj.img}
    name={msgObj.nickname}
    isMyFans={isMyFans}
    text={title}
    time={getTimeDifference(msgTime)}
    end={<AttachedPicture attachments={msgObj.attachments} />}
    onPress={() => openPerson(msgObj.userId, { nickname: msgObj.nickname, avatar: msgObj.img })}
  />
);
