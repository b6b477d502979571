/*
 * Draws an HTML string as native views. The string is rewritten by `sanitizeHtml`, then parsed by
 * the render engine, whose visitor adjusts tables and text elements in the parsed tree before they
 * are drawn. What depends on no prop is made once outside the component; what does is memoized,
 * because the engine takes a new object for a change and does its work again.
 */
import {
  type CustomBlockRenderer,
  defaultHTMLElementModels,
  type Element,
  HTMLContentModel,
  HTMLElementModel,
  type MixedStyleRecord,
  RenderHTMLConfigProvider,
  RenderHTMLSource,
  TRenderEngineProvider,
} from '@native-html/render';
import { memo, useMemo } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';

import { openLink } from '../sharing/openLink';
import { sanitizeHtml } from './html';
import { giveRoom } from './letters';
import { CELL_PADDING, layTable } from './tables';

/** All lengths in points. */
export type HtmlProps = {
  html: string;
  width: number;
  fontSize?: number;
  lineHeight?: number;
  color?: string;
  fontWeight?: '400' | '500' | '600' | '700';
  /** Styles by tag name. Make them outside the component: new ones mean reading the HTML again. */
  tagStyles?: MixedStyleRecord;
};

const cell = {
  paddingVertical: 4,
  paddingHorizontal: CELL_PADDING,
  borderWidth: 0.5,
  borderColor: colors.line,
} as const;
/** Pasted parts may be as wide as the page that they were copied from. */
const fits = { mixedUAStyles: { maxWidth: '100%' } } as const;
const tags = {
  div: defaultHTMLElementModels.div.extend(fits),
  section: defaultHTMLElementModels.section.extend(fits),
  td: HTMLElementModel.fromCustomModel({
    tagName: 'td',
    contentModel: HTMLContentModel.block,
    mixedUAStyles: cell,
  }),
  th: HTMLElementModel.fromCustomModel({
    tagName: 'th',
    contentModel: HTMLContentModel.block,
    mixedUAStyles: { ...cell, fontWeight: 'bold' },
  }),
  // Outdated tags that people still use. The renderer would leave out their texts.
  font: HTMLElementModel.fromCustomModel({
    tagName: 'font',
    contentModel: HTMLContentModel.textual,
    // `<font color="red">` gives `{ color: 'red' }`; without the attribute the tag adds no style
    // and its words keep the colour around them.
    getMixedUAStyles: ({ attributes }) => (attributes.color ? { color: attributes.color } : undefined),
  }),
  center: HTMLElementModel.fromCustomModel({
    tagName: 'center',
    contentModel: HTMLContentModel.block,
    mixedUAStyles: { textAlign: 'center' },
  }),
};
/**
 * A table may end up wider than the text, so each one scrolls sideways by itself while the
 * library's own renderer still draws its cells.
 */
const renderers = {
  table: (({ TDefaultRenderer, ...props }) => (
    <ScrollView horizontal>
      <TDefaultRenderer {...props} />
    </ScrollView>
  )) as CustomBlockRenderer,
};
/**
 * One shared object as the default: a `{}` written in the parameters would be new at each render.
 */
const NO_STYLES: MixedStyleRecord = {};
/**
 * Letters keep the size that `layTable` and `giveRoom` are given, whatever text size the system is
 * set to.
 */
const textProps = { allowFontScaling: false };
const whole = { overflow: 'hidden' } as const;
const elementProps = { a: { onPress: (_: unknown, address: string) => void openLink(address) } };

/** What `HtmlText` shows once the renderer is there. */
export default memo(function HtmlView({ html, width, tagStyles = NO_STYLES, ...look }: HtmlProps) {
  const { fontSize = 14, lineHeight, color = colors.text, fontWeight } = look;
  // The width counts here too, since shares of it become fixed lengths: at 400 points, `width:
  // 50%` turns into 200px.
  const source = useMemo(() => ({ html: sanitizeHtml(html, width) }), [html, width]);
  const baseStyle = useMemo(
    () => ({ fontSize, lineHeight, color, fontWeight }),
    [fontSize, lineHeight, color, fontWeight],
  );

  // Both steps change the parsed elements themselves, so other measures need a new visitor and a
  // fresh reading of the HTML.
  const visitors = useMemo(
    () => ({
      onElement(element: Element) {
        if (element.name === 'table') layTable(element, width, fontSize);
        // Without a line height there is nothing to fit the letters into, and the element stays as
        // it was parsed.
        if (lineHeight) giveRoom(element, fontSize, lineHeight);
      },
    }),
    [width, fontSize, lineHeight],
  );

  return (
    <View style={whole}>
      <TRenderEngineProvider
        baseStyle={baseStyle}
        tagsStyles={tagStyles}
        customHTMLElementModels={tags}
        domVisitors={visitors}
        emSize={fontSize}
      >
        <RenderHTMLConfigProvider
          defaultTextProps={textProps}
          renderers={renderers}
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
