import customerService from '@assets/images/cs/cs-2.png';
import buttonIcon from '@assets/images/cs/cs-small.png';
import { useNavigation, useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { zhCN } from '@/lib/languages';
import { getPkServiceUrl } from '@/services/settings';
import { Button } from '@/ui/buttons/Button';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

const texts = zhCN.customerService;

/** The way to customer service; opened as "Feedback" it only has another title. */
export default function CustomerServiceView() {
  const navigation = useNavigation();
  const title = useRoute().name === 'Feedback' ? '意见反馈' : texts.title;
  const openChat = () => navigation.navigate('VeltraWebView', { url: getPkServiceUrl(), title });

  return (
    <CommonPageLayout title={title} scrollEnabled={false} contentBackgroundColor={colors.white}>
      <View style={styles.greeting}>
        <Image source={customerService} style={styles.picture} contentFit="contain" />
        <View style={styles.lines}>
          <Text style={styles.mainText}>{texts.mainText}</Text>
          <Text style={styles.subText}>{texts.subText}</Text>
        </View>
      </View>
      <Button
        title={texts.buttonText}
        icon={<Image source={buttonIcon} style={styles.buttonIcon} />}
        onPress={openChat}
        throttle={1000}
        style={styles.button}
      />
    </CommonPageLayout>
  );
}

const styles = scaled({
  greeting: { flexDirection: 'row', alignItems: 'center', paddingVertical: 80, paddingHorizontal: 40, gap: 30 },
  picture: { width: 240, height: 180 },
  lines: { flex: 1, gap: 16 },
  mainText: { fontSize: 40, fontWeight: '700', color: colors.text },
  subText: { fontSize: 28, color: colors.textSoft },
  button: { width: 670, alignSelf: 'center' },
  buttonIcon: { width: 40, height: 40 },
});
