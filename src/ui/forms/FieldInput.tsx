import type { ComponentProps } from 'react';

import { colors } from '@/lib/colors';

import { scaled } from '../sizing';
import { TextInput } from '../TextInput';
import { Labelled } from './Labelled';

export type FieldInputProps = ComponentProps<typeof TextInput> & { label?: string };

/** One line to type in, without a frame of its own. What is typed stands out from what is asked for. */
export const FieldInput = ({ label, style, ...props }: FieldInputProps) => (
  <Labelled label={label}>
    <TextInput
      aria-label={label ?? props.placeholder}
      autoCapitalize="none"
      autoCorrect={false}
      // The keyboard stays while the focus moves on.
      returnKeyType={props.onSubmitEditing ? 'next' : 'done'}
      submitBehavior={props.onSubmitEditing ? 'submit' : 'blurAndSubmit'}
      {...props}
      style={[styles.input, !!props.value && styles.typed, style]}
    />
  </Labelled>
);

const styles = scaled({
  input: { flex: 1, height: '100%', fontSize: 30, color: colors.text },
  typed: { fontWeight: '600' },
});
