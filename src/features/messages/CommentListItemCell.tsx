/*
 * Renders one comment as a card: PersonCard draws the author, the title and the age, and the
 * comment's text with its two buttons goes in as children below. The like state isn't kept here.
 * It is read from MarkStore under the target that commentTarget derives from the message, and the
 * button toggles that same target. Opening and answering are handed up to the list through
 * callbacks that get the whole message.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { TagIcon } from '@/components/newspapers/tagIcons';
import { openPerson } from '@/components/people/openPerson';
import { colors } from '@/lib/colors';
import { getTimeDifference } from '@/lib/times';
import { MarkStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { CommentIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { AttachedPicture } from './AttachedPicture';
import { type CommentMessage, commentTarget } from './commentPages';
import { PersonCard } from './PersonCard';

type Props = {
  data: CommentMessage;
  /**
   * Called by a tap on the card outside its own buttons and the author's picture.
   */
  onGalleryClick: (message: CommentMessage) => void;
  onSendMsgClick: (message: CommentMessage) => void;
};

/** A comment with its author. It can be liked and answered on the spot; the rest of the card opens what it stands under. */
export const CommentListItemCell = observer(function CommentListItemCell(props: Props) {
  const { data, onGalleryClick, onSendMsgClick } = props;
  // The defaults stand in for undefined, so the fields of msgObj can be read below without a
  // check.
  const { title, msgTime = '', msgObj = {}, userInfo, isMyFans } = data;
  const target = commentTarget(data);
  // Only 'y' in the message counts as liked; a missing value means not liked.
  const like = MarkStore.likeOf(target, { isOn: msgObj.isLike === 'y' });
  return (
    <PersonCard
      avatar={userInfo?.avatar}
      name={userInfo?.nickname}
      isMyFans={isMyFans}
      text={title}
      time={getTimeDifference(msgTime)}
      end={<AttachedPicture attachments={msgObj.attachments} />}
      onPress={() => onGalleryClick(data)}
      onPersonPress={() => openPerson(userInfo?.userId ?? msgObj.userId, userInfo)}
    >
      <View style={styles.comment}>
        {!!msgObj.content && (
          <Text style={styles.content} numberOfLines={3}>
            {msgObj.content}
          </Text>
        )}
        <View style={styles.buttons}>
          <Button
            look="quiet"
            title="喜欢"
            icon={<TagIcon name="heart" size={30} color={like.isOn ? undefined : colors.disabled} />}
            style={styles.button}
            titleStyle={styles.label}
            onPress={() => void MarkStore.toggleLike(target, like)}
          />
          <Button
            look="quiet"
            title="回复"
            icon={<CommentIcon size={calculateResponsiveWidth(36)} />}
            style={styles.button}
            titleStyle={styles.label}
            onPress={() => onSendMsgClick(data)}
          />
        </View>
      </View>
    </PersonCard>
  );
});

/**
 * The left margin of 140 is the picture's 120 plus the gap of 20 in PersonCard's row, which puts
 * the comment under the name. Change them together.
 */
const styles = scaled({
  comment: { marginLeft: 140, gap: 16 },
  content: { fontSize: 28, lineHeight: 40, color: colors.text },
  buttons: { flexDirection: 'row', gap: 20 },
  button: { height: 56, paddingHorizontal: 24, gap: 8 },
  label: { fontSize: 24, lineHeight: 34, fontWeight: '400' },
});
