import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { HeadsetIcon, LinkIcon, SearchIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled, useStatusBarHeight } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { RotatingNumberBadge } from './RotatingNumberBadge';

/** Home's header: a backup address, the app's name, search and customer service. */
export function HomeHeader() {
  const navigation = useNavigation();
  // Leaves some space above the badge, even in windows without a status bar.
  const top = Math.max(useStatusBarHeight(), calculateResponsiveWidth(8));

  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <View style={[styles.titleLayer, { top }]} pointerEvents="none">
        <Text style={styles.title} role="heading">
          星河彩苑
        </Text>
      </View>
      <Touchable onPress={() => navigation.navigate('DomainUrls')} role="button" aria-label="备用网址">
        <RotatingNumberBadge interval={3000} secondLineText="备用网址" IconComponent={LinkIcon} />
      </Touchable>
      <View style={styles.buttons}>
        <Touchable style={styles.button} onPress={() => navigation.navigate('HomeSearchScreen')} role="button">
          <SearchIcon size={calculateResponsiveWidth(40)} color={colors.text} />
          <Text style={styles.label}>搜索</Text>
        </Touchable>
        <Touchable style={styles.button} onPress={() => navigation.navigate('CustomerService')} role="button">
          <HeadsetIcon size={calculateResponsiveWidth(40)} color={colors.text} />
          <Text style={styles.label}>客服</Text>
        </Touchable>
      </View>
    </View>
  );
}

const styles = scaled({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 24,
    paddingBottom: 8,
    backgroundColor: colors.white,
  },
  titleLayer: { position: 'absolute', left: 0, right: 0, bottom: 8, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 36, fontWeight: '500', color: colors.text },
  // They stand close together, so each gets a wide touch area.
  buttons: { flexDirection: 'row', marginRight: -6 },
  button: { minWidth: 68, alignItems: 'center' },
  label: { fontSize: 22, color: colors.text },
});
