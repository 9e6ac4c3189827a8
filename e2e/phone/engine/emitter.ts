type Listener = (...args: unknown[]) => void;

const listeners = new WeakMap<object, Map<string, Set<Listener>>>();

function listenersOf(emitter: object, event: string) {
  if (!listeners.has(emitter)) listeners.set(emitter, new Map());
  const events = listeners.get(emitter)!;
  if (!events.has(event)) events.set(event, new Set());
  return events.get(event)!;
}

/** What Expo's modules and shared objects are built on. */
export class Emitter {
  addListener(event: string, listener: Listener) {
    listenersOf(this, event).add(listener);
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener) {
    listenersOf(this, event).delete(listener);
  }
  removeAllListeners(event: string) {
    listenersOf(this, event).clear();
  }
  listenerCount(event: string) {
    return listenersOf(this, event).size;
  }
  emit(event: string, ...args: unknown[]) {
    for (const listener of [...listenersOf(this, event)]) listener(...args);
  }
}

export class SharedObject extends Emitter {
  release() {}
}
