/*
 * Shows the avatar, name, level and invitation code of the signed-in user, with buttons to copy
 * the code, open its QR card and go to the settings. Identity comes from UserStore and the site's
 * domain from DomainSimpleStore; both are read during render, so observer keeps the band and the
 * link up to date. The link is derived anew on each render and passed to QRCodeModal, while the
 * only local state is whether that card is open. Copying and opening the card both go through one
 * guard that asks for an invitation code.
 */
import qrCode from '@assets/images/qr_code.png';
import settings from '@assets/images/settings.png';
import levelShield from '@assets/images/user_level.png';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import { inviteLink } from '@/lib/inviteLinks';
import { DomainSimpleStore, UserStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { VelToast } from '@/ui/overlays/Toast';
import { copyText } from '@/ui/sharing/copyText';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { openScreen } from './menuTargets';
import { QRCodeModal } from './QRCodeModal';

/** Who is signed in, with the code by which they invite others. */
export const ProfileHeaderOn = observer(function ProfileHeaderOn() {
  const navigation = useNavigation();
  // Taken apart inside the render, so that MobX notes these reads. Moved to module level, they
  // would stay at their first values.
  const { userInfo, nickname, inviteCode } = UserStore;
  const [showsCard, setShowsCard] = useState(false);
  const link = inviteLink(DomainSimpleStore.domain, inviteCode);

  // Wraps an action into a press handler that runs it only if there is a code. With the code
  // '88001' a press on the QR button opens the card; with an empty one it shows the toast and the
  // card stays closed.
  const withCode = (action: () => void) => () => (inviteCode ? action() : VelToast.toast('暂无邀请码'));
  const copy = withCode(() => copyText(inviteCode, '复制成功'));
  // The guard asks for a code but not for a link, so the card can open while the link is empty. It
  // then shows its spinner with both buttons disabled, and this toast, passed along as onShow,
  // gives the reason.
  const explainMissingLink = () => {
    if (!link) VelToast.toast('域名未设置，无法生成分享链接');
  };

  // Empty values still fill their places: an empty nickname becomes the guest name through ||,
  // whereas ?? replaces only a null or undefined level, so a level of 0 is shown as it is.
  return (
    <View style={styles.band}>
      <Avatar path={userInfo.avatar} size={140} style={styles.avatar} />
      <View style={styles.lines}>
        <View style={[styles.line, styles.nameLine]}>
          <Text style={styles.name} numberOfLines={1}>
            {nickname || '游客'}
          </Text>
          <Touchable style={styles.level} onPress={() => openScreen('MyLevel')} role="button">
            <Image source={levelShield} style={styles.shield} />
            <Text style={styles.levelText}>{userInfo.level ?? 0}级</Text>
          </Touchable>
        </View>
        <View style={styles.line}>
          <Text style={styles.code} numberOfLines={1}>
            邀请码: {inviteCode || '暂无'}
          </Text>
          <Touchable style={styles.copy} onPress={copy} role="button">
            <Text style={styles.copyText}>复制</Text>
          </Touchable>
          <View style={styles.space} />
          <PictureButton picture={qrCode} label="我的二维码" onPress={withCode(() => setShowsCard(true))} />
          <PictureButton picture={settings} label="设置" onPress={() => navigation.navigate('UserSetting')} />
        </View>
      </View>
      <QRCodeModal
        visible={showsCard}
        onShow={explainMissingLink}
        onClose={() => setShowsCard(false)}
        shareUrl={link}
      />
    </View>
  );
});

/**
 * The button has no text, so the label is what a screen reader announces. The area to press is 64
 * by 70 around a picture of 48.
 */
const PictureButton = ({ picture, label, onPress }: { picture: number; label: string; onPress: () => void }) => (
  <Touchable style={styles.button} onPress={onPress} role="button" aria-label={label}>
    <Image source={picture} style={styles.buttonPicture} />
  </Touchable>
);

/**
 * Two lines of 70 match the avatar's 140. Of the 136 below them the balance card covers 105, which
 * leaves 31 of the band in sight between the text and the card. On the right, the 20 of padding
 * and the 12 of the name line add up to the card's margin of 32.
 */
const styles = scaled({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 40,
    // The balances lie over the lower edge.
    paddingBottom: 136,
    paddingLeft: 32,
    paddingRight: 20,
    backgroundColor: colors.primary,
  },
  avatar: { borderWidth: 4, borderColor: colors.white },
  lines: { flex: 1, paddingLeft: 24 },
  line: { height: 70, flexDirection: 'row', alignItems: 'center', gap: 12 },
  // As far from the edge as the card below.
  nameLine: { marginRight: 12 },
  space: { flex: 1 },
  name: { flexShrink: 1, fontSize: 36, lineHeight: 50, fontWeight: '600', color: colors.white },
  level: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 4,
    paddingRight: 12,
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.15)',
  },
  shield: { width: 36, height: 36 },
  levelText: { fontSize: 24, lineHeight: 36, fontWeight: '600', color: colors.white },
  code: { flexShrink: 1, fontSize: 26, lineHeight: 36, color: colors.white },
  copy: { paddingHorizontal: 14, borderWidth: pt(1), borderColor: colors.white, borderRadius: 20 },
  copyText: { fontSize: 22, lineHeight: 34, color: colors.white },
  button: { width: 64, height: 70, alignItems: 'center', justifyContent: 'center' },
  buttonPicture: { width: 48, height: 48 },
});
