import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

export type MeasuredProps = PropsWithChildren<{
  onHeight: (height: number) => void;
  /** The content takes its room, but can't be seen or touched. */
  unseen?: boolean;
}>;

/** Tells how high its content is, in points, at first and whenever that changes. */
export const Measured = ({ onHeight, unseen, children }: MeasuredProps) => (
  <View
    style={unseen && styles.unseen}
    pointerEvents={unseen ? 'none' : undefined}
    onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ unseen: { opacity: 0 } });
