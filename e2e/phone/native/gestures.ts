// Gestures that the native side recognises, and the views that worklets move in answer.
import type { Play } from '../engine/modules';
import type { Surface } from '../engine/surface';
import { everyView, type Props, type View } from '../engine/view';
import { type Parcel, startAnimationThread } from '../engine/worklets';

const [UNDETERMINED, BEGAN, ACTIVE, END] = [0, 2, 4, 5];

interface Handler {
  tag: number;
  name: string;
  config: Props;
  view?: number;
}

/** A gesture whose fingers are still on the glass. */
interface Held {
  move(further: object): void;
  release(): void;
}

/** The fingers. A gesture goes to the last drawn view that listens for it and takes touches; null when there is none. */
export class Gestures {
  readonly handlers = new Map<number, Handler>();
  /** What worklets have given each view, by its tag. */
  readonly moved = new Map<number, Props>();
  surface?: Surface;
  send: (handler: Handler, event: string, body: object) => void = () => {};

  pinch = (scale: number) => this.#begin('PinchGestureHandler', { scale });
  pan = (translationX: number, translationY: number) =>
    this.#begin('PanGestureHandler', { translationX, translationY });
  taps = (count: number) =>
    this.#begin('TapGestureHandler', {}, ({ numberOfTaps = 1 }) => numberOfTaps === count);

  /** How the view under the fingers is moved: `{ translateX: 0, scale: 2 }`. */
  transform(): Props {
    const view = this.#inReach().findLast(({ tag }) =>
      [...this.handlers.values()].some((each) => each.view === tag),
    );
    const steps = everyView(view ? [view] : []).flatMap(
      ({ tag, props }) => (this.moved.get(tag) ?? props).transform ?? [],
    );
    return Object.assign({}, ...steps);
  }

  #inReach(): View[] {
    return (this.surface?.shown() ?? [])
      .filter((path) => !path.some(({ props }) => props.pointerEvents === 'none'))
      .map((path) => path.at(-1)!);
  }

  #begin(name: string, body: object, fits: (config: Props) => boolean = () => true): Held | null {
    const listening = [...this.handlers.values()].filter(
      (each) => each.name === name && each.config.enabled !== false && fits(each.config),
    );
    const handler = this.#inReach()
      .flatMap(({ tag }) => listening.filter(({ view }) => view === tag))
      .at(-1);
    if (!handler) return null;
    const change = (oldState?: number, state?: number) =>
      this.send(handler, 'onGestureHandlerStateChange', { ...body, oldState, state });
    change(UNDETERMINED, BEGAN);
    change(BEGAN, ACTIVE);
    const move = (further: object) =>
      this.send(handler, 'onGestureHandlerEvent', { ...body, ...further, state: ACTIVE });
    move({});
    return { move, release: () => change(ACTIVE, END) };
  }
}

export const play: Play = ({ device, realm, surface }) => {
  const gestures = device.use(Gestures);
  const { handlers, moved } = gestures;
  const listeners = new Map<number, { worklet: Parcel; event: string; view: number }>();
  const now = realm.context.nativePerformanceNow;
  let thread: ReturnType<typeof startAnimationThread>;
  let lastListener = 0;

  handlers.clear();
  moved.clear();
  gestures.surface = surface;
  gestures.send = (handler, event, body) => {
    for (const { worklet, ...heard } of [...listeners.values()]) {
      if (heard.event === event && heard.view === handler.view)
        realm.enter(() => thread.run(worklet, now(), { ...body, handlerTag: handler.tag, eventName: event }));
    }
  };

  return {
    turbo: {
      WorkletsModule: {
        installTurboModule() {
          thread = startAnimationThread(realm);
          realm.context.__workletsModuleProxy = thread.module;
          return true;
        },
        start: () => true,
      },
      ReanimatedModule: {
        installTurboModule() {
          Object.assign(thread.ui, {
            _getAnimationTimestamp: now,
            _maybeFlushUIUpdatesQueue() {},
            _updateProps(operations: { shadowNodeWrapper: View; updates: Props }[]) {
              for (const {
                shadowNodeWrapper: { tag },
                updates,
              } of operations)
                moved.set(tag, { ...moved.get(tag), ...updates });
            },
          });
          realm.context.__reanimatedModuleProxy = {
            registerEventHandler(worklet: Parcel, event: string, view: number) {
              listeners.set(++lastListener, { worklet, event, view });
              return lastListener;
            },
            unregisterEventHandler: (id: number) => void listeners.delete(id),
            getStaticFeatureFlag: (name: string) =>
              require('react-native-reanimated/src/featureFlags/staticFlags.json')[name],
            setDynamicFeatureFlag() {},
            setCSSEventHandler() {},
            getSettledUpdates: () => [],
            setViewStyle() {},
            markNodeAsRemovable() {},
            unmarkNodeAsRemovable() {},
          };
          return true;
        },
      },
      RNGestureHandlerModule: {
        installUIRuntimeBindings: () => true,
        createGestureHandler(name: string, tag: number, config: Props) {
          if (handlers.has(tag)) throw new Error(`Handler with tag ${tag} already exists.`);
          handlers.set(tag, { tag, name, config });
        },
        setGestureHandlerConfig: (tag: number, config: Props) =>
          void Object.assign(handlers.get(tag) ?? {}, { config }),
        configureRelations() {},
        attachGestureHandler(tag: number, view: number) {
          const handler = handlers.get(tag);
          if (!handler) throw new Error(`Handler with tag ${tag} does not exists`);
          handler.view = view;
        },
        dropGestureHandler: (tag: number) => void handlers.delete(tag),
        flushOperations() {},
      },
    },
  };
};
