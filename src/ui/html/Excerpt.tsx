import { LinearGradient } from 'expo-linear-gradient';
import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { Text } from '../Text';

type Props = PropsWithChildren<{ maxHeight: number; fontSize: number; lineHeight?: number; color: string }>;

/** The beginning of a text on a white card. A line limit would break the lines at every coloured or bold word. */
export function Excerpt({ maxHeight, fontSize, lineHeight, color, children }: Props) {
  const [isCut, setCut] = useState(false);
  return (
    <View style={{ maxHeight, overflow: 'hidden' }}>
      <View onLayout={({ nativeEvent }) => setCut(nativeEvent.layout.height > maxHeight + 1)}>{children}</View>
      {isCut && (
        <LinearGradient
          colors={FADE}
          start={{ x: 0, y: 0 }}
          end={{ x: 0.5, y: 0 }}
          style={{ position: 'absolute', right: 0, top: maxHeight - (lineHeight ?? fontSize), width: 2 * fontSize }}
        >
          <Text style={{ fontSize, lineHeight, color, textAlign: 'right' }}>…</Text>
        </LinearGradient>
      )}
    </View>
  );
}

const FADE = ['#FFFFFF00', colors.white] as const;
