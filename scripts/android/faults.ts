/** Finds what must not be on any screen. */
import { WINDOW } from './device';
import { around, isPicture, isScroll, type NativeNode, textOf } from './nodes';
import { shownIn, visiblePart } from './shown';
import type { Views } from './views';

/** Words of a failure, and of values that nobody was meant to read. */
const BAD_WORDS = /加载失败|请求失败|重试|undefined|null|NaN|\[object/;
/** A list that is wider and higher than so many points must not be empty. */
const LARGE = 100;
/** How many points the first line of a field needs. */
const LINE = 24;

const isText = ({ name }: NativeNode) => name === 'RCTText';

/** Whether what is in a view may reach beyond its sides: a row that scrolls, or a text that runs through its window. */
const movesSideways = ({ name, props }: NativeNode) =>
  name === 'AndroidHorizontalScrollView' ||
  (Array.isArray(props.transform) && props.transform.some(step => 'translateX' in step));

/** Views that show something by themselves. */
const isContent = (node: NativeNode) =>
  (isText(node) && !!textOf(node).trim()) ||
  isPicture(node) ||
  /^(AndroidTextInput|RNSVGSvgViewAndroid|RNCWebView)$|Video/.test(node.name);

/** Texts that tell of a failure. Guests may see such texts on a member's screen, to which no button leads them. */
export const wordsOfFailure = (views: Views) =>
  shownIn(views).flatMap(place => {
    const text = isText(place.node) ? textOf(place.node) : '';
    return BAD_WORDS.test(text) && visiblePart(place).width > 0 ? [`It says "${text}"`] : [];
  });

/** Describes each fault in one line. */
export function faultsOn(views: Views) {
  const shown = shownIn(views);
  const seen = shown.filter(place => visiblePart(place).width > 0);
  const contents = seen.filter(({ node }) => isContent(node));
  const filled = new Set(contents.flatMap(content => [...around(content)]));

  const faults = shown.flatMap(place => {
    const { node, x, y, width, height } = place;
    const text = textOf(node);
    const parent = place.parent?.node.name ?? '';
    const { width: across, height: down } = visiblePart(place);
    const isSeen = across > 0;
    const isAside = [...around(place)].some(({ node }) => movesSideways(node));
    const isList = isScroll(node) || /^(AndroidSwipeRefreshLayout|RNCViewPager)$/.test(node.name);
    const found: [boolean, string][] = [
      [node.name === 'RCTRawText' && !/Text/.test(parent), `"${text}" stands outside of a text`],
      [![x, y, width, height].every(Number.isFinite), `${node.name} has an impossible size`],
      [isContent(node) && !(width && height), `${node.name} has no room: ${text}`],
      [isText(node) && isSeen && !isAside && (x < -1 || x + width > WINDOW.width + 1), `Goes over the edge: ${text}`],
      [node.name === 'AndroidProgressBar' && isSeen, 'Something still loads'],
      [isList && across > LARGE && down > LARGE && !filled.has(place), `${node.name} is empty`],
    ];
    return found.flatMap(([isThere, fault]) => (isThere ? [fault] : []));
  });
  const keyboard = views.fields.keyboardHeight();
  const field = views.placeOf(views.fields.inFocus());
  if (keyboard && !field) faults.push('The keyboard is open without a field');
  if (keyboard && field && field.y + LINE > WINDOW.height - keyboard)
    faults.push('The keyboard hides the field in use');
  return faults;
}
