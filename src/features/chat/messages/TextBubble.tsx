import type { Ref } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ChatMessage } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ReplyLine } from './ReplyLine';

type Props = { message: ChatMessage; isOwn: boolean; onPress: () => void; ref?: Ref<View> };

export const TextBubble = ({ message, isOwn, onPress, ref }: Props) => (
  <View ref={ref} style={[styles.bubble, isOwn ? styles.own : styles.others]}>
    <ReplyLine message={message} />
    <Touchable exact onPress={onPress}>
      <Text style={styles.text}>{String(message.body?.msg ?? '')}</Text>
    </Touchable>
  </View>
);

const styles = scaled({
  bubble: { marginTop: 10, maxWidth: '100%', padding: 20, borderRadius: 20 },
  own: { borderTopRightRadius: 0, backgroundColor: ColorConfig.findColor('chatRoom_message_bg') },
  others: { borderTopLeftRadius: 0, backgroundColor: colors.white },
  text: { fontSize: 28, lineHeight: 38, color: colors.text },
});
