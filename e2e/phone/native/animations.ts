// Animations that run on the native side: they take their time and report their end. Nothing moves.
import type { Play } from '../engine/modules';

interface Config {
  frames?: number[];
  toValue?: number;
  iterations?: number;
}
type Ended = (result: { finished: boolean; value?: number }) => void;

const SPRING_MS = 300;

const UNSEEN = [
  'updateAnimatedNodeConfig',
  'startListeningToAnimatedNodeValue',
  'stopListeningToAnimatedNodeValue',
  'connectAnimatedNodes',
  'disconnectAnimatedNodes',
  'setAnimatedNodeOffset',
  'flattenAnimatedNodeOffset',
  'extractAnimatedNodeOffset',
  'connectAnimatedNodeToView',
  'disconnectAnimatedNodeFromView',
  'restoreDefaultValues',
  'dropAnimatedNode',
  'addAnimatedEventToView',
  'removeAnimatedEventFromView',
  'startOperationBatch',
  'finishOperationBatch',
];

export const play: Play = ({ os, realm }) => {
  const values = new Map<number, number | undefined>();
  const running = new Map<number, Ended>();
  const end = (id: number, result: Parameters<Ended>[0]) => {
    const ended = running.get(id);
    running.delete(id);
    ended?.(result);
  };
  return {
    turbo: {
      [os === 'ios' ? 'NativeAnimatedModule' : 'NativeAnimatedTurboModule']: null,
      [os === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
        ...Object.fromEntries(UNSEEN.map((name) => [name, () => {}])),
        queueAndExecuteBatchedOperations: undefined,
        createAnimatedNode: (node: number, { value }: { value?: number }) => void values.set(node, value),
        setAnimatedNodeValue: (node: number, value: number) => void values.set(node, value),
        getValue: (node: number, answer: (value?: number) => void) =>
          realm.later(() => answer(values.get(node))),
        startAnimatingNode(
          id: number,
          node: number,
          { frames, toValue, iterations = 1 }: Config,
          ended: Ended,
        ) {
          running.set(id, ended);
          if (iterations < 0) return;
          const ms = frames ? (frames.length * 1000) / 60 : SPRING_MS;
          realm.later(() => {
            if (running.has(id)) values.set(node, toValue);
            end(id, { finished: true, value: toValue });
          }, ms * iterations);
        },
        stopAnimation: (id: number) => realm.later(() => end(id, { finished: false })),
      },
    },
  };
};
