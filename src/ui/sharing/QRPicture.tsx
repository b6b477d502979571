import { type RefObject, useRef } from 'react';
import { View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { CommonString } from '@/lib/constants';

import { useBusy } from '../hooks/useBusy';
import { VelToast } from '../overlays/Toast';
import { calculateResponsiveWidth } from '../sizing';
import { saveQRCodeToAlbum } from './saveToAlbum';

/** The drawn code, which gives its picture as the Base64 text of a PNG. */
type DrawnCode = { toDataURL: (done: (base64Png: string) => void) => void };
type CodeRef = RefObject<DrawnCode | null>;

/** A link as a QR code; `size` is in design units. */
export function QRPicture({ link, size, codeRef }: { link: string; size: number; codeRef: CodeRef }) {
  const width = calculateResponsiveWidth(size);
  return (
    <View role="img" aria-label={link}>
      <QRCode
        value={link}
        size={width}
        // A saved code needs a white edge to be read on a dark screen.
        quietZone={width / 16}
        getRef={(drawn: DrawnCode | null) => {
          codeRef.current = drawn;
        }}
      />
    </View>
  );
}

/** Saves a QR code to the album. Pass `codeRef` to the code that is meant. */
export function useQRSaving(filePrefix: string, onSaved?: () => void) {
  const codeRef: CodeRef = useRef(null);
  const [saving, run] = useBusy();
  const savedAt = useRef(-Infinity);

  const save = async () => {
    if (!codeRef.current) return VelToast.toast(CommonString.QRCodeNotReady);
    try {
      const picture = await pictureOf(codeRef.current);
      if (!picture) return VelToast.toast(CommonString.QRCodeGetDataFailed);
      const { success } = await saveQRCodeToAlbum(picture, { filePrefix, showSuccessToast: !onSaved });
      if (success) onSaved?.();
    } catch {
      VelToast.toast(CommonString.SaveQRCodeFailed);
    }
  };
  /** The second tap of two may come when the picture is saved already. */
  const saveOnce = () =>
    run(async () => {
      if (performance.now() - savedAt.current < REST) return;
      await save();
      savedAt.current = performance.now();
    });
  return { codeRef, saving, save: saveOnce };
}

const REST = 1000;

/** A code that is taken off the screen meanwhile never answers. */
const LONGEST_DRAWING = 8000;

const pictureOf = (drawn: DrawnCode) =>
  new Promise<string>(resolve => {
    setTimeout(resolve, LONGEST_DRAWING, '');
    drawn.toDataURL(resolve);
  });
