import type { Clock } from './Clock';
import { INSETS, KEYBOARD } from './device';
import { fieldParagraph } from './layout';
import { around, isScroll, type NativeNode, type Props, type Tree } from './nodes';
import { workletsOf } from './standIns';

/** Milliseconds that the keyboard needs to come or go. */
const MOVE = 250;

type Selection = { start: number; end: number };

/** Text fields: which one has the focus, what is written in it, and the keyboard that comes and goes with it. */
export class Fields {
  private focused?: NativeNode;
  private keyboard = 0;
  private readonly selections = new Map<number, Selection>();
  /**
   * How often each field was written in. The app answers with the count that it knows; an answer to an earlier count is
   * ignored.
   */
  private readonly counts = new Map<number, number>();

  constructor(
    private views: Tree,
    private clock: Clock,
    private broadcast: (event: string, value: unknown) => void,
  ) {}

  inFocus = () => this.views.find(this.focused);

  focus(node?: NativeNode) {
    if (this.focused?.tag === node?.tag) return;
    const before = this.inFocus();
    this.focused = node;
    if (before) this.views.emit(before, 'topBlur');
    if (node) this.views.emit(node, 'topFocus');
    this.tellField();
    this.moveKeyboard(node && node.props.showSoftInputOnFocus !== false ? KEYBOARD + INSETS.bottom : 0);
  }

  /** After a layout: a field that asks for the focus gets it, and one that has left the window loses it. */
  follow() {
    // The keyboard stays open when its field has gone, so that a form that forgets to close it is noticed.
    if (!this.inFocus()) this.focused = undefined;
    for (const node of this.views.all()) {
      if (node.name !== 'AndroidTextInput' || !node.props.autoFocus || this.selections.has(node.tag)) continue;
      this.selections.set(node.tag, caretAt(this.textIn(node).length));
      this.focus(node);
    }
  }

  private textIn = (node: NativeNode) => String(this.views.find(node)?.props.text ?? '');
  private selectionIn = (node: NativeNode) => this.selections.get(node.tag) ?? caretAt(this.textIn(node).length);

  private select(node: NativeNode, selection: Selection) {
    const { start, end } = this.selectionIn(node);
    this.selections.set(node.tag, selection);
    if (start === selection.start && end === selection.end) return;
    if (this.focused?.tag !== node.tag) return;
    this.views.emit(node, 'topSelectionChange', { selection });
    this.tellCaret();
  }

  /** Writes as a keyboard does: it sends the whole text with a new count, then the place of the caret. */
  write(node: NativeNode, text: string) {
    const { editable, maxLength } = node.props;
    if (editable === false) throw new Error('Nothing can be written in this field');
    const written = typeof maxLength === 'number' ? text.slice(0, maxLength) : text;
    const eventCount = (this.counts.get(node.tag) ?? 0) + 1;
    this.counts.set(node.tag, eventCount);
    this.focus(node);
    this.views.patch(node.tag, { text: written });
    this.views.emit(node, 'topChange', { text: written, eventCount });
    this.select(node, caretAt(written.length));
  }

  /** Presses the keyboard's own button, such as "search". */
  submit() {
    const node = this.inFocus();
    if (!node) throw new Error('No field has the focus');
    this.views.emit(node, 'topSubmitEditing', { text: this.textIn(node) });
    if (node.props.submitBehavior !== 'submit' && !node.props.multiline) this.focus();
  }

  command(node: NativeNode, name: string, args: unknown[]) {
    if (name === 'focus') this.focus(node);
    if (name === 'blur' && this.focused?.tag === node.tag) this.focus();
    if (name === 'synchronizeFocusedInputLayout') {
      this.tellField();
      this.broadcast('KeyboardController::layoutDidSynchronize', {});
    }
    if (name !== 'setTextAndSelection') return;
    const [count, text, start, end] = args as [number, string | null, number, number];
    if (count < (this.counts.get(node.tag) ?? 0)) return;
    if (typeof text === 'string') this.views.patch(node.tag, { text });
    if (start >= 0) this.select(node, { start, end: end < 0 ? start : end });
  }

  /** Moves the keyboard, and the views that follow it. Its height is counted from the lower edge of the window. */
  moveKeyboard(height: number) {
    if (height === this.keyboard) return;
    this.keyboard = height;
    const move = { height, progress: height ? 1 : 0, duration: MOVE, target: this.focused?.tag ?? -1 };
    const tell = (moment: 'Will' | 'Did') => {
      const event = `keyboard${moment}${height ? 'Show' : 'Hide'}`;
      this.broadcast(`KeyboardController::${event}`, { ...move, timestamp: 0, type: 'default', appearance: 'light' });
      if (moment === 'Did') this.broadcast(event, { endCoordinates: { height } });
    };
    tell('Will');
    this.tellFollowers('onKeyboardMoveStart', move);
    this.clock.after(MOVE, () => {
      if (this.keyboard !== height) return;
      this.tellFollowers('onKeyboardMove', move);
      this.tellFollowers('onKeyboardMoveEnd', move);
      tell('Did');
    });
    this.views.change();
  }

  /** In points, from the lower edge of the window. */
  keyboardHeight = () => this.keyboard;

  private tellFollowers(eventName: string, event: Props) {
    for (const node of this.views.all()) {
      if (node.name !== 'KeyboardControllerView' || node.props.enabled === false) continue;
      this.views.emit(node, eventName.replace('on', 'top'), event);
      for (const { worklet } of workletsOf(node.tag, eventName)) worklet({ ...event, eventName });
    }
  }

  /** Tells forms where the field in use stands, so that they can move it into view. */
  private tellField() {
    const place = this.views.placeOf(this.focused);
    const { x = 0, y = 0 } = place?.node.box ?? {};
    const { x: absoluteX = 0, y: absoluteY = 0, width = 0, height = 0 } = place ?? {};
    this.tellFollowers('onFocusedInputLayoutChanged', {
      target: place?.node.tag ?? -1,
      parentScrollViewTarget: place ? ([...around(place)].find(({ node }) => isScroll(node))?.node.tag ?? -1) : -1,
      layout: { x, y, width, height, absoluteX, absoluteY },
    });
    this.tellCaret();
  }

  private tellCaret() {
    const node = this.inFocus();
    if (!node?.box) return;
    const place = (position: number) => {
      const text = this.textIn(node).slice(0, position);
      return { x: 0, y: fieldParagraph({ ...node, props: { ...node.props, text } }, node.box!.width).height, position };
    };
    const { start, end } = this.selectionIn(node);
    const selection = { start: place(start), end: place(end) };
    this.tellFollowers('onFocusedInputSelectionChanged', { target: node.tag, selection });
  }
}

const caretAt = (position: number): Selection => ({ start: position, end: position });
