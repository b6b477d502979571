import link from '@assets/images/link.png';
import mail from '@assets/images/mail.png';
import { Image } from 'expo-image';
import { Fragment } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { zhCN } from '@/lib/languages';
import { DomainSimpleStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { copyText } from '@/ui/sharing/copyText';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

const texts = zhCN.domainUrls;

/** The app's backup addresses, each with a button to copy it. */
export default function DomainUrlsView() {
  const addresses = DomainSimpleStore.backupAddresses.map(host => `http://${host}`);
  const mailbox = DomainSimpleStore.domainChange.contactType;

  return (
    <CommonPageLayout title={texts.title}>
      <View style={styles.card}>
        <Heading icon={link} text={texts.officialLinks} />
        {addresses.map(address => (
          <Fragment key={address}>
            <View style={styles.divider} />
            <CopyRow text={address} copied={texts.copyDomainSuccess} />
          </Fragment>
        ))}
      </View>
      {!!mailbox && (
        <View style={styles.card}>
          <Heading icon={mail} text={texts.officialEmail} />
          <Text style={styles.emailTip}>{` ${texts.emailTip} `}</Text>
          <View style={styles.divider} />
          <CopyRow text={mailbox} copied={texts.copyEmailSuccess} />
        </View>
      )}
      <Text style={styles.saveTip}>
        {texts.saveTip}
        <Text style={styles.highlight}>{texts.saveTipHighlight}</Text>
        {texts.saveTipSuffix}
      </Text>
    </CommonPageLayout>
  );
}

const Heading = ({ icon, text }: { icon: number; text: string }) => (
  <View style={styles.heading}>
    <Image source={icon} style={styles.icon} contentFit="contain" />
    <Text style={styles.headingText}>{text}</Text>
  </View>
);

function CopyRow({ text, copied }: { text: string; copied: string }) {
  return (
    <View style={styles.row}>
      <Text style={styles.address} selectable>
        {text}
      </Text>
      <Touchable style={styles.button} onPress={() => copyText(text, copied)} role="button" aria-label={`复制 ${text}`}>
        <Text style={styles.buttonText}>{texts.copy}</Text>
      </Touchable>
    </View>
  );
}

const styles = scaled({
  card: { marginTop: 24, marginHorizontal: 24, paddingHorizontal: 24, borderRadius: 20, backgroundColor: colors.white },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 24 },
  icon: { width: 44, height: 44 },
  headingText: { fontSize: 32, fontWeight: '600', color: colors.text },
  emailTip: { marginTop: -8, paddingBottom: 20, fontSize: 24, color: colors.textFaint },
  divider: { height: pt(1), backgroundColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, paddingVertical: 24 },
  address: { flex: 1, fontSize: 30, color: colors.text },
  button: { paddingVertical: 10, paddingHorizontal: 28, borderRadius: 30, backgroundColor: colors.primary },
  buttonText: { fontSize: 26, fontWeight: '600', color: colors.white },
  saveTip: { marginTop: 40, textAlign: 'center', fontSize: 28, color: colors.textSoft },
  highlight: { fontWeight: '700', color: colors.danger },
});
