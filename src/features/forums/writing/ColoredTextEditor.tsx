import { useRef, useState } from 'react';
import { Animated, View } from 'react-native';

import { colors } from '@/lib/colors';
import { useRaised } from '@/platform/KeyboardScroll';
import { isUndo, KEEPS_FOCUS, placeCaret, scrolledBy, unseenText } from '@/platform/textField';
import { Touchable } from '@/ui/buttons/Touchable';
import { CountedCard } from '@/ui/forms/LongField';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import { type InputHandle, TextInput } from '@/ui/TextInput';

import { buildPreviewSegments, changeText, chooseColor, type ColoredText, PALETTE, selectText } from './coloredText';

type Props = { content: ColoredText; onChange: (write: (content: ColoredText) => ColoredText) => void };

const LABEL = '内容:';
const LONGEST = 10_000;

/**
 * Where a post's text is written and coloured. The text in the field itself is transparent: the field only takes the
 * input and shows the caret. The same text lies above it in its colours.
 */
export function ColoredTextEditor({ content, onChange }: Props) {
  const field = useRef<InputHandle>(null);
  // Scrolls the field up, so that the colours below it can be tapped.
  const raise = useRaised(field);
  const [top] = useState(() => new Animated.Value(0));

  const color = (chosen: string) => {
    // Removes the selection, so that the new colour can be seen.
    if (content.isMarked && field.current) placeCaret(field.current, content.selection.end);
    onChange(current => chooseColor(current, chosen));
  };

  return (
    <CountedCard label={LABEL} value={content.text} maxLength={LONGEST}>
      <View style={styles.field}>
        <TextInput
          ref={field}
          aria-label={LABEL}
          placeholder="请输入内容"
          multiline
          maxLength={LONGEST}
          value={content.text}
          style={[styles.text, styles.input, unseenText(content.color)]}
          cursorColor={content.color}
          onFocus={raise}
          onChange={event => {
            const isUndone = isUndo(event);
            const { text } = event.nativeEvent;
            onChange(current => changeText(current, text, isUndone));
          }}
          onSelectionChange={({ nativeEvent: { selection } }) => onChange(current => selectText(current, selection))}
          onScroll={event => top.setValue(-scrolledBy(event))}
        />
        <Animated.View style={[styles.layer, { transform: [{ translateY: top }] }]} aria-hidden>
          <Text style={styles.text} textBreakStrategy="simple">
            {buildPreviewSegments(content).map(({ text, color }, index) => (
              <Text key={index} style={{ color }}>
                {text}
              </Text>
            ))}
          </Text>
        </Animated.View>
      </View>
      <Text style={styles.hint}>选择文字变色:</Text>
      <View style={styles.palette}>
        {Object.entries(PALETTE).map(([name, chosen]) => (
          <Touchable
            key={name}
            exact
            style={styles.swatch}
            role="button"
            aria-label={name}
            onPress={() => color(chosen)}
            {...KEEPS_FOCUS}
          >
            <View style={[styles.color, { backgroundColor: chosen }]} />
          </Touchable>
        ))}
      </View>
    </CountedCard>
  );
}

const styles = scaled({
  field: { height: 570, marginTop: 16, overflow: 'hidden' },
  // Both layers need the same lines, or the caret stands in the wrong place.
  text: { fontSize: 32, lineHeight: 44, includeFontPadding: false, textAlignVertical: 'top' },
  input: { height: '100%' },
  layer: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  hint: { marginTop: 20, fontSize: 28, lineHeight: 40, color: colors.textSoft },
  palette: { flexDirection: 'row', flexWrap: 'wrap' },
  swatch: { width: 79, height: 76, justifyContent: 'center' },
  color: { width: 70, height: 40, borderRadius: 8 },
});
