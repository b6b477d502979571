/** Shares a running request: a second call with the same arguments gets the same answer. */
export function shared<Args extends (string | number)[], T>(ask: (...args: Args) => Promise<T>) {
  const underWay = new Map<string, Promise<T>>();
  return (...args: Args) => {
    const key = args.join('/');
    const answer = underWay.get(key) ?? ask(...args).finally(() => underWay.delete(key));
    underWay.set(key, answer);
    return answer;
  };
}
