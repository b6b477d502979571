import { View } from 'react-native';

import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';

/** Stands beside the title of a message that nobody has read yet. */
export const UnreadDot = () => <View style={styles.dot} role="img" aria-label="未读" />;

const styles = scaled({
  dot: {
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: ColorConfig.findColor('livelottery_chatRoom_red'),
  },
});
