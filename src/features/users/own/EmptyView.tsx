/*
 * Fills the room of an empty list with a picture, a text and, if wanted, a button. It holds no
 * state: the caller supplies the words and the action.
 */
import nothing from '@assets/mine/starEmpty.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * The button depends on buttonText alone, so a handler given without a text can never be reached.
 */
type Props = { text: string; buttonText?: string; onButtonPress?: () => void };

/** An empty list that leads to where it can be filled. */
export const EmptyView = ({ text, buttonText, onButtonPress }: Props) => (
  <View style={styles.area}>
    <Image source={nothing} style={styles.picture} contentFit="contain" />
    <Text style={styles.text}>{text}</Text>
    {!!buttonText && <Button look="plain" title={buttonText} onPress={onButtonPress} style={styles.button} />}
  </View>
);

/**
 * The area takes the height that its parent leaves free and centres its content there.
 */
const styles = scaled({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40 },
  picture: { width: 260, height: 260 },
  text: { marginTop: 24, fontSize: 28, lineHeight: 40, textAlign: 'center', color: colors.textFaint },
  button: { height: 72, marginTop: 40, paddingHorizontal: 56, borderWidth: 2, borderColor: colors.primary },
});
