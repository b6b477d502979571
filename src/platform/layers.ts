/** Called each time a dialog or a sheet has closed. */
const listeners = new Set<() => void>();

export function onLayerClosed(wake: () => void) {
  listeners.add(wake);
  return () => void listeners.delete(wake);
}

export function layerClosed() {
  for (const wake of listeners) wake();
}
