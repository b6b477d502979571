import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { BackArrow } from '@/ui/icons/icons';
import { afterTransitions, closeScreen } from '@/ui/screens/navigation';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** The head of a ranking, white on its ground. */
export function RankingTopBar({ title }: { title: string }) {
  const route = useRoute();
  return (
    <View style={styles.bar}>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      <Touchable
        style={styles.back}
        onPress={() => afterTransitions(() => closeScreen(route))}
        role="button"
        aria-label="返回"
      >
        <BackArrow size={calculateResponsiveWidth(60)} color={colors.white} />
      </Touchable>
    </View>
  );
}

const styles = scaled({
  bar: { height: pt(56), justifyContent: 'center' },
  title: { textAlign: 'center', fontSize: 40, lineHeight: 54, fontWeight: '600', color: colors.white },
  back: { position: 'absolute', left: 20 },
});
