/*
 * Stands at the top of the Profile tab for guests: the logo and one button that leads to the
 * sign-in page. It reads no store, since ProfileScreen chooses between this band and the signed-in
 * header.
 */
import logo from '@assets/images/logo_large.png';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

export function ProfileHeaderOff() {
  // The hook needs a navigator above it in the tree, so this band cannot be rendered outside one.
  const navigation = useNavigation();
  return (
    <View style={styles.band}>
      <Image source={logo} style={styles.logo} />
      <Touchable style={styles.button} onPress={() => navigation.navigate('Signin')} role="button">
        <Text style={styles.text}>立即登录/注册</Text>
      </Touchable>
    </View>
  );
}

/**
 * The rounding is half the height: 60 of 120 makes the logo a circle, and 40 suits a button of 44
 * for the text plus twice 18.
 */
const styles = scaled({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 32,
    paddingTop: 48,
    paddingBottom: 56,
    paddingHorizontal: 32,
    backgroundColor: colors.primary,
  },
  logo: { width: 120, height: 120, borderRadius: 60, backgroundColor: colors.white },
  button: { paddingVertical: 18, paddingHorizontal: 40, borderRadius: 40, backgroundColor: colors.white },
  text: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.primary },
});
