/*
 * Shows the user's invitation code with a QR picture of the login link, and offers to copy the
 * link or save the picture. The code comes from UserStore, by a request if need be; the link is
 * built from it and the stored domain. Everything else hangs on the link: without one, a
 * substitute picture stands in the box and both buttons answer with a toast.
 */
import card from '@assets/growth/invite_card.png';
import ground from '@assets/growth/invite_ground.jpg';
import words from '@assets/growth/invite_words.png';
import noCode from '@assets/growth/no_code.png';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { inviteLoginLink } from '@/lib/inviteLinks';
import { DomainSimpleStore, UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { copyText } from '@/ui/sharing/copyText';
import { QRPicture, useQRSaving } from '@/ui/sharing/QRPicture';
import { pt, scaled, VelUseInsets } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** The user's invitation as a code, a link and a picture. */
export default function InviteFriendsView() {
  const { bottom } = VelUseInsets();
  const inviteCode = useInviteCode();
  const link = inviteLoginLink(DomainSimpleStore.domain, inviteCode);
  // The ref goes to QRPicture, which is mounted only while there is a link, so save must not be
  // called without one.
  const { codeRef, saving, save } = useQRSaving('invite_qrcode');

  const handleCopyLink = () => {
    if (link) void copyText(link, CommonString.CopyInviteLinkSuccess);
    else VelToast.toast(CommonString.NoCopyableLink);
  };
  const handleSaveQRCode = () => {
    if (link) void save();
    else VelToast.toast(CommonString.QRCodeNoData);
  };

  // The saving flag disables the second button, so another save can't start from it while one is
  // running. The bottom inset is added as a margin to the buttons' own distance of 100 from the
  // edge.
  return (
    <CommonPageLayout title="邀请好友" scrollEnabled={false} contentBackgroundColor={colors.white}>
      <Image source={ground} style={styles.ground} contentPosition="bottom" />
      <View style={styles.wordsRoom}>
        <Image source={words} style={styles.words} contentFit="contain" />
      </View>
      <View style={styles.card}>
        <Image source={card} style={styles.cardPicture} />
        <Text style={styles.code} numberOfLines={1} adjustsFontSizeToFit>
          {inviteCode}
        </Text>
        <View style={styles.box}>
          {link ? (
            <QRPicture link={link} size={250} codeRef={codeRef} />
          ) : (
            <Image source={noCode} style={styles.noCode} />
          )}
        </View>
      </View>
      <View style={[styles.buttons, { marginBottom: bottom }]}>
        <Button title="复制邀请链接" onPress={handleCopyLink} style={styles.button} titleStyle={styles.title} />
        <Button
          look="plain"
          title={saving ? '保存中...' : '保存二维码'}
          onPress={handleSaveQRCode}
          disabled={saving}
          style={[styles.button, styles.framed]}
          titleStyle={[styles.title, saving ? styles.resting : undefined]}
        />
      </View>
    </CommonPageLayout>
  );
}

/** The code with which the page opened, asked for when the app doesn't know it yet. */
function useInviteCode() {
  // Read from the store once, on mounting; afterwards the state changes only through the callback
  // below.
  const [inviteCode, setInviteCode] = useState(UserStore.inviteCode);
  useEffect(() => {
    // The callback reads the store again, since the code isn't passed to it. If the same empty
    // value is still there, React keeps the state and the effect doesn't run again, so a user
    // without a code causes no endless requests.
    if (!inviteCode) void UserStore.requestInfo(() => setInviteCode(UserStore.inviteCode));
  }, [inviteCode]);
  return inviteCode;
}

/**
 * The picture of the card is 770 high in a card of 600, so it rises 170 above it; the margin of
 * 184 under the words keeps them 14 clear of it. The card's lower margin of 320 leaves room for
 * the buttons, which are placed absolutely and take none themselves.
 */
const styles = scaled({
  ground: { position: 'absolute', left: 0, right: 0, top: 0, height: '80%' },
  wordsRoom: { flex: 1, justifyContent: 'center', marginTop: 12, marginBottom: 184 },
  words: { alignSelf: 'center', width: 560, height: 190, maxHeight: '100%' },
  card: { width: 430, height: 600, alignSelf: 'center', alignItems: 'center', marginBottom: 320 },
  // The person in the picture reaches above the card's upper edge.
  cardPicture: { position: 'absolute', bottom: 0, width: 430, height: 770 },
  code: {
    height: 84,
    marginTop: 92,
    paddingHorizontal: 24,
    fontSize: 64,
    lineHeight: 84,
    fontWeight: '700',
    color: colors.primary,
  },
  box: {
    width: 290,
    height: 290,
    marginTop: 74,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  noCode: { width: 200, height: 200 },
  buttons: {
    position: 'absolute',
    left: 40,
    right: 40,
    bottom: 100,
    flexDirection: 'row',
    gap: 28,
  },
  button: { flex: 1 },
  framed: { borderWidth: pt(1), borderColor: colors.primary, backgroundColor: colors.white },
  title: { fontSize: 30 },
  resting: { opacity: 0.5, color: colors.primary },
});
