import { operationRoutes } from './accounts/operations';
import { Ground, type GroundOptions } from './base/ground';
import type { Subject } from './base/subject';
import type { SwitchGroup } from './base/switches';
import type { Routes } from './http/call';
import type { Fault, FaultScope, Paths } from './http/faults';
import { Stranger } from './stranger/stranger';
import * as subjects from './subjects';

type Subjects = typeof subjects;
type States = {
  readonly [Name in keyof Subjects]: Subjects[Name] extends Subject<infer State> ? State : never;
};

/** The subjects, put together on one ground. */
class Assembly extends Ground {
  readonly stranger = new Stranger(this);
  /** Each comes after those it is built on, so that it finds them already reset or moved. */
  readonly #parts: { subject: Subject; state: unknown }[] = [];

  constructor(address: string, options?: GroundOptions) {
    super(address, options);
    for (const [name, subject] of Object.entries<Subject>(subjects)) {
      if (name in this) throw new Error(`A subject can't be named ${name}`);
      const state = subject.state && this.use(subject.state);
      Object.assign(this, { [name]: state });
      this.#parts.push({ subject, state });
    }
    const kinds = this.kinds();
    const place = ({ state }: Subject) => (state ? kinds.indexOf(state) : kinds.length);
    this.#parts.sort((a, b) => place(a.subject) - place(b.subject));
  }

  routes(): Routes[] {
    const all = this.#parts.map(({ subject }) => subject);
    return [
      ...all.map(({ routes = {} }) => routes),
      operationRoutes(all.map(({ operations = {} }) => operations)),
    ];
  }

  switches(): SwitchGroup[] {
    return [
      // Whoever has broken something looks for the way back first.
      { title: 'Hepsi', switches: [{ label: 'Her şeyi düzelt', turn: () => this.duzelt() }] },
      ...this.#parts.flatMap(({ subject, state }) => subject.switches?.(state, this) ?? []),
    ];
  }

  greeting(): string[] {
    return this.#parts.flatMap(({ subject, state }) => subject.greeting?.(state) ?? []);
  }

  /** Does what time alone brings. A test that moved the clock calls it, and needn't wait for the next second. */
  followClock() {
    for (const { subject, state } of this.#parts) subject.followClock?.(state);
  }

  tick() {
    for (const { subject, state } of this.#parts) subject.tick?.(state);
  }

  /** Puts a fault on endpoints or pages; null takes it away. */
  ariza(paths: Paths, fault: Fault | null, scope?: FaultScope) {
    this.faults.set(paths, fault, scope);
  }

  /** Everything works again: no faults, open, fresh. */
  duzelt() {
    this.faults.clear();
    this.documents.restore();
    for (const { subject, state } of this.#parts) subject.reset?.(state);
  }
}

/** Everything the chamber knows: each subject's state by its name, `world.prices` say. */
export type World = Assembly & States;

export const createWorld = (address: string, options?: GroundOptions) =>
  new Assembly(address, options) as World;
