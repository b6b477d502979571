/**
 * Drops answers that come too late. One for each list: `const isNewest = latest()` before a request, and the answer
 * counts only while `isNewest()` holds. With `latest.drop()` nobody waits any more for what is under way.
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
 * Lets every answer count but those that are older than what is known: `const counts = asked()` before a request, and
 * `counts()` once its answer is to be taken. With `asked.drop()` all that is under way is older.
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
