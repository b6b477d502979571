import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { EndlessSlide } from '@/platform/EndlessSlide';

import { pt, scaled, SCREEN_WIDTH } from '../sizing';
import { wrapStringsInParagraph } from './html';
import { HtmlText } from './HtmlText';

type Props = {
  /** The texts are HTML; `moveWidth` is the width of the marquee in points. */
  data: { content?: string[] | null; moveWidth?: number };
  isRunning?: boolean;
};

/** Room for any text in one line, so that its width can be measured. */
const WIDE = 20_000;
const MS_PER_POINT = 15;
const NOTHING_NEW = ['目前尚无公告'];

/** The announcements in one line that runs from right to left without end. */
export function RunTipHtmlNew({ data, isRunning = true }: Props) {
  const texts = data.content?.length ? data.content : NOTHING_NEW;
  const html = inOneLine(wrapStringsInParagraph(texts));
  return (
    <View style={[styles.window, { width: data.moveWidth ?? SCREEN_WIDTH }]}>
      <RunningText key={html} html={html} isRunning={isRunning} />
    </View>
  );
}

/** Removes line breaks and blocks, so that the text stays in one line. */
const inOneLine = (html: string) =>
  html.replace(/<br\s*\/?>|\n/gi, ' ').replace(/<(\/?)(?:div|h[1-6]|ul|ol|li|section|center)\b/gi, ' <$1span');

function RunningText({ html, isRunning }: { html: string; isRunning: boolean }) {
  const [textWidth, setTextWidth] = useState(0);
  return (
    <View style={styles.track}>
      <EndlessSlide
        from={SCREEN_WIDTH}
        to={-textWidth}
        duration={Math.max(textWidth, SCREEN_WIDTH) * MS_PER_POINT}
        isRunning={isRunning && textWidth > 0}
        onLayout={event => setTextWidth(event.nativeEvent.layout.width)}
      >
        <HtmlText html={html} width={SCREEN_WIDTH} fontSize={14} lineHeight={20} color={colors.text} />
      </EndlessSlide>
    </View>
  );
}

const styles = scaled({
  window: { height: pt(25), justifyContent: 'center', overflow: 'hidden', pointerEvents: 'none' },
  track: { width: pt(WIDE), flexDirection: 'row' },
});
