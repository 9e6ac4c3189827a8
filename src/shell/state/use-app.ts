import { createContext, useContext, useState, useSyncExternalStore } from 'react';
import {
  type AppDegerleri,
  type AppDurumu,
  type AppEylemleri,
  type AppStore,
  ILK_DEGERLER,
} from './app-state';

export interface AppContextValue {
  store: AppStore;
  actions: AppEylemleri;
}

export const AppContext = createContext<AppContextValue | null>(null);

const FIELDS = Object.keys(ILK_DEGERLER) as (keyof AppDegerleri)[];

/**
 * Gives one component the app state and redraws it only when a field that it has read changes: a new price does not
 * touch a screen that shows none. The record is a new one whenever one of those fields changed.
 */
class Watcher {
  readonly fieldsRead = new Set<keyof AppDegerleri>();
  values: AppDegerleri;
  private snapshot: AppDurumu;

  constructor(private context: AppContextValue) {
    this.values = context.store.get();
    this.snapshot = this.newSnapshot();
  }

  getSnapshot = (): AppDurumu => {
    const previous = this.values;
    const next = this.context.store.get();
    if (next !== previous) {
      this.values = next;
      for (const field of this.fieldsRead) {
        if (!Object.is(previous[field], next[field])) {
          this.snapshot = this.newSnapshot();
          break;
        }
      }
    }
    return this.snapshot;
  };

  private newSnapshot(): AppDurumu {
    return Object.assign(Object.create(READER), this.context.actions, { watcher: this });
  }
}

/** Reading a field here is what makes its component listen to it. */
const READER = {} as { watcher: Watcher };
for (const field of FIELDS) {
  Object.defineProperty(READER, field, {
    get(this: { watcher: Watcher }) {
      this.watcher.fieldsRead.add(field);
      return this.watcher.values[field];
    },
  });
}

const OUTSIDE = 'useApp, AppProvider içinde kullanılmalı';

export function useApp(): AppDurumu {
  const context = useContext(AppContext);
  if (!context) throw new Error(OUTSIDE);
  const [watcher] = useState(() => new Watcher(context));
  return useSyncExternalStore(context.store.subscribe, watcher.getSnapshot, watcher.getSnapshot);
}

/** One plain value worked out from the state; its component is redrawn only when this value changes. */
export function useAppValue<T extends string | number | boolean | null>(
  select: (values: AppDegerleri) => T,
): T {
  const context = useContext(AppContext);
  if (!context) throw new Error(OUTSIDE);
  const read = () => select(context.store.get());
  return useSyncExternalStore(context.store.subscribe, read, read);
}
