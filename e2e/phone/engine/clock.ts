interface Timer {
  due: number;
  every?: number;
  run: () => void;
  real?: NodeJS.Timeout;
}

/** A phone's time: it runs as the real one does, and can be wound forward. */
export class Clock {
  /** How far the phone is ahead of this machine. */
  #ahead = 0;
  #count = 0;
  readonly #timers = new Map<number, Timer>();

  now = () => Date.now() + this.#ahead;

  /** Sets the date. Timers keep the time that they had left. */
  set(moment: number) {
    const step = moment - this.now();
    this.#ahead += step;
    for (const timer of this.#timers.values()) timer.due += step;
  }

  start(run: () => void, ms: number, repeats = false): number {
    const wait = Math.max(0, Number(ms) || 0);
    const id = ++this.#count;
    this.#timers.set(id, { run, due: this.now() + wait, every: repeats ? Math.max(1, wait) : undefined });
    this.#arm(id);
    return id;
  }

  stop = (id: number) => {
    clearTimeout(this.#timers.get(id)?.real);
    this.#timers.delete(id);
  };

  stopAll() {
    for (const id of this.#timers.keys()) this.stop(id);
  }

  /** Lets this time pass at once; the timers on the way ring in their order. */
  async skip(ms: number) {
    const end = this.now() + ms;
    for (;;) {
      const [next] = [...this.#timers].sort(([, a], [, b]) => a.due - b.due);
      if (!next || next[1].due > end) break;
      this.#ahead += Math.max(0, next[1].due - this.now());
      this.#ring(next[0]);
      await new Promise(setImmediate);
    }
    this.#ahead += Math.max(0, end - this.now());
    for (const id of this.#timers.keys()) this.#arm(id);
  }

  #arm(id: number) {
    const timer = this.#timers.get(id)!;
    clearTimeout(timer.real);
    // After native answers that came while the app was busy: one given in time must not lose to its time limit.
    const ring = () => setImmediate(() => this.#timers.get(id) === timer && this.#ring(id));
    timer.real = setTimeout(ring, Math.min(Math.max(0, timer.due - this.now()), 2 ** 31 - 1));
  }

  #ring(id: number) {
    const timer = this.#timers.get(id)!;
    if (timer.every) {
      timer.due = this.now() + timer.every;
      this.#arm(id);
    } else this.stop(id);
    timer.run();
  }
}
