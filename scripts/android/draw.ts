/** Draws laid-out views as a web page, which a browser photographs. */
import { SCALE, WINDOW } from './device';
import { colorOf, drawingOf, escaped } from './drawings';
import { fieldParagraph, textParagraph } from './layout';
import { type Box, inDrawingOrder, isPicture, isWindow, type NativeNode, type Props } from './nodes';
import { isShown } from './shown';
import { FONT_FILES, type Line, type Paragraph } from './text';
import type { Views } from './views';

/** Finds the address of a picture that a browser can load. */
export type FindPicture = (uri: string) => string | undefined;
type Side = 'Top' | 'Right' | 'Bottom' | 'Left';

const SIDES: Side[] = ['Top', 'Right', 'Bottom', 'Left'];
const CORNERS = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];
/** Views that show nothing beyond their edges. */
const CLIPS =
  /^(RCTScrollView|AndroidHorizontalScrollView|AndroidSwipeRefreshLayout|RNCViewPager|ViewManagerAdapter_Expo(Image|LinearGradient))$/;

/**
 * Numbers are points and become CSS pixels; strings such as '50%' pass unchanged.
 */
const px = (value: unknown) => (typeof value === 'number' ? `${value}px` : String(value));

/** With these metrics a browser puts each line exactly where it was measured for the phone. */
const METRICS = 'ascent-override: 100%; descent-override: 0%; line-gap-override: 0%';
/**
 * The Latin faces travel inside the page as base64, while the Chinese ones must be installed on
 * the machine. Chinese weights up to 599 use the regular face, and those from 600 the bold one.
 */
const FONTS = [
  ...FONT_FILES.map(
    ({ weight, base64 }) => `font-family: Latin; font-weight: ${weight}; src: url(data:font/woff2;base64,${base64})`,
  ),
  'font-family: Chinese; font-weight: 100 599; src: local("Noto Sans CJK SC")',
  'font-family: Chinese; font-weight: 600 900; src: local("Noto Sans CJK SC Bold")',
].map(face => `@font-face { ${face}; ${METRICS} }`);

/**
 * Because of the zoom, everything below the head is written in points. Pieces of text are `i`
 * elements that neither wrap nor collapse spaces, and lineOf relies on their line height of 0 to
 * find the base line.
 */
const HEAD = `<!doctype html><meta charset="utf-8"><style>
${FONTS.join('\n')}
/* Browsers put edges on whole pixels, so the page has as many as the phone. */
html { zoom: ${SCALE} }
html, body { margin: 0; background: #fff }
div { position: absolute; box-sizing: border-box; font-family: Latin, Chinese, "Noto Color Emoji" }
i { position: absolute; white-space: pre; font-style: normal; line-height: 0 }
img, svg { position: absolute; left: 0; top: 0; width: 100%; height: 100% }
</style>`;

export function drawPage(views: Views, findPicture: FindPicture) {
  // The drawing of each window. A dialog covers the window that it was opened from, so it comes later.
  const windows: string[] = [''];
  // Returns the markup of a node and all beneath it, or nothing if it has no box or isn't shown.
  // `left` and `top` are what the parent's border and scrolling take off the node's position.
  const draw = (node: NativeNode, parent?: NativeNode, left = 0, top = 0): string => {
    if (!node.box || !isShown(views, node, parent)) return '';
    // The slot is reserved before the children are drawn, so a window inside this one gets a later
    // slot and covers it. Slot 0 belongs to the roots, so a layer of 0 can mean "not a window".
    const layer = isWindow(node) ? windows.push('') - 1 : 0;
    const offset = views.scrolling.offsetOf(node);
    // Boxes count from the parent's outer corner, but the page places children from inside its
    // border and knows nothing of scrolling. With a border of 2 and a list scrolled by 100, a
    // child at 130 is drawn at 28.
    const edges = { x: borderOf(node.props, 'Left') + offset.x, y: borderOf(node.props, 'Top') + offset.y };
    const children = inDrawingOrder(node.children).map(child => draw(child, node, edges.x, edges.y));
    const place = layer ? { ...node.box, x: 0, y: 0 } : { ...node.box, x: node.box.x - left, y: node.box.y - top };
    const drawn = drawView(node, place, children.join(''), findPicture);
    // A window's markup goes into its own slot and leaves nothing in the parent, whose clipping,
    // opacity or transform would otherwise apply to it too.
    if (layer) windows[layer] = drawn;
    return layer ? '' : drawn;
  };
  windows[0] = views.roots.map(root => draw(root)).join('');
  const size = `width:${WINDOW.width}px;height:${WINDOW.height}px`;
  // The keyboard is added last, so it covers the dialogs as well. While it is closed its height is
  // 0 and nothing shows.
  windows.push(`<div style="bottom:0;width:100%;height:${views.fields.keyboardHeight()}px;background:#cfd3d8"></div>`);
  return HEAD + windows.map(part => `<div style="${size};overflow:hidden">${part}</div>`).join('');
}

