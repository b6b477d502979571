/** Uses the app on the phone as a person does. After each action the phone gets time to come to rest. */
import { around, type Box, type NativeNode, type Placed, textOf } from './nodes';
import type { Phone } from './phone';
import { common, shownIn, visiblePart } from './shown';

/** A whole text, or what is found in it. */
export type Words = string | RegExp;
type Point = { x: number; y: number };
type Fiber = { return?: Fiber; ref?: Partial<Navigator> };
type Navigator = {
  navigate(name: string, params?: object): void;
  dispatch(action: { type: string }): void;
  getCurrentRoute(): { name: string };
  getRootState(): { routeNames: string[] };
};

/** Milliseconds after which all that an action has begun is over. */
const REST = 1500;
const TAP = 60;
const HOLD = 700;

const middleOf = ({ x, y, width, height }: Box): Point => ({
  x: x + width / 2,
  y: y + height / 2,
});

export function createHand({ clock, views, said, broadcast }: Phone) {
  const rest = () => clock.pass(REST);

  /** The view that a finger meets at a point. */
  function viewAt({ x, y }: Point) {
    const touched = (place: Placed) => {
      const { pointerEvents } = place.node.props;
      const isThere = common(visiblePart(place), { x, y, width: 0.01, height: 0.01 }).width > 0;
      const isBlocked = [...around(place)].some(({ node }) =>
        /^(none|box-only)$/.test(String(node.props.pointerEvents)),
      );
      return isThere && !isBlocked && pointerEvents !== 'none' && pointerEvents !== 'box-none';
    };
    return shownIn(views).findLast(touched);
  }

  async function touch(point: Point, time: number) {
    const place = viewAt(point);
    if (!place) throw new Error(`Nothing is at ${point.x}, ${point.y}`);
    const { node } = place;
    const at = { pageX: point.x, pageY: point.y, locationX: point.x - place.x, locationY: point.y - place.y };
    const finger = () => ({ identifier: 0, target: node.tag, ...at, timestamp: clock.now, force: 1 });
    const first = finger();
    views.emit(node, 'topTouchStart', { ...first, touches: [first], changedTouches: [first], targetTouches: [first] });
    await clock.pass(time);
    const last = finger();
    views.emit(node, 'topTouchEnd', { ...last, touches: [], changedTouches: [last], targetTouches: [] });
    if (node.name === 'AndroidTextInput' && node.props.editable !== false) views.fields.focus(node);
    await rest();
  }

  /**
   * Finds the view that has these words as its name for screen readers, its placeholder or its text. If there are
   * several, it is the one in front.
   */
  function seen(words: Words) {
    const says = (text: unknown) =>
      typeof text === 'string' && (typeof words === 'string' ? text === words : words.test(text));
    const shown = shownIn(views).filter(place => visiblePart(place).width > 0);
    const last = (textIn: (node: NativeNode) => unknown) => shown.findLast(({ node }) => says(textIn(node)));
    return (
      last(({ props }) => props.accessibilityLabel) ??
      last(({ props }) => props.placeholder) ??
      last(node => /^(RCTText|AndroidTextInput)$/.test(node.name) && textOf(node))
    );
  }

  function find(words: Words) {
    const found = seen(words);
    if (!found) throw new Error(`Nothing says ${words}`);
    return found;
  }

  /** The largest list that shows. */
  function list(isMeant: (node: NativeNode) => boolean) {
    const areaOf = (place: Placed) => visiblePart(place).width * visiblePart(place).height;
    const lists = shownIn(views).filter(({ node }) => isMeant(node));
    const [largest] = lists.sort((a, b) => areaOf(b) - areaOf(a));
    if (!largest) throw new Error('There is nothing to move');
    return largest.node;
  }

  /** The object with which the app opens and closes its screens. */
  function navigator() {
    const screen = views.all().find(({ name }) => name === 'RNSScreen');
    for (let fiber = screen?.handle as Fiber | undefined; fiber; fiber = fiber.return) {
      if (fiber.ref?.navigate) return fiber.ref as Navigator;
    }
    throw new Error('The app has no navigator');
  }

  return {
    rest,
    shows: (words: Words) => !!seen(words),
    async open(screen: string, params?: object) {
      navigator().navigate(screen, params);
      await rest();
    },
    screen: () => navigator().getCurrentRoute().name,
    /** All screens that the app has. */
    routes: () => navigator().getRootState().routeNames,
    /** Leaves all screens and closes all dialogs, back to the tabs. */
    async leave() {
      navigator().dispatch({ type: 'POP_TO_TOP' });
      await rest();
      for (let i = 0; i < 3 && views.windows().length; i++) await this.back();
    },
    /** Touches the middle of the view that has these words. */
    tap: (words: Words) => touch(middleOf(visiblePart(find(words))), TAP),
    hold: (words: Words) => touch(middleOf(visiblePart(find(words))), HOLD),
    /** Writes into a field, in place of what is in it. */
    async write(words: Words, text: string) {
      views.fields.write(find(words).node, text);
      await rest();
    },
    async submit() {
      views.fields.submit();
      await rest();
    },
    /** The phone's own back key: closes the keyboard, then the dialog on top, then the screen. */
    async back() {
      const top = views.windows().at(-1);
      if (views.fields.keyboardHeight()) views.fields.moveKeyboard(0);
      else if (top) views.emit(top, 'topRequestClose');
      else broadcast('hardwareBackPress', []);
      await rest();
    },
    /** Scrolls the largest list to a place in points. */
    async scroll(place: number) {
      const node = list(({ name }) => name === 'RCTScrollView');
      views.scrolling.to(node, 0, place);
      await rest();
    },
    /** Turns the pages of a pager. */
    async turn(pages: number) {
      const node = list(({ name }) => name === 'RNCViewPager');
      views.scrolling.turnTo(node, views.scrolling.pageOf(node) + pages);
      await rest();
    },
    /** Pulls a list down to load it again. */
    async pull() {
      views.emit(
        list(({ name }) => name === 'AndroidSwipeRefreshLayout'),
        'topRefresh',
      );
      await rest();
    },
    /** Presses a button of the system's own dialog. */
    async answer(button: string) {
      const dialog = said.findLast(what => typeof what !== 'string');
      if (!dialog?.buttons.includes(button)) throw new Error(`No dialog of the system offers "${button}"`);
      dialog.press(button);
      await rest();
    },
  };
}

export type Hand = ReturnType<typeof createHand>;
