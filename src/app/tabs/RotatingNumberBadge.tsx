import { Image } from 'expo-image';
import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { BACKUP_DOMAINS } from '@/services/settings';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /** Milliseconds between two addresses. */
  interval?: number;
  secondLineText?: string;
  IconComponent?: ComponentType<{ size: number }>;
  iconSource?: number;
};

const ICON_SIZE = calculateResponsiveWidth(16);

/** Shows the app's backup addresses in turn. Its parent handles the taps. */
export function RotatingNumberBadge({
  interval = 3000,
  secondLineText = '备用网址',
  IconComponent,
  iconSource,
}: Props) {
  const [index, setIndex] = useState(0);

  useEffect(() => {
    const timer = setInterval(() => setIndex(current => (current + 1) % BACKUP_DOMAINS.length), interval);
    return () => clearInterval(timer);
  }, [interval]);

  return (
    <View style={styles.badge}>
      <Text style={styles.address} numberOfLines={1}>
        {BACKUP_DOMAINS[index]}
      </Text>
      <View style={styles.secondLine}>
        <Text style={styles.label}>{secondLineText}</Text>
        {IconComponent ? (
          <IconComponent size={ICON_SIZE} />
        ) : (
          iconSource && <Image source={iconSource} style={styles.icon} contentFit="contain" />
        )}
      </View>
    </View>
  );
}

const styles = scaled({
  badge: {
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 40,
    // Dark enough for letters this small.
    backgroundColor: '#14713A',
  },
  address: { maxWidth: 230, fontSize: pt(11), fontWeight: '700', color: '#FFF7B0' },
  secondLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { fontSize: pt(10), fontWeight: '700', color: colors.white },
  icon: { width: 16, height: 16 },
});
