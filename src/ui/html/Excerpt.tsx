import { LinearGradient } from 'expo-linear-gradient';
import { type PropsWithChildren, useState } from 'react';
import { PixelRatio, View } from 'react-native';

import { colors } from '@/lib/colors';

import { Text } from '../Text';

type Props = PropsWithChildren<{ maxHeight: number; fontSize: number; lineHeight?: number; color: string }>;

/** The beginning of a text on a white card. A line limit would break the lines at every coloured or bold word. */
export function Excerpt({ maxHeight, fontSize, lineHeight = fontSize, color, children }: Props) {
  const [isCut, setCut] = useState(false);
  const line = wholePixels(lineHeight);
  const room = Math.round(maxHeight / lineHeight) * line;
  return (
    <View style={{ maxHeight: room, overflow: 'hidden' }}>
      <View onLayout={({ nativeEvent }) => setCut(nativeEvent.layout.height > room + 1)}>{children}</View>
      {isCut && (
        <LinearGradient
          colors={FADE}
          start={{ x: 0, y: 0 }}
          end={{ x: 0.5, y: 0 }}
          style={{ position: 'absolute', right: 0, top: room - line, width: 2 * fontSize }}
        >
          <Text style={{ fontSize, lineHeight, color, textAlign: 'right' }}>…</Text>
        </LinearGradient>
      )}
    </View>
  );
}

/** As high as Android makes a line. */
const wholePixels = (points: number) => Math.ceil(points * PixelRatio.get()) / PixelRatio.get();

const FADE = ['#FFFFFF00', colors.white] as const;
