/*
 * Shows one line of the message being answered, with a button to give the answer up. It keeps no
 * state: the caller mounts it and clears the reply in `onCancel`.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { previewText: string; onCancel: () => void };

/** What the next message answers. */
export const ChatReplyPreviewBar = ({ previewText, onCancel }: Props) => (
  <View style={styles.bar}>
    <Text style={styles.text} numberOfLines={1}>
      回复: {previewText}
    </Text>
    <Touchable role="button" aria-label="取消回复" onPress={onCancel}>
      <CloseIcon size={calculateResponsiveWidth(44)} />
    </Touchable>
  </View>
);

/**
 * The text takes all the width beside the button, so a long preview is cut and the button stays in
 * view.
 */
const styles = scaled({
  bar: {
    height: 64,
    paddingHorizontal: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
  text: { flex: 1, fontSize: 28, lineHeight: 38, color: colors.textFaint },
});
