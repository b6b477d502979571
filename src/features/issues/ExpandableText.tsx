/*
 * Shows HTML in a window three lines high and offers a toggle if the text is longer. The height is
 * measured on the whole text inside the window, not on the window, so folding doesn't change the
 * result and the toggle stays.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Measured } from '@/platform/Measured';
import { Touchable } from '@/ui/buttons/Touchable';
import { HtmlText } from '@/ui/html/HtmlText';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** In points: three lines, and a little more than that. */
const FOLDED_HEIGHT = 72;
/**
 * Two points of slack keep three lines, 3 × 24 = 72, from getting a toggle through rounding. Four
 * lines measure 96 and do get one.
 */
const LONG = 74;
const TEXT_WIDTH = calculateResponsiveWidth(600);
/**
 * Paragraph margins would add to the height, and 72 points would no longer be three lines.
 */
const PARAGRAPH = { p: { margin: 0, padding: 0 } };

/** An HTML text in three lines. One that is longer can be unfolded. */
export function ExpandableText({ content }: { content: string }) {
  const [isOpen, setOpen] = useState(false);
  // Zero until the first measurement, so no toggle shows before then.
  const [height, setHeight] = useState(0);
  const isLong = height > LONG;
  return (
    <View>
      {/* The whole text stands in a window that cuts it. */}
      <View style={[styles.window, !isOpen && styles.folded]}>
        <Measured onHeight={setHeight}>
          <HtmlText
            html={content}
            width={TEXT_WIDTH}
            fontSize={14}
            lineHeight={24}
            color="#434343"
            fontWeight="400"
            tagStyles={PARAGRAPH}
          />
        </Measured>
      </View>
      {isLong && (
        <Touchable style={styles.toggle} role="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
          <Text style={styles.word}>{isOpen ? '收起' : '展开'}</Text>
          <ChevronIcon size={calculateResponsiveWidth(30)} color={colors.primary} direction={isOpen ? 'up' : 'down'} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The fold is marked as points because the line height of 24 is in points too; scaled, it could
 * cut through a line.
 */
const styles = scaled({
  window: { overflow: 'hidden' },
  folded: { maxHeight: pt(FOLDED_HEIGHT) },
  toggle: { marginTop: 8, alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center', gap: 4 },
  word: { fontSize: 26, lineHeight: 36, color: colors.primary },
});
