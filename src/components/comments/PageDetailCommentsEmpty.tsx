/*
 * Shows a picture, a line of text and a button that calls `onCommentPress`; whether there are
 * comments is decided by whoever renders it.
 */
import nobody from '@assets/mine/detail_empty.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Stands where nobody has said anything yet. */
export const PageDetailCommentsEmpty = ({ onCommentPress }: { onCommentPress: () => void }) => (
  <View style={styles.area}>
    <Image source={nobody} style={styles.picture} contentFit="contain" />
    <Text style={styles.text}>还没有评论哦</Text>
    <Button look="plain" title="去评论" style={styles.button} titleStyle={styles.title} onPress={onCommentPress} />
  </View>
);

/**
 * The picture has a fixed box of 110 by 80, into which `contain` fits it whole, so the text below
 * keeps its place while the picture loads.
 */
const styles = scaled({
  area: { alignItems: 'center', paddingVertical: 48, gap: 20 },
  picture: { width: pt(110), height: pt(80) },
  text: { fontSize: 28, lineHeight: 40, color: colors.textFaint },
  button: { height: 64, paddingHorizontal: 48, borderWidth: 2, borderColor: colors.primary },
  title: { fontSize: 28, lineHeight: 40 },
});