/**
 * Turns one view into one `div`. The name decides what goes inside: texts, fields, drawings and
 * switches replace the children's markup with their own, while a picture keeps its children on top
 * of it.
 */
function drawView(node: NativeNode, { x, y, width, height }: Box, children: string, findPicture: FindPicture) {
  const { name, props } = node;
  const style = [`left:${x}px;top:${y}px;width:${width}px;height:${height}px`, ...looksOf(props, width)];
  let content = children;
  if (CLIPS.test(name)) style.push('overflow:hidden');
  // The same width that the text was given for its layout must be used here, or the lines would
  // break elsewhere.
  if (name === 'RCTText') content = linesOf(node, textParagraph(node, roomOf(node)), 'top');
  else if (name === 'AndroidTextInput') content = fieldOf(node);
  else if (isPicture(node)) content = pictureOf(props, findPicture) + children;
  else if (name === 'RNSVGSvgViewAndroid') content = drawingOf(node);
  else if (name === 'RNCWebView') content = '<i style="left:8px;top:20px;font-size:12px;color:#888">web page</i>';
  else if (name === 'AndroidProgressBar')
    style.push(`border:3px solid ${colorOf(props.color) ?? '#bbb'};border-top-color:transparent;border-radius:50%`);
  else if (name === 'AndroidSwitch') content = switchOf(props);
  else if (/LinearGradient$/.test(name)) style.push(gradientOf(props));
  else if (/Video/.test(name)) style.push('background:#000');
  return `<div style="${escaped(style.join(';'))}">${content}</div>`;
}

/**
 * A side's own width wins even when it is 0: with borderWidth 1 and borderTopWidth 0 there is no
 * line at the top.
 */
const borderOf = (props: Props, side: Side) => Number(props[`border${side}Width`] ?? props.borderWidth ?? 0);

function looksOf(props: Props, width: number) {
  const styles: string[] = [];
  const color = colorOf(props.backgroundColor);
  if (color) styles.push(`background-color:${color}`);
  if (typeof props.opacity === 'number') styles.push(`opacity:${props.opacity}`);
  for (const corner of CORNERS) {
    const radius = props[`border${corner}Radius`] ?? props.borderRadius;
    if (radius) styles.push(`border-${inDashes(corner)}-radius:${px(radius)}`);
  }
  for (const side of SIDES) {
    const line = colorOf(props[`border${side}Color`] ?? props.borderColor) ?? '#000';
    const wide = borderOf(props, side);
    if (wide) styles.push(`border-${side.toLowerCase()}:${wide}px ${props.borderStyle ?? 'solid'} ${line}`);
  }
  if (props.overflow === 'hidden' || props.overflow === 'scroll') styles.push('overflow:hidden');
  // The steps keep their order, since moving and then turning ends elsewhere than turning and then
  // moving.
  const steps = (props.transform ?? []) as Props[];
  if (steps.length) styles.push(`transform:${steps.map(stepOf).join(' ')}`);
  if (Array.isArray(props.boxShadow)) styles.push(`box-shadow:${props.boxShadow.map(shadowOf).join()}`);
  // A shadow needs a background to fall from. This entry comes after the one for boxShadow, so it
  // replaces that one if a view has both. An elevation of 4 gives a shadow 2 points lower, blurred
  // by 4.
  if (props.elevation && color) styles.push(`box-shadow:0 ${Number(props.elevation) / 2}px ${props.elevation}px #0003`);
  // A view with one of these props keeps its children together: none of them can stand behind a neighbour of the view.
  if (props.zIndex !== undefined || props.elevation)
    styles.push(`z-index:${Number(props.elevation ?? 0) * 1000 + Number(props.zIndex ?? 0)}`);
  else if (width && (props.overflow === 'hidden' || props.collapsable === false)) styles.push('isolation:isolate');
  return styles;
}

/**
 * The lookahead spares the first letter, so TopLeft becomes top-left and not -top-left.
 */
const inDashes = (name: string) => name.replace(/(?!^)[A-Z]/, letter => `-${letter}`).toLowerCase();

/**
 * Each step is an object with one key. A matrix of 16 numbers needs matrix3d, a shorter one
 * matrix. A bare number counts as points in a translation and as radians in a rotation or skew;
 * for a scale it stays as it is, and so does a string such as '45deg'.
 */
