import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

export type MeasuredProps = PropsWithChildren<{ onHeight: (height: number) => void }>;

/** Tells how high its content is, in points, at first and whenever that changes. */
export const Measured = ({ onHeight, children }: MeasuredProps) => (
  <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>{children}</View>
);
