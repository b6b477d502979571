/**
 * The native side of React's views: keeps their tree, lays it out, and tells the app what a phone would tell: sizes,
 * insets, screens that have come in, pictures that have loaded.
 */
import { type Clock, FRAME } from './Clock';
import { INSETS } from './device';
import { Fields } from './fields';
import { layOut } from './layout';
import { isPicture, isWindow, moveOf, type NativeNode, NOWHERE, type Placed, type Props, type Tree } from './nodes';
import { Scrolling } from './scrolling';

export type Size = { width: number; height: number };
type Dispatch = (handle: unknown, type: string, event: Props) => void;
type Listener = (tag: number, type: string, event: Props) => void;
type Answer = (...numbers: number[]) => void;

/** Milliseconds that a screen needs to slide in. */
const SLIDE = 350;

type Phone = {
  clock: Clock;
  /** How large a picture is, once it has loaded. */
  sizeOf: (uri: string) => Promise<Size>;
  /** Sends an event to the whole app. */
  broadcast: (event: string, value: unknown) => void;
  onError: (error: unknown) => void;
};

export class Views implements Tree {
  roots: NativeNode[] = [];
  readonly scrolling = new Scrolling(this);
  readonly fields: Fields;
  private readonly places = new Map<number, Placed>();
  /** Props that the phone has changed itself, such as the text of a field. */
  private readonly patches = new Map<number, Props>();
  /** The last event of each kind that each view was sent. */
  private readonly told = new Map<string, string>();
  private readonly listeners: Listener[] = [];
  private readonly commands: { node: NativeNode; name: string; args: unknown[] }[] = [];
  private dispatch: Dispatch = () => {};
  private isDue = false;
  private topScreen?: NativeNode;

  constructor(private phone: Phone) {
    this.fields = new Fields(this, phone.clock, phone.broadcast);
  }

  all = () => Array.from(this.places.values(), ({ node }) => node);
  placeOf = (node?: { tag: number }) => node && this.places.get(node.tag);
  /** The view as it is now: React's own copy may be an older one. */
  find = (node?: { tag: number }) => this.placeOf(node)?.node;
  windows = () => this.all().filter(isWindow);
  onEvent = (listener: Listener) => void this.listeners.push(listener);

  /** Tells the app what has happened to a view. */
  emit = (node: NativeNode, type: string, event: Props = {}) => {
    try {
      for (const listener of this.listeners) listener(node.tag, type, event);
      this.dispatch(node.handle, type, { target: node.tag, ...event });
    } catch (error) {
      this.phone.onError(error);
    }
  };

  /** Sends an event only if it differs from the last one of its kind. */
  tell(node: NativeNode, type: string, event: Props) {
    const key = `${node.tag} ${type}`;
    const text = JSON.stringify(event);
    if (this.told.get(key) === text) return;
    this.told.set(key, text);
    this.emit(node, type, event);
  }

  patch = (tag: number, props: Props) => {
    this.patches.set(tag, { ...this.patches.get(tag), ...props });
    this.change();
  };

  /** Draws the next frame anew, since something has changed. */
  change = () => {
    if (!this.isDue) this.phone.clock.after(FRAME, this.settle);
    this.isDue = true;
  };

  /** Lays the views out and tells the app their new places, after which it may change them again. */
  settle = () => {
    this.isDue = false;
    this.commands.push(...this.carriedOut());
    if (this.patches.size) this.roots = this.roots.map(this.patched);
    layOut(this.roots);
    const moved = this.scrolling.keepPlaces(this.roots);
    this.places.clear();
    for (const root of this.roots) this.place(root);
    moved.forEach(this.scrolling.tell);
    this.carriedOut();
    this.fields.follow();
    this.all().forEach(this.inform);
    this.followScreens();
  };

  /**
   * Carries out the commands that the app gave its views. As on a phone this happens before the new layout. Commands
   * for views that don't exist yet are returned, to be tried again after it.
   */
  private carriedOut() {
    return this.commands.splice(0).filter(({ node, name, args }) => {
      const now = this.find(node);
      if (now && !this.scrolling.command(now, name, args)) this.fields.command(now, name, args);
      return !now;
    });
  }

  private patched = (node: NativeNode): NativeNode => {
    const children = node.children.map(this.patched);
    const patch = this.patches.get(node.tag);
    const isSame = Object.entries(patch ?? {}).every(([name, value]) => node.props[name] === value);
    if (isSame && children.every((child, index) => child === node.children[index])) return node;
    return { ...node, props: { ...node.props, ...patch }, children };
  };

  private place(node: NativeNode, parent?: Placed) {
    const { x, y, width, height } = node.box ?? NOWHERE;
    const scrolled = this.scrolling.offsetOf(parent?.node);
    const left = isWindow(node) ? 0 : (parent?.x ?? 0) + x - scrolled.x + moveOf(node, 'translateX');
    const top = isWindow(node) ? 0 : (parent?.y ?? 0) + y - scrolled.y + moveOf(node, 'translateY');
    const placed: Placed = { node, parent, x: left, y: top, width, height };
    this.places.set(node.tag, placed);
    for (const child of node.children) this.place(child, placed);
  }

