import type { Ref } from 'react';
import { Platform, StyleSheet, TextInput as PlatformTextInput, type TextInputProps } from 'react-native';

import { colors } from '@/lib/colors';

/** What a `ref` to an input holds. */
export type InputHandle = PlatformTextInput;

type Props = TextInputProps & { ref?: Ref<InputHandle> };

/** Inputs keep their designed size, whatever font size the system is set to. */
export const TextInput = ({ style, ...props }: Props) => (
  <PlatformTextInput
    allowFontScaling={false}
    placeholderTextColor={colors.placeholder}
    {...props}
    style={[styles.input, style]}
  />
);

const styles = StyleSheet.create({
  // Android adds space of its own; a browser frames the field that has the focus, in its own style whatever the width.
  input: Platform.select({
    web: { outlineStyle: 'solid', outlineWidth: 0, minWidth: 0 },
    default: { paddingVertical: 0 },
  }),
});
