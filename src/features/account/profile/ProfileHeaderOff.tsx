import logo from '@assets/images/logo_large.png';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { TouchableOpacity, View } from 'react-native';

import { ColorConfig } from '@/ui/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

export function ProfileHeaderOff() {
  const navigation = useNavigation();
  return (
    <View style={styles.band}>
      <Image source={logo} style={styles.logo} />
      <TouchableOpacity
        style={styles.button}
        onPress={() => navigation.navigate('Signin')}
        activeOpacity={0.7}
        role="button"
      >
        <Text style={styles.text}>立即登录/注册</Text>
      </TouchableOpacity>
    </View>
  );
}

const green = ColorConfig.findColor('primary');

const styles = scaled({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 32,
    paddingTop: 48,
    paddingBottom: 56,
    paddingHorizontal: 32,
    backgroundColor: green,
  },
  logo: { width: 120, height: 120, borderRadius: 60, backgroundColor: '#FFFFFF' },
  button: { paddingVertical: 18, paddingHorizontal: 40, borderRadius: 40, backgroundColor: '#FFFFFF' },
  text: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: green },
});
