import {
  HTMLContentModel,
  HTMLElementModel,
  type MixedStyleRecord,
  RenderHTMLConfigProvider,
  RenderHTMLSource,
  TRenderEngineProvider,
} from '@native-html/render';
import { memo, useMemo } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';

import { openLink } from '../sharing/openLink';
import { sanitizeHtml } from './html';

/** All lengths in points. */
type Props = {
  html: string;
  width: number;
  fontSize?: number;
  lineHeight?: number;
  color?: string;
  fontWeight?: '400' | '500' | '600' | '700';
  /** Styles by tag name. Make them outside the component: new ones mean reading the HTML again. */
  tagStyles?: MixedStyleRecord;
};

/** Outdated tags that people still write; the renderer would leave out their texts. */
const oldTags = {
  font: HTMLElementModel.fromCustomModel({
    tagName: 'font',
    contentModel: HTMLContentModel.textual,
    getMixedUAStyles: ({ attributes }) => (attributes.color ? { color: attributes.color } : undefined),
  }),
  center: HTMLElementModel.fromCustomModel({
    tagName: 'center',
    contentModel: HTMLContentModel.block,
    mixedUAStyles: { textAlign: 'center' },
  }),
};
const NO_STYLES: MixedStyleRecord = {};
const textProps = { allowFontScaling: false };
const whole = { overflow: 'hidden' } as const;
const elementProps = { a: { onPress: (_: unknown, address: string) => void openLink(address) } };

/** What `HtmlText` shows once the renderer is there. */
export default memo(function HtmlView({ html, width, tagStyles = NO_STYLES, ...look }: Props) {
  const { fontSize = 14, lineHeight, color = colors.text, fontWeight } = look;
  const source = useMemo(() => ({ html: sanitizeHtml(html, width) }), [html, width]);
  const baseStyle = useMemo(
    () => ({ fontSize, lineHeight, color, fontWeight }),
    [fontSize, lineHeight, color, fontWeight],
  );

  return (
    <View style={whole}>
      <TRenderEngineProvider
        baseStyle={baseStyle}
        tagsStyles={tagStyles}
        customHTMLElementModels={oldTags}
        emSize={fontSize}
      >
        <RenderHTMLConfigProvider
          defaultTextProps={textProps}
          renderersProps={elementProps}
          enableExperimentalMarginCollapsing
          enableExperimentalBRCollapsing
        >
          <RenderHTMLSource source={source} contentWidth={width} />
        </RenderHTMLConfigProvider>
      </TRenderEngineProvider>
    </View>
  );
});
