import { type Ref, useImperativeHandle, useState } from 'react';
import { TouchableOpacity, View } from 'react-native';

import { ColorConfig } from '../colors';
import { usePreventDoubleClick } from '../hooks/useThrottle';
import { CreateIcon } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { Text } from '../Text';

export type CreateButtonHandle = { changeText: (text: string) => void };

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
  const [label, setLabel] = useState(setText);
  const press = usePreventDoubleClick(() => btnAction?.());
  useImperativeHandle(ref, () => ({ changeText: setLabel }), []);

  return (
    <TouchableOpacity
      activeOpacity={0.7}
      style={styles.button}
      onPress={press}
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
    </TouchableOpacity>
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
    backgroundColor: ColorConfig.findColor('btn_border_chose'),
  },
  plus: { marginTop: -10, color: '#FFFFFF', fontSize: 50, lineHeight: 50, fontWeight: '300' },
  label: { marginTop: -10, color: '#FFFFFF', fontSize: 20, lineHeight: 27, fontWeight: '600' },
  word: { color: '#FFFFFF', fontSize: 23, lineHeight: 29, fontWeight: '600' },
});
