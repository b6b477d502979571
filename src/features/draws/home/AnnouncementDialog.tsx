/*
 * Shows the announcements in a rotating banner inside a modal, with two ways out: just closing, or
 * closing and saving today's date. The list is taken from the store once, when the dialog mounts,
 * and later changes to the store don't reach it. Visibility is local state, so another showing
 * needs a new mount.
 */
import picture from '@assets/ad_image/announcement.jpg';
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { localDate } from '@/lib/times';
import { save } from '@/services/storage';
import { AnnStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/colors';
import { Modal } from '@/ui/dialogs/Modal';
import { Banner } from '@/ui/pictures/Banner';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** The current announcements, with the choice to see them no more today. Once closed it stays closed. */
export default function AnnouncementDialog() {
  // Those that showed when it opened: each counts as seen as soon as it shows, and must not vanish for that.
  const [announcements] = useState(AnnStore.allAnnouncementList);
  // Begins as true and is never set back to it, so closing is final for this instance.
  const [visible, setVisible] = useState(true);
  // Saves nothing. The backdrop, the close button and the system's request to close all end here.
  const close = () => setVisible(false);
  const hideForToday = () => {
    // The day by the phone's clock, not an instant. The dialog doesn't wait for the write, so it
    // closes at once even if storage is slow.
    void save('annViewNoShowTime', localDate(new Date()));
    close();
  };

  // The centring layer covers the whole backdrop. With "box-none" it takes no touches itself, so a
  // tap beside the box falls through to the backdrop and closes the dialog, while the box's own
  // buttons still work.
  return (
    <Modal visible={visible} onRequestClose={close}>
      <Touchable still exact style={[StyleSheet.absoluteFill, styles.backdrop]} onPress={close} aria-label="关闭公告" />
      <View style={styles.center} pointerEvents="box-none">
        <View style={styles.box} role="dialog" aria-label="公告">
          <Image source={picture} style={styles.picture} contentFit="contain" />
          <Banner
            imagesData={announcements}
            params={{
              paginationPoint: 'bottom',
              width: calculateResponsiveWidth(680),
              scrollviewHeight: calculateResponsiveWidth(400),
              hasAutoPlay: true,
              bannerType: 'ann',
              htmlFontSize: 50,
              htmlLineHeight: 65,
              htmlFontWeight: '500',
              htmlColor: ColorConfig.findColor('textGray'),
            }}
          />
          <View style={styles.buttons}>
            <Touchable style={styles.button} onPress={close} role="button">
              <Text style={styles.closeText}>{CommonString.FilterClose}</Text>
            </Touchable>
            <View style={styles.divider} />
            <Touchable style={styles.button} onPress={hideForToday} role="button">
              <Text style={styles.text}>不在提醒</Text>
            </Touchable>
          </View>
        </View>
      </View>
    </Modal>
  );
}

/**
 * The hidden overflow clips the picture to the box's round corners. Picture, banner and box share
 * the width of 680 and have to change together.
 */
const styles = scaled({
  backdrop: { backgroundColor: colors.shade },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: 680, borderRadius: 20, backgroundColor: colors.white, overflow: 'hidden' },
  picture: { width: 680, height: 510 },
  buttons: { height: 100, flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, borderTopColor: colors.line },
  button: { flex: 1, height: 100, alignItems: 'center', justifyContent: 'center' },
  divider: { width: 1, height: 50, backgroundColor: colors.line },
  text: { fontSize: 32, color: colors.textFaint },
  closeText: { fontSize: 32, fontWeight: '600', color: colors.primary },
});
