/*
 * Shows the logo, the app's name and its version on a plain page without state.
 */
import logo from '@assets/images/logo_large.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { appVersion } from '@/platform/device';
import { HOT_UPDATE_VERSION } from '@/services/settings';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

export default function AboutUsView() {
  // The version of the hot update comes first, and the one from the device module is used when the
  // former is blank. The trim matters: a string of spaces is truthy and would otherwise be shown
  // as the version.
  return (
    <CommonPageLayout title="关于我们">
      <View style={styles.card}>
        <Image source={logo} style={styles.logo} />
        <Text style={styles.name}>{CommonString.AppName}</Text>
        <Text style={styles.version}>版本v{HOT_UPDATE_VERSION.trim() || appVersion}</Text>
      </View>
    </CommonPageLayout>
  );
}

const styles = scaled({
  card: { margin: 32, paddingVertical: 64, alignItems: 'center', borderRadius: 20, backgroundColor: colors.white },
  logo: { width: 190, height: 190 },
  name: { lineHeight: 80, fontSize: 44, fontWeight: '700', color: colors.primary },
  version: { fontSize: 28, lineHeight: 40, color: colors.textFaint },
});
