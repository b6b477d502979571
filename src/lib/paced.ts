/**
 * Runs an action at once. When it is called again within the pause, the action runs once more at the end of the pause,
 * however many calls there were. How long the pause is shows when it begins.
 */
export function paced(action: () => void, pause: () => number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isWanted = false;

  const call = () => {
    isWanted = !!timer;
    if (timer) return;
    timer = setTimeout(() => {
      timer = undefined;
      if (isWanted) call();
    }, pause());
    action();
  };
  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  return Object.assign(call, { stop });
}
