import type { ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { EyeIcon, ReplyIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { MENU } from './menuPosition';

type Props = { arrow: 'down' | 'left' | 'right'; onView: () => void; onReply: () => void };

const ICON = calculateResponsiveWidth(40);

/** The menu of a message with a picture or a card. */
export const ChatRoomMessageActionMenu = ({ arrow, onView, onReply }: Props) => (
  <View style={arrow === 'left' && styles.besideArrow} role="menu">
    <View style={styles.box}>
      <Entry label="检视" icon={<EyeIcon size={ICON} color={colors.white} />} onPress={onView} />
      <View style={styles.line} />
      <Entry label="回复" icon={<ReplyIcon size={ICON} />} onPress={onReply} />
    </View>
    <View style={[styles.arrow, styles[arrow]]} />
  </View>
);

const Entry = ({ label, icon, onPress }: { label: string; icon: ReactNode; onPress: () => void }) => (
  <Touchable exact style={styles.entry} role="menuitem" aria-label={label} onPress={onPress}>
    {icon}
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

const GROUND = '#4A4A4A';

const styles = scaled({
  besideArrow: { marginLeft: pt(MENU.arrow) },
  box: { width: pt(MENU.width), borderRadius: 16, backgroundColor: GROUND },
  entry: { height: pt(MENU.row), paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', gap: 16 },
  label: { fontSize: 28, lineHeight: 38, color: colors.white },
  line: { height: pt(1), marginHorizontal: 16, backgroundColor: 'rgba(255, 255, 255, 0.15)' },
  // A rotated square of which only one corner shows.
  arrow: { position: 'absolute', width: 22, height: 22, backgroundColor: GROUND, transform: [{ rotate: '45deg' }] },
  down: { bottom: -9, right: 40 },
  left: { left: -9, top: pt(MENU.row) - 11 },
  right: { left: pt(MENU.width) - 13, top: pt(MENU.row) - 11 },
});
