/**
 * One part of the app-wide state: it patches its own fields of the store, gives its actions, and works from `start`
 * until the function that `start` returns is called. A part can be started again afterwards.
 */
export interface AppPart<E = object> {
  actions: E;
  start(): () => void;
}
