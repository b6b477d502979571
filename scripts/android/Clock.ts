type Task = { at: number; run: () => void; every?: number };

/** Milliseconds between two drawings of the screen. */
export const FRAME = 1000 / 60;

/**
 * The phone's time. It passes as fast as the app can work, and stands still while a request or other real work is under
 * way.
 */
export class Clock {
  now = Date.now();
  private readonly start = this.now;
  private readonly tasks = new Map<number, Task>();
  private lastId = 0;
  private underWay = 0;

  constructor(private onError: (error: unknown) => void) {}

  /** Stops the time until some real work has ended. */
  during<T>(work: Promise<T>) {
    this.underWay++;
    return work.finally(() => this.underWay--);
  }

  after = (delay: number, run: () => void, every?: number) => {
    this.tasks.set(++this.lastId, { at: this.now + Math.max(0, Number(delay) || 0), run, every });
    return this.lastId;
  };

  cancel = (id: number) => void this.tasks.delete(id);

  /** Lets so many milliseconds pass, and runs the timers that are due by then. */
  async pass(time: number) {
    const end = this.now + time;
    for (;;) {
      do await new Promise(setImmediate);
      while (this.underWay);
      const [id, task] = this.next() ?? [];
      if (!id || !task || task.at > end) break;
      this.now = Math.max(this.now, task.at);
      if (task.every === undefined) this.tasks.delete(id);
      else task.at = this.now + Math.max(1, task.every);
      try {
        task.run();
      } catch (error) {
        this.onError(error);
      }
    }
    this.now = end;
  }

  private next() {
    let first: [number, Task] | undefined;
    for (const entry of this.tasks) if (!first || entry[1].at < first[1].at) first = entry;
    return first;
  }

  /** The app's global functions for timers and durations. Its dates come from elsewhere. */
  globals() {
    type Run = (...args: unknown[]) => void;
    return {
      setTimeout: (run: Run, delay: number, ...args: unknown[]) => this.after(delay, () => run(...args)),
      setInterval: (run: Run, delay: number, ...args: unknown[]) => this.after(delay, () => run(...args), delay),
      requestAnimationFrame: (run: Run) => this.after(FRAME, () => run(this.sinceStart())),
      clearTimeout: this.cancel,
      clearInterval: this.cancel,
      cancelAnimationFrame: this.cancel,
      performance: { now: this.sinceStart, mark() {}, measure() {}, clearMarks() {}, clearMeasures() {} },
    };
  }

  sinceStart = () => this.now - this.start;
}
