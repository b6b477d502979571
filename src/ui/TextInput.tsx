import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { Platform, StyleSheet, TextInput as PlatformTextInput, type TextInputProps } from 'react-native';

import { colors } from '@/lib/colors';

/** What a `ref` to an input holds. */
export type InputHandle = PlatformTextInput;

type Props = TextInputProps & { ref?: Ref<InputHandle> };

/** Inputs keep their designed size, whatever font size the system is set to, and take the keyboard along when they go. */
export function TextInput({ style, ref, ...props }: Props) {
  const field = useRef<InputHandle>(null);
  useImperativeHandle(ref, () => field.current!, []);

  // React Native should close the keyboard itself, but forgets the field before it does.
  useLayoutEffect(() => {
    const input = field.current;
    return () => {
      if (input?.isFocused()) input.blur();
    };
  }, []);

  return (
    <PlatformTextInput
      allowFontScaling={false}
      placeholderTextColor={colors.placeholder}
      {...props}
      ref={field}
      style={[styles.input, style]}
    />
  );
}

const styles = StyleSheet.create({
  // Android adds space of its own; a browser frames the field that has the focus, in its own style whatever the width.
  input: Platform.select({
    web: { outlineStyle: 'solid', outlineWidth: 0, minWidth: 0 },
    default: { padding: 0 },
  }),
});
