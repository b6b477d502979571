/*
 * Draws a throttled round button whose face depends on its label. The label is local state:
 * `setText` provides the first value, and the parent changes it later through the ref, without
 * having to render again itself.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { CreateIcon } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { Text } from '../Text';
import { Touchable } from './Touchable';

type CreateButtonHandle = { changeText: (text: string) => void };

type Props = {
  btnAction?: () => void;
  /** The first label; later ones go through `changeText`. */
  setText?: string;
  /** Stands over the label, in place of the plus sign. */
  topText?: string;
  ref?: Ref<CreateButtonHandle>;
};

/** The round button that floats over a list and opens what creates a new entry. */
export function CreateButton({ btnAction, setText = '', topText = '', ref }: Props) {
  // `setText` is read on the first render only; a later change of the prop has no effect.
  const [label, setLabel] = useState(setText);
  // The state setter stays the same between renders, so the handle needs no dependencies.
  // `changeText('')` brings the icon back.
  useImperativeHandle(ref, () => ({ changeText: setLabel }), []);

  // An empty label shows the icon, even if `topText` is set. With the label 'A' alone, a plus sign
  // stands over 'A'; with `topText` 'B' as well, 'B' stands over 'A', both in the `word` style.
  // The spoken name joins both texts and falls back to a fixed word when both are empty.
  return (
    <Touchable
      style={styles.button}
      throttle={1000}
      onPress={btnAction}
      role="button"
      aria-label={topText + label || '创建'}
    >
      {label === '' ? (
        <CreateIcon size={calculateResponsiveWidth(92)} />
      ) : (
        <View style={styles.circle}>
          <Text style={topText ? styles.word : styles.plus}>{topText || '+'}</Text>
          <Text style={topText ? styles.word : styles.label}>{label}</Text>
        </View>
      )}
    </Touchable>
  );
}

const styles = scaled({
  button: { width: 92, height: 92, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  plus: { marginTop: -10, color: colors.white, fontSize: 50, lineHeight: 50, fontWeight: '300' },
  label: { marginTop: -10, color: colors.white, fontSize: 20, lineHeight: 27, fontWeight: '600' },
  word: { color: colors.white, fontSize: 23, lineHeight: 29, fontWeight: '600' },
});
