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