function stepOf(step: Props) {
  const [name, value] = Object.entries(step)[0]!;
  if (name === 'matrix') return `matrix${(value as number[]).length === 16 ? '3d' : ''}(${(value as number[]).join()})`;
  if (/^translate/.test(name)) return `${name}(${[value].flat().map(px).join()})`;
  return `${name}(${typeof value === 'number' && /^(rotate|skew)/.test(name) ? `${value}rad` : value})`;
}

const shadowOf = ({ offsetX, offsetY, blurRadius = 0, spreadDistance = 0, color, inset }: Props) =>
  `${inset ? 'inset ' : ''}${[offsetX, offsetY, blurRadius, spreadDistance].map(px).join(' ')} ${colorOf(color) ?? '#000'}`;

/** How far a view's content stands from its corner, border included. */
function marginOf({ props, box }: NativeNode, side: Side) {
  const axis = side === 'Top' || side === 'Bottom' ? 'Vertical' : 'Horizontal';
  const other = { Left: 'Start', Right: 'End', Top: 'Top', Bottom: 'Bottom' }[side];
  // The most specific padding wins: the side, then its start or end name, then the axis, then the
  // general one. Start is taken as left, so this holds for text that runs from left to right.
  const padding = props[`padding${side}`] ?? props[`padding${other}`] ?? props[`padding${axis}`] ?? props.padding ?? 0;
  // A percentage refers to the width, also for the top and bottom: '10%' in a view 200 wide and 50
  // high gives 20 points.
  const points = typeof padding === 'string' ? (parseFloat(padding) / 100) * box!.width : Number(padding);
  return points + borderOf(props, side);
}

/** How wide the content of a view may be. */
export const roomOf = (node: NativeNode) => node.box!.width - marginOf(node, 'Left') - marginOf(node, 'Right');

/**
 * Places the lines of a measured paragraph in its view. `x` counts from the view's outer corner,
 * and `place` is the vertical alignment used when the props name none or say 'auto'.
 */
function linesOf(
  node: NativeNode,
  { lines, height }: Paragraph,
  place: string,
  x = marginOf(node, 'Left'),
  room = roomOf(node),
) {
  const { textAlign, textAlignVertical } = node.props;
  const vertical = textAlignVertical && textAlignVertical !== 'auto' ? textAlignVertical : place;
  const top = marginOf(node, 'Top');
  // In a box 100 high with margins of 10, a paragraph of 50 leaves 30 free, so centring moves it
  // down by 15. One that is too high leaves 0 and starts at the top instead of sliding above it.
  const free = Math.max(0, node.box!.height - top - marginOf(node, 'Bottom') - height);
  // A web page measures from the inner edge of the border.
  const left = x - borderOf(node.props, 'Left');
  const y = top - borderOf(node.props, 'Top') + (vertical === 'center' ? free / 2 : vertical === 'bottom' ? free : 0);
  return lines
    .map(line => {
      const rest = room - line.width;
      return lineOf(line, left + (textAlign === 'center' ? rest / 2 : textAlign === 'right' ? rest : 0), y);
    })
    .join('');
}

/** How far above the base line of its letters a browser puts a line without height. It rounds to whole points. */
const halfOf = (fontSize: number) => Math.floor(Math.round(fontSize) / 2);

/**
 * Every run gets its own place from the measured widths, so a small difference in how the browser
 * sets one run can't push the next ones aside.
 */
function lineOf({ runs, top, height, baseline }: Line, x: number, y: number) {
  let left = x;
  return runs
    .map(({ text, style, width }) => {
      const at = left;
      left += width;
      const ground = colorOf(style.backgroundColor);
      const behind = ground
        ? `<i style="left:${at}px;top:${y + top}px;width:${width}px;height:${height}px;background:${ground}"></i>`
        : '';
      // Spaces need no letters, but their background still shows. `left` has already moved on, so
      // the next run keeps its distance.
      if (!text.trim()) return behind;
      // The base line lies at y + top + baseline, and the element stands half a font size above
      // it. With a font size of 15, half is 7, so a base line at 20 puts the element at 13.
      const looks = [
        `left:${at}px;top:${y + top + baseline - halfOf(style.fontSize)}px;font-size:${style.fontSize}px`,
        `color:${colorOf(style.color) ?? '#000'};font-weight:${style.weight};letter-spacing:${style.letterSpacing}px`,
        `text-decoration:${style.textDecorationLine ?? 'none'};text-shadow:${textShadowOf(style)}`,
      ];
      return `${behind}<i style="${looks.join(';')}">${escaped(text)}</i>`;
    })
    .join('');
}

