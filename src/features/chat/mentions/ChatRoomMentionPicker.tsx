/*
 * Lists the nicknames it is given above a small arrow that points down, and hands the chosen one
 * to `onSelect`. It neither filters the users nor changes any text.
 */
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { BatchUserInfo } from '@/lib/records';
import { KEEPS_FOCUS } from '@/platform/textField';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { users: BatchUserInfo[]; onSelect: (nickname: string) => void };

/**
 * Sets both the greatest height and the scroll indicator: 7 rows of 72 make 504, and the indicator
 * is asked for from the eighth user on. The 72 in `list` must stay equal to the height of a row.
 */
const MOST_SHOWN = 7;

/** The names to choose from after an "@" in the field below. */
export const ChatRoomMentionPicker = ({ users, onSelect }: Props) => (
  <View style={styles.place} pointerEvents="box-none" {...KEEPS_FOCUS}>
    <ScrollView
      style={styles.list}
      role="list"
      keyboardShouldPersistTaps="always"
      showsVerticalScrollIndicator={users.length > MOST_SHOWN}
    >
      {users.map(({ userId, nickname = '' }) => (
        <Touchable key={userId} exact style={styles.row} role="button" onPress={() => onSelect(nickname)}>
          <Text style={styles.name} numberOfLines={1}>
            {nickname}
          </Text>
        </Touchable>
      ))}
    </ScrollView>
    <View style={styles.arrow} />
  </View>
);

/**
 * The arrow is a square of 20, turned by 45 degrees and moved 10 up over the list; the shared
 * colour hides its upper half.
 */
const GROUND = '#4A4A4A';

const styles = scaled({
  place: { position: 'absolute', left: 40, right: 40, bottom: 16, alignItems: 'center' },
  list: {
    flexGrow: 0,
    minWidth: 160,
    maxWidth: '100%',
    maxHeight: MOST_SHOWN * 72,
    borderRadius: 12,
    backgroundColor: GROUND,
  },
  row: { height: 72, paddingHorizontal: 28, justifyContent: 'center' },
  name: { fontSize: 28, lineHeight: 38, color: colors.white },
  arrow: { width: 20, height: 20, marginTop: -10, backgroundColor: GROUND, transform: [{ rotate: '45deg' }] },
});
