/**
 * Runs an action at once. When it is called again within the pause, the action runs once more at the end of the pause,
 * however many calls there were. How long the pause is shows when it begins. `rest` begins a pause without the action,
 * for when somebody else has just done the same.
 */
export function paced(action: () => void, pause: () => number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isWanted = false;

  const rest = () => {
    timer ??= setTimeout(() => {
      timer = undefined;
      if (isWanted) call();
    }, pause());
  };
  const call = () => {
    isWanted = !!timer;
    if (timer) return;
    rest();
    action();
  };
  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
    isWanted = false;
  };
  return Object.assign(call, { rest, stop });
}
