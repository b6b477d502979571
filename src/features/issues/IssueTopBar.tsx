/*
 * Draws the bar at the top of an issue: the back button on the left, the title in the middle, and
 * the draw history and comment buttons on the right. One optional callback decides about both
 * right-hand buttons, so the loading and failure screen, which passes none, shows just the way
 * back and the title.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CustomBackButton } from '@/ui/buttons/CustomBackButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { CalendarIcon, MessageIcon } from '@/ui/icons/icons';
import { useGoBack } from '@/ui/screens/useGoBack';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  title?: string;
  /** Missing as long as there is no issue. */
  onComment?: () => void;
};

/** The newspaper's name, between the back button and the others. */
export function IssueTopBar({ title, onComment }: Props) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  return (
    <View style={styles.bar}>
      <CustomBackButton onPress={goBack} />
      <Text style={styles.title} numberOfLines={1} role="heading">
        {title}
      </Text>
      {onComment && (
        <View style={styles.buttons}>
          <IconButton label="开奖记录" onPress={() => navigation.navigate('LotteryHistory')}>
            <CalendarIcon size={ICON} color={colors.textSoft} />
          </IconButton>
          <IconButton label="发表评论" onPress={onComment}>
            <MessageIcon size={ICON} />
          </IconButton>
        </View>
      )}
    </View>
  );
}

/**
 * One label serves as the visible caption and as the accessible name, so the two can't differ.
 */
const IconButton = ({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) => (
  <Touchable exact style={styles.button} role="button" aria-label={label} onPress={onPress}>
    {children}
    <Text style={styles.caption}>{label}</Text>
  </Touchable>
);

/**
 * Worked out once, when the module loads. The bar above may use it because it reads it only while
 * rendering.
 */
const ICON = calculateResponsiveWidth(40);

/**
 * The title keeps 210 free on each side. The two buttons take 2 × 96 plus the margin of 12, which
 * is 204, so they fit beside it; a third button or a wider one would run into the title.
 */
const styles = scaled({
  bar: { height: 88, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.white },
  // Centred in the whole bar as far as the buttons leave room.
  title: {
    position: 'absolute',
    left: 210,
    right: 210,
    textAlign: 'center',
    fontSize: 40,
    lineHeight: 54,
    fontWeight: '600',
    color: colors.text,
  },
  buttons: { marginLeft: 'auto', marginRight: 12, flexDirection: 'row' },
  button: { width: 96, height: 88, alignItems: 'center', justifyContent: 'center' },
  caption: { fontSize: 20, lineHeight: 28, color: colors.textSoft },
});
