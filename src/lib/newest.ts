/**
 * Ignores outdated answers. Each list has its own: call `const isNewest = latest()` before a request, and use the
 * answer only if `isNewest()` is true. `latest.drop()` makes all running requests outdated.
 */
export function newest() {
  let last = 0;
  const ask = () => {
    const mine = ++last;
    return () => mine === last;
  };
  return Object.assign(ask, { drop: () => void last++ });
}

/**
 * Ignores only answers that are older than one already used: call `const counts = asked()` before a request, and
 * `counts()` when its answer is there. `asked.drop()` makes all running requests outdated.
 */
export function inOrder() {
  let last = 0;
  let taken = 0;
  const ask = () => {
    const mine = ++last;
    return () => {
      if (mine < taken) return false;
      taken = mine;
      return true;
    };
  };
  return Object.assign(ask, { drop: () => void (taken = ++last) });
}