  private inform = (node: NativeNode) => {
    const { x, y, width, height } = node.box ?? NOWHERE;
    if (node.props.onLayout) this.tell(node, 'topLayout', { layout: { x, y, width, height } });
    if (node.name === 'RNCSafeAreaProvider') {
      const place = this.placeOf(node)!;
      this.tell(node, 'topInsetsChange', { insets: INSETS, frame: { x: place.x, y: place.y, width, height } });
    }
    if (isPicture(node) && width) this.loadPicture(node);
    if (node.name === 'RNCWebView') this.tell(node, 'topLoadingFinish', { loading: false, title: '', url: '' });
  };

  private loadPicture(node: NativeNode) {
    const [source] = (node.props.source ?? []) as ({ uri?: string } & Partial<Size>)[];
    const uri = source?.uri;
    const key = `${node.tag} picture`;
    if (!uri || this.told.get(key) === uri) return;
    this.told.set(key, uri);
    // Pictures that came with the app say how large they are.
    const size = source.width ? Promise.resolve(source as Size) : this.phone.sizeOf(uri);
    const end = (type: string, event: Props) => {
      const now = this.find(node);
      if (now) this.emit(now, type, event);
    };
    size.then(
      ({ width, height }) =>
        end('topLoad', { cacheType: 'none', source: { url: uri, width, height, mediaType: null } }),
      error => end('topError', { error: String(error) }),
    );
  }

  /** Tells the stack's screens when one comes in above another. */
  private followScreens() {
    const stack = this.all().find(({ name }) => name === 'RNSScreenStack');
    const [before, after] = [this.topScreen, stack?.children.filter(({ name }) => name === 'RNSScreen').at(-1)];
    if (!after || before?.tag === after.tag) return;
    this.topScreen = after;
    const tell = (screen: NativeNode | undefined, type: string) => {
      const now = this.find(screen);
      if (now) this.emit(now, type);
    };
    tell(after, 'topWillAppear');
    tell(before, 'topWillDisappear');
    this.phone.clock.after(SLIDE, () => {
      tell(after, 'topAppear');
      tell(before, 'topDisappear');
    });
  }

  /** Answers the app's questions about the places of its views. */
  readonly measures = {
    measure: (node: NativeNode, done: Answer) => {
      const it = this.placeOf(node);
      if (it) done(it.node.box!.x, it.node.box!.y, it.width, it.height, it.x, it.y);
    },
    measureInWindow: (node: NativeNode, done: Answer) => {
      const it = this.placeOf(node);
      if (it) done(it.x, it.y, it.width, it.height);
    },
    measureLayout: (node: NativeNode, from: NativeNode, onFail: () => void, done: Answer) => {
      const [it, other] = [this.placeOf(node), this.placeOf(from)];
      if (it && other) done(it.x - other.x, it.y - other.y, it.width, it.height);
      else onFail();
    },
    getBoundingClientRect: (node: NativeNode) => {
      const { x, y, width, height } = this.placeOf(node) ?? NOWHERE;
      return [x, y, width, height];
    },
    setNativeProps: (node: NativeNode, props: Props) => this.patch(node.tag, props),
    isConnected: (node: NativeNode) => this.places.has(node.tag),
  };

  /** What React draws with. It never changes a view in place: it makes copies and hands over whole trees. */
  readonly manager: Props = {
    ...this.measures,
    registerEventHandler: (handler: Dispatch) => void (this.dispatch = handler),
    createNode: (tag: number, name: string, _root: number, props: Props, handle: unknown): NativeNode => ({
      tag,
      name,
      props: { ...props },
      children: [],
      handle,
    }),
    cloneNode: (node: NativeNode) => copy(node),
    cloneNodeWithNewChildren: (node: NativeNode, children: NativeNode[] = []) => copy(node, {}, children),
    cloneNodeWithNewProps: (node: NativeNode, props: Props) => copy(node, props),
    cloneNodeWithNewChildrenAndProps: (node: NativeNode, props: Props, children: unknown) =>
      copy(node, props, Array.isArray(children) ? children : []),
    createChildSet: () => [],
    appendChild: (parent: NativeNode, child: NativeNode) => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: NativeNode[], child: NativeNode) => void set.push(child),
    completeRoot: (_root: number, set: NativeNode[]) => {
      this.roots = set;
      this.change();
    },
    dispatchCommand: (node: NativeNode, name: string, args: unknown[] = []) => {
      this.commands.push({ node, name, args });
      this.change();
    },
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_getCurrentEventPriority: () => 16,
  };
}

const copy = (node: NativeNode, props: Props = {}, children = node.children): NativeNode => ({
  ...node,
  props: { ...node.props, ...props },
  children: [...children],
});
