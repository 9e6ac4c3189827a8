/** A call from the app to the native side, named as "Module.function" or "Module.Class.method". */
export interface Call {
  name: string;
  args: unknown[];
}

export interface Which {
  /** Only the calls whose arguments hold this text (a key, say), or pass this test. */
  with?: string | ((...args: never[]) => boolean);
  /** Only so many; all of them unless told otherwise. */
  times?: number;
}

interface Fault extends Which {
  name: string;
  error?: string;
  delay?: number;
  held?: Promise<void>;
}

function concerns(fault: Fault, { name, args }: Call) {
  if (fault.name !== name || fault.times === 0) return false;
  if (typeof fault.with === 'function') return fault.with(...(args as never[]));
  return fault.with === undefined || args.flat(3).includes(fault.with);
}

/** Every native call of a phone, and what is to go wrong with the coming ones. Faults outlast a restart. */
export class Calls {
  readonly all: Call[] = [];
  readonly #faults = new Set<Fault>();

  /** The arguments of each call of that name so far. */
  to = (name: string) => this.all.filter((call) => call.name === name).map((call) => call.args);

  /** The call is refused. Gives the function that mends it. */
  fail(name: string, which: Which & { error?: string } = {}) {
    return this.#add({ name, error: `${name} failed`, ...which });
  }

  /** The call is done so much later, by the phone's clock. Gives the function that mends it. */
  delay(name: string, delay: number, which: Which = {}) {
    return this.#add({ name, delay, ...which });
  }

  /** The call is not done until the function that this gives is called, which may be never. */
  hang(name: string, which: Which = {}) {
    let release = () => {};
    const mend = this.#add({ name, held: new Promise((done) => (release = done)), ...which });
    return () => {
      mend();
      release();
    };
  }

  /** Notes a call, and gives the fault that strikes it. */
  meet(call: Call): Pick<Fault, 'error' | 'delay' | 'held'> {
    this.all.push(call);
    const fault = [...this.#faults].find((each) => concerns(each, call));
    if (fault?.times) fault.times--;
    return fault ?? {};
  }

  #add(fault: Fault) {
    this.#faults.add(fault);
    return () => void this.#faults.delete(fault);
  }
}
