/*
 * Draws the card that tells of a newly created group and offers two ways to fill it. Inviting is
 * handled here, by navigating to the user list with the room; the other button only calls onHeat,
 * so the parent decides what happens then.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { RoomInfo } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { roomInfo: RoomInfo; onHeat: () => void };

/** What the owner of a room can do so that others come. */
export function WelcomeCard({ roomInfo, onHeat }: Props) {
  const navigation = useNavigation();
  // The user list gets the whole roomInfo, and viewType tells it that it was opened for inviting.
  const invite = () => navigation.navigate('VChatRoomUserListView', { roomInfo, viewType: 'invite' });
  return (
    <View style={styles.card}>
      <Text style={styles.title}>群聊创建成功</Text>
      <Text style={styles.text}>恭喜你建群成功，点击下方按钮邀请更多好友入群</Text>
      <View style={styles.buttons}>
        <Button title="邀请好友" look="plain" style={[styles.button, styles.invite]} throttle={2000} onPress={invite} />
        <Button title="热门推荐" style={styles.button} onPress={onHeat} />
      </View>
    </View>
  );
}

/**
 * Both buttons share the size in button. In the style array invite comes after it and adds only
 * the border and the background.
 */
const styles = scaled({
  card: { marginVertical: 20, padding: 40, alignItems: 'center', borderRadius: 20, backgroundColor: colors.white },
  title: { marginBottom: 10, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  text: { fontSize: 28, lineHeight: 40, textAlign: 'center', color: colors.textFaint },
  buttons: { marginTop: 48, flexDirection: 'row', gap: 48 },
  button: { width: 240, height: 80, borderRadius: 16 },
  invite: { borderWidth: 2, borderColor: colors.primary, backgroundColor: ColorConfig.findColor('lottery_chose') },
});
