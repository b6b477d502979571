/*
 * Draws one friend as a checkbox row with picture, name and level. It keeps no state: the list
 * passes in whether the friend is chosen, and a tap hands the friend back for the list to change
 * the choice. The label for mutual following is fixed, so the row suits only lists of such
 * friends.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';

import { Avatar } from '@/components/people/Avatar';
import { PersonName } from '@/components/people/PersonName';
import { colors } from '@/lib/colors';
import type { RelationshipRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { CheckIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { rowStyles } from './rowStyles';

type Props = {
  /**
   * The list adds isChose to the record while drawing; it is not part of the relationship itself.
   */
  userData: RelationshipRecord & { isChose: boolean };
  onClick: (friend: RelationshipRecord) => void;
};

/** A friend who can be chosen for an invitation. */
export const ChatRoomFriendInviteRow = ({ userData, onClick }: Props) => (
  <Touchable
    exact
    style={rowStyles.row}
    role="checkbox"
    aria-checked={userData.isChose}
    aria-label={userData.targetUserNickname}
    throttle={2000}
    onPress={() => onClick(userData)}
  >
    <CheckIcon size={calculateResponsiveWidth(44)} isChecked={userData.isChose} />
    <Avatar path={userData.targetUserAvatar} size={72} defaultImage={headshot} />
    <PersonName style={rowStyles.name} name={userData.targetUserNickname} level={userData.targetUserVipLevel} />
    <Text style={styles.relation}>互相关注</Text>
  </Touchable>
);

/**
 * Only the label is styled here. Row and name use rowStyles, which the member rows share, so a
 * change there moves both lists.
 */
const styles = scaled({ relation: { fontSize: 24, lineHeight: 34, color: colors.textFaint } });
