/*
 * Shows the announcements in a dialog, as a self-playing banner under a fixed picture. One flag,
 * true at first, says whether the dialog is still due, and useDialogTurn derives from it when it
 * is visible. Both buttons and the dialog's own closing end in `close`; one button also stores the
 * day.
 */
import picture from '@assets/ad_image/announcement.jpg';
import { Image } from 'expo-image';
import { useState } from 'react';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { AnnouncementRecord } from '@/lib/records';
import { localDate } from '@/lib/times';
import { save } from '@/services/storage';
import { Button } from '@/ui/buttons/Button';
import { ColorConfig } from '@/ui/ColorConfig';
import { Dialog } from '@/ui/dialogs/Dialog';
import { DialogFoot } from '@/ui/dialogs/DialogFoot';
import { useDialogTurn } from '@/ui/dialogs/useDialogTurn';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { Banner } from './Banner';

/** The current announcements, with the choice to see them no more today. Once closed it stays closed. */
export default function AnnouncementDialog({ announcements }: { announcements: AnnouncementRecord[] }) {
  // Nothing sets this back to true, so the dialog can only open again if the component is mounted
  // anew.
  const [isDue, setDue] = useState(true);
  const visible = useDialogTurn(isDue, 0);
  const close = () => setDue(false);
  const hideForToday = () => {
    // The local day is stored, not the moment: presses at 23:50 and at 00:10 store different days.
    // The write is not awaited, so the dialog closes at once even if storage is slow.
    void save('annViewNoShowTime', localDate(new Date()));
    close();
  };

  return (
    <Dialog visible={visible} onClose={close} closesBeside label="公告" style={styles.card}>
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
      <DialogFoot>
        <Button look="plain" title={CommonString.FilterClose} onPress={close} />
        <Button look="plain" title="不在提醒" titleStyle={styles.hide} onPress={hideForToday} />
      </DialogFoot>
    </Dialog>
  );
}

/**
 * Card, picture and the banner above share the width of 680, so they have to be changed together.
 */
const styles = scaled({
  card: { width: 680, overflow: 'hidden' },
  picture: { width: 680, height: 510 },
  hide: { color: colors.textFaint, fontWeight: '400' },
});
