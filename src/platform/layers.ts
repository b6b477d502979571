/** Called each time a dialog or a sheet has closed. */
const sleepers = new Set<() => void>();

export function onLayerClosed(wake: () => void) {
  sleepers.add(wake);
  return () => void sleepers.delete(wake);
}

export function layerClosed() {
  for (const wake of sleepers) wake();
}
