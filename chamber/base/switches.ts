import type { DocumentStore } from '../documents/store';
import type { Fault, FaultScope, Faults, Paths } from '../http/faults';

// What a subject offers on "/kumanda", and the usual kinds of it.

export interface Switch {
  /** Also its name when pressed: no two alike in a group. */
  label: string;
  turn(): void;
  /** Absent for a button that only does something. */
  on?: boolean;
}

/** A button with values to choose or type. */
export interface SwitchForm {
  label: string;
  /** A field with `options` is chosen from them; one without takes a number. */
  fields: { name: string; label: string; options?: { value: string; label: string }[] }[];
  submit(values: Record<string, string>): void;
}

export interface SwitchGroup {
  /** Groups of one title are drawn as one, whichever subjects offer them. */
  title: string;
  switches?: Switch[];
  forms?: SwitchForm[];
  /** Things to read or to follow. */
  lines?: { text: string; href?: string }[];
}

export const toggle = (label: string, on: boolean, set: (on: boolean) => void): Switch => ({
  label,
  on,
  turn: () => set(!on),
});

/** Turns a yes-or-no field of a state. */
export const flag = <Key extends string>(label: string, state: Record<NoInfer<Key>, boolean>, key: Key) =>
  toggle(label, state[key], (on) => {
    state[key] = on;
  });

export const faultToggle = (
  label: string,
  faults: Faults,
  paths: Paths,
  fault: Fault,
  scope: FaultScope = {},
) =>
  toggle(label, JSON.stringify(faults.get(paths, scope)) === JSON.stringify(fault), (on) =>
    faults.set(paths, on ? fault : null, scope),
  );

const USUAL_FAULTS: [string, Fault][] = [
  ['Yarıda takılan gövde', { tur: 'yarim' }],
  ['Yarıda kopan gövde', { tur: 'kesik' }],
  ['Yanıtsız kopuş', { tur: 'kopuk' }],
  ['İşlenir, yanıtı kaybolur', { tur: 'kayip' }],
  ['HTML, durum 200', { tur: 'html' }],
  ['Güvenlik duvarının sayfası (403)', { tur: 'html', durum: 403 }],
  ['Hata 500', { tur: 'durum', durum: 500 }],
  ['Hata 503', { tur: 'durum', durum: 503 }],
  ['5 saniye gecikme', { tur: 'gecikme', ms: 5000 }],
];

/** The usual faults of an endpoint, and `more` of its own; one is on at a time. */
export const faultSwitches = (
  faults: Faults,
  paths: Paths,
  { more = [], ...scope }: FaultScope & { more?: [string, Fault][] } = {},
): Switch[] => [
  { label: 'Arıza yok', on: !faults.get(paths, scope), turn: () => faults.set(paths, null, scope) },
  ...[...USUAL_FAULTS, ...more].map(([label, fault]) => faultToggle(label, faults, paths, fault, scope)),
];

export const failingDocument = (documents: DocumentStore, path: string) =>
  toggle(`${path} dinlenemiyor`, documents.readError(path) !== null, (on) =>
    on ? documents.failListeners(path) : documents.restore(path),
  );
