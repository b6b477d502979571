/** Which views can be seen and touched. */
import { WINDOW } from './device';
import { around, type Box, inDrawingOrder, isWindow, type NativeNode, NOWHERE, type Placed } from './nodes';
import type { Views } from './views';

/** Whether a view shows at all: screens and pages that are put aside stay in the tree. */
export function isShown(views: Views, node: NativeNode, parent?: NativeNode) {
  if (node.props.display === 'none' || node.name === 'RNSScreenStackHeaderConfig') return false;
  if (node.name === 'RNSScreen' && node.props.activityState === 0) return false;
  // The stack shows the last of its screens only.
  if (parent?.name === 'RNSScreenStack') return parent.children.at(-1) === node;
  return parent?.name !== 'RNCViewPager' || parent.children.indexOf(node) === views.scrolling.pageOf(parent);
}

/** All views that show, from back to front; dialogs and sheets come last. */
export function shownIn(views: Views): Placed[] {
  const layers: Placed[][] = [[]];
  const visit = (node: NativeNode, layer: Placed[], parent?: NativeNode) => {
    const place = views.placeOf(node);
    if (!place || !isShown(views, node, parent)) return;
    const own = isWindow(node) ? [] : layer;
    if (isWindow(node)) layers.push(own);
    own.push(place);
    for (const child of inDrawingOrder(node.children)) visit(child, own, node);
  };
  for (const root of views.roots) visit(root, layers[0]!);
  return layers.flat();
}

/** The part of a view that its parents and the window leave of it. */
export function visiblePart(place: Placed): Box {
  let part = common(place, { x: 0, y: 0, ...WINDOW });
  for (const parent of around(place)) {
    const { overflow = 'visible' } = parent.node.props;
    if (overflow !== 'visible') part = common(part, parent);
  }
  return part;
}

export function common(a: Box, b: Box): Box {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return width > 0 && height > 0 ? { x, y, width, height } : NOWHERE;
}
