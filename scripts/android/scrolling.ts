import { isScroll, type NativeNode, NOWHERE, type Tree } from './nodes';

type Offset = { x: number; y: number };
type Keep = { minIndexForVisible: number; autoscrollToTopThreshold?: number };
type Row = { tag: number; y: number; end: number };

const START: Offset = { x: 0, y: 0 };

/** How far each list is scrolled, and which page each pager shows. */
export class Scrolling {
  private readonly offsets = new Map<number, Offset>();
  private readonly pages = new Map<number, number>();
  /** Where the rows of a list stood, for lists that keep them in place when others are added above. */
  private readonly rows = new Map<number, Row[]>();

  constructor(private views: Tree) {}

  offsetOf = (node?: NativeNode): Offset =>
    (node && (this.offsets.get(node.tag) ?? (isScroll(node) ? (node.props.contentOffset as Offset) : undefined))) ??
    START;

  pageOf = ({ tag, props }: NativeNode) => this.pages.get(tag) ?? Number(props.initialPage ?? 0);

  to(node: NativeNode, x: number, y: number) {
    this.offsets.set(node.tag, this.within(node, { x, y }));
    this.tell(node);
    this.views.change();
  }

  turnTo(node: NativeNode, position: number) {
    this.pages.set(node.tag, position);
    this.views.emit(node, 'topPageScroll', { position, offset: 0 });
    this.views.emit(node, 'topPageSelected', { position });
    this.views.change();
  }

  command(node: NativeNode, name: string, args: unknown[]) {
    const { horizontal } = node.props;
    if (name === 'scrollTo') this.to(node, args[0] as number, args[1] as number);
    else if (name === 'scrollToEnd') this.to(node, horizontal ? Infinity : 0, horizontal ? 0 : Infinity);
    else if (/^setPage/.test(name)) this.turnTo(node, args[0] as number);
    else return false;
    return true;
  }

  /**
   * After a layout: keeps rows where they were seen, and no list scrolled beyond its end. Gives the lists that have
   * moved.
   */
  keepPlaces(nodes: NativeNode[]): NativeNode[] {
    return nodes.flatMap(node => [...(this.keepPlace(node) ? [node] : []), ...this.keepPlaces(node.children)]);
  }

  private keepPlace(node: NativeNode) {
    if (!isScroll(node) || !node.children[0]?.box || !node.box?.height) return false;
    const before = this.offsetOf(node);
    const after = this.within(node, { x: before.x, y: before.y + this.shiftOf(node, before.y) });
    if (Math.abs(after.x - before.x) + Math.abs(after.y - before.y) < 0.5) return false;
    this.offsets.set(node.tag, after);
    return true;
  }

  /** How far the first visible row was moved by rows that were added or removed above. */
  private shiftOf({ tag, props, children }: NativeNode, y: number) {
    const keep = props.maintainVisibleContentPosition as Keep | undefined;
    if (!keep) return 0;
    const before = (this.rows.get(tag) ?? []).slice(keep.minIndexForVisible);
    const now = children[0]!.children.map(row => ({ tag: row.tag, y: row.box!.y, end: row.box!.y + row.box!.height }));
    this.rows.set(tag, now);
    if (y <= (keep.autoscrollToTopThreshold ?? -1)) return 0;
    const first = before.find(row => row.end > y) ?? before.at(-1);
    return (now.find(row => row.tag === first?.tag)?.y ?? 0) - (first?.y ?? 0);
  }

  /** Nothing scrolls beyond its content, to whose end the room of an open keyboard is added. */
  private within(node: NativeNode, { x, y }: Offset): Offset {
    const { box = NOWHERE, children } = node;
    const content = children[0]?.box ?? NOWHERE;
    const keyboard = Number(this.views.placeOf(node)?.parent?.node.props.contentInsetBottom ?? 0);
    return {
      x: Math.max(0, Math.min(x, content.width - box.width)),
      y: Math.max(0, Math.min(y, content.height + keyboard - box.height)),
    };
  }

  tell = (which: NativeNode) => {
    const node = this.views.find(which) ?? which;
    const { width, height } = node.box ?? NOWHERE;
    const content = node.children[0]?.box ?? NOWHERE;
    this.views.emit(node, 'topScroll', {
      contentOffset: this.offsetOf(node),
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      zoomScale: 1,
      responderIgnoreScroll: true,
    });
  };
}