function textShadowOf({ textShadowRadius: radius, textShadowOffset, textShadowColor }: Props) {
  const { width = 0, height = 0 } = (textShadowOffset ?? {}) as { width?: number; height?: number };
  return radius ? `${[width, height, radius].map(px).join(' ')} ${colorOf(textShadowColor) ?? '#000'}` : 'none';
}

/** Android centres the text of a field, also in one of several lines, unless it is told otherwise. */
function fieldOf(node: NativeNode) {
  const { props } = node;
  if (!props.text && !props.placeholder) return '';
  // An empty text counts as none, so the placeholder shows in its own colour, or else in an opaque
  // grey.
  const color = props.text ? props.color : (props.placeholderTextColor ?? 0xff999999);
  // Only a written text is hidden; the placeholder stays readable. The dots go into a copy of the
  // node, so they are what gets measured and the node keeps its text.
  const text = props.text && props.secureTextEntry ? '•'.repeat(String(props.text).length) : props.text;
  const shown = { ...node, props: { ...props, text, color } };
  // A field without any horizontal padding of its own gets 4 points on each side. An explicit
  // padding of 0 counts as set and leaves none.
  const isSet = ['', 'Left', 'Start', 'Horizontal'].some(side => props[`padding${side}`] !== undefined);
  const x = marginOf(node, 'Left') + (isSet ? 0 : 4);
  const room = node.box!.width - 2 * x;
  return `<div style="inset:0;overflow:hidden">${linesOf(shown, fieldParagraph(shown, room), 'center', x, room)}</div>`;
}

function pictureOf(props: Props, findPicture: FindPicture) {
  const { source, placeholder, contentFit: fit = 'cover', contentPosition, tintColor } = props;
  // The placeholder is used only if no source has an address. Both may be a single object or a
  // list, which flat() evens out.
  const uri = ([source, placeholder].flat() as ({ uri?: string } | undefined)[]).find(each => each?.uri)?.uri;
  if (!uri) return '';
  const place = findPicture(uri);
  // A picture that has an address but can't be found leaves a grey area, so that its place can
  // still be seen.
  if (!place) return `<div style="inset:0;background:#ddd"></div>`;
  const tint = colorOf(tintColor);
  // The picture serves as a mask: the tint shows where the picture is opaque, and the picture's
  // own colours are lost.
  if (tint)
    return `<div style="inset:0;background:${tint};-webkit-mask:url('${place}') center/${fit} no-repeat"></div>`;
  return `<img src="${escaped(place)}" style="object-fit:${fit};object-position:${positionOf(contentPosition)}">`;
}

function switchOf({ on, trackTintColor }: Props) {
  const track = `inset:6px 2px;border-radius:8px;background:${colorOf(trackTintColor) ?? '#bbb'}`;
  const thumb = `top:3px;${on ? 'right' : 'left'}:0;width:21px;height:21px;border-radius:50%;background:#fff`;
  return `<div style="${track}"></div><div style="${thumb};box-shadow:0 1px 3px #0006"></div>`;
}

/** Where a picture stands in a place of another shape. */
function positionOf(position: unknown) {
  const { left, right, top, bottom } = (position ?? {}) as Record<string, number | string | undefined>;
  // The right edge wins over the left, and the bottom over the top. A position of { right: 0 }
  // gives "right 0px top 50%", and none at all gives the centre.
  const across = right === undefined ? `left ${px(left ?? '50%')}` : `right ${px(right)}`;
  return `${across} ${bottom === undefined ? `top ${px(top ?? '50%')}` : `bottom ${px(bottom)}`}`;
}

function gradientOf(props: Props) {
  const { colors = [], locations, startPoint, endPoint, borderRadii = [] } = props as Record<string, number[]>;
  const [x1 = 0.5, y1 = 0] = startPoint ?? [];
  const [x2 = 0.5, y2 = 1] = endPoint ?? [];
  // CSS counts its angles clockwise from upwards, atan2 from rightwards, hence the 90. From the
  // top (0.5, 0) to the bottom (0.5, 1) atan2 gives 90, so the result is 180deg, which runs
  // downwards.
  const angle = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI + 90;
  const stops = colors.map((color, i) => `${colorOf(color)}${locations ? ` ${locations[i]! * 100}%` : ''}`);
  // Two numbers for each corner, from the top left on.
  const corners = borderRadii.filter((_, i) => i % 2 === 0).map(px);
  return `background:linear-gradient(${angle}deg,${stops.join()});border-radius:${corners.join(' ') || 0}`;
}
