import type { Operations, Routes } from '../http/call';
import type { Ground, StateClass } from './ground';
import type { SwitchGroup } from './switches';

/** One subject of the chamber, whole. Its line in `subjects.ts` is all that the rest of the chamber knows of it. */
export interface Subject<State = unknown> {
  /** Made once at the start, with its demo data. Tests reach it as `world.<the subject's name>`. */
  state?: StateClass<State>;
  /** Its endpoints, pages and files. */
  routes?: Routes;
  /** Its operations at `POST /yonetim`, by `islem`. */
  operations?: Operations;
  /** What it offers on `/kumanda`; asked anew each time the page is drawn. */
  switches?(state: State, ground: Ground): SwitchGroup[];
  /** Puts right what its switches broke. Faults of HTTP and of the documents are taken away for it. */
  reset?(state: State): void;
  /** Does what time alone brings; called every second. */
  followClock?(state: State): void;
  /** Moves the demo market; called every few seconds, and never in tests. */
  tick?(state: State): void;
  /** Lines for whoever starts the chamber in a terminal. */
  greeting?(state: State): string[];
}

export const subject = <State = undefined>(parts: Subject<State>) => parts;
