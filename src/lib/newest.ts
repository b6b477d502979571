/**
 * Drops answers that come too late. One for each list: `const isNewest = latest()` before a request, and the answer
 * counts only while `isNewest()` holds.
 */
export function newest() {
  let last = 0;
  return () => {
    const mine = ++last;
    return () => mine === last;
  };
}

/**
 * Lets every answer count but those that are older than what is known: `const counts = asked()` before a request, and
 * `counts()` once its answer is to be taken.
 */
export function inOrder() {
  let last = 0;
  let taken = 0;
  return () => {
    const mine = ++last;
    return () => {
      if (mine < taken) return false;
      taken = mine;
      return true;
    };
  };
}
