/*
 * Draws a white title with a back button over it, for a page that supplies its own coloured
 * ground.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CustomBackButton } from '@/ui/buttons/CustomBackButton';
import { useGoBack } from '@/ui/screens/useGoBack';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** The head of a ranking, white on its ground. */
export function RankingTopBar({ title }: { title: string }) {
  const goBack = useGoBack();
  return (
    <View style={styles.bar}>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      <CustomBackButton onPress={goBack} color={colors.white} style={styles.back} />
    </View>
  );
}

/**
 * The button is taken out of the flow, so the title is centred on the whole bar and not on the
 * space beside the button.
 */
const styles = scaled({
  bar: { height: pt(56), justifyContent: 'center' },
  title: { textAlign: 'center', fontSize: 40, lineHeight: 54, fontWeight: '600', color: colors.white },
  back: { position: 'absolute' },
});
