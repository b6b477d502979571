/*
 * Shows a dialog with a link as a QR code and offers to save the picture or copy the link. The
 * parent owns the visibility and the link; only the saving state lives here, in useQRSaving. While
 * the link is empty a spinner takes the place of the code and both buttons are disabled, and as
 * soon as a link arrives the next render shows the code.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Dialog } from '@/ui/dialogs/Dialog';
import { DialogFoot } from '@/ui/dialogs/DialogFoot';
import { CloseIcon } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { copyText } from '@/ui/sharing/copyText';
import { QRPicture, useQRSaving } from '@/ui/sharing/QRPicture';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

type Props = {
  visible: boolean;
  onClose: () => void;
  /**
   * Passed straight on to Dialog; the profile header uses it to explain a missing link.
   */
  onShow?: () => void;
  /** Until there is one, the card waits. */
  shareUrl?: string;
  title?: string;
  /** In design units. */
  qrCodeSize?: number;
};

/** A card with a link as a QR code, to be scanned, saved or copied. */
export function QRCodeModal({
  visible,
  onClose,
  onShow,
  shareUrl = '',
  title = '我的邀请码:',
  qrCodeSize = 480,
}: Props) {
  // The ref ties the hook to the QRPicture below. That picture is mounted only when there is a
  // link, which is why saving is disabled without one.
  const { codeRef, saving, save } = useQRSaving('profile_qrcode', () => VelToast.success('保存成功'));
  const copy = () => copyText(shareUrl, CommonString.CopyLinkSuccess);

  // An empty string counts as no link in all three checks of shareUrl, so the picture and the two
  // buttons change together.
  return (
    <Dialog visible={visible} onClose={onClose} onShow={onShow} label={title} style={styles.card}>
      <Touchable style={styles.close} onPress={onClose} role="button" aria-label="关闭">
        <CloseIcon size={calculateResponsiveWidth(60)} />
      </Touchable>
      <View style={styles.area}>
        {shareUrl ? (
          <QRPicture link={shareUrl} size={qrCodeSize} codeRef={codeRef} />
        ) : (
          <View style={styles.waiting}>
            <Spinner size="large" />
            <Text style={styles.waitingText}>加载中...</Text>
          </View>
        )}
      </View>
      <Text style={styles.title}>{title}</Text>
      <DialogFoot>
        <Button look="plain" title="保存本地" onPress={save} busy={saving} disabled={!shareUrl} />
        <Button look="plain" title="复制链接" onPress={copy} disabled={!shareUrl} />
      </DialogFoot>
    </Dialog>
  );
}

/**
 * The area keeps its 500 by 500 whether it holds the spinner or the code, so the title and buttons
 * do not jump when the link arrives. The default code of 480 leaves 10 free on each side; a
 * qrCodeSize above 500 would not fit.
 */
const styles = scaled({
  card: { width: 670, alignItems: 'center' },
  close: { alignSelf: 'flex-end', padding: 16 },
  area: { width: 500, height: 500, alignItems: 'center', justifyContent: 'center' },
  waiting: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    borderRadius: 16,
    backgroundColor: colors.page,
  },
  waitingText: { fontSize: 28, lineHeight: 40, color: colors.textFaint },
  title: { paddingTop: 24, paddingBottom: 36, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
});
