/*
 * Sets labelled buttons in an evenly spaced row on a `BottomBar`, which makes room for the
 * keyboard unless a bar around it already does. Whether a button is on, and what a press does, is
 * up to the caller.
 */
import type { PropsWithChildren, ReactNode } from 'react';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { scaled } from '../sizing';
import { Text } from '../Text';
import { BottomBar } from './BottomBar';

/** What can be done with the thing that a screen shows, side by side at its end. */
export const ActionBar = ({ children }: PropsWithChildren) => <BottomBar style={styles.bar}>{children}</BottomBar>;

/**
 * `isOn` reaches only `aria-pressed`, and `color` only the label: a visible change of the icon
 * must come with `children`.
 */
type ButtonProps = { label: string; isOn?: boolean; color?: string; onPress?: () => void; children: ReactNode };

export const ActionButton = ({ label, isOn, color, onPress, children }: ButtonProps) => (
  <Touchable style={styles.button} role="button" aria-label={label} aria-pressed={isOn} onPress={onPress}>
    {children}
    <Text style={[styles.label, !!color && { color }]}>{label}</Text>
  </Touchable>
);

const styles = scaled({
  bar: {
    height: 100,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    borderTopWidth: 1,
    borderColor: colors.line,
  },
  button: { minWidth: 120, height: 100, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 24, lineHeight: 34, fontWeight: '700', color: '#656565' },
});
