import { createStore } from '@/core/base/store';
import { useStore } from '@/ui/use-store';

type Changes = Record<string, unknown>;

/** What is being changed, and to what. It outlives the cards: closing one must not unlock a second paid year. */
const running = createStore<Changes>({});

export const useRunning = () => useStore(running);

/** Runs the action, unless one of its changes is under way already. */
export async function alone(changes: Changes, action: () => Promise<unknown>): Promise<boolean> {
  if (Object.keys(changes).some((name) => name in running.get())) return false;
  running.set((current) => ({ ...current, ...changes }));
  try {
    return (await action()) !== false;
  } finally {
    running.set((current) =>
      Object.fromEntries(Object.entries(current).filter(([name]) => !(name in changes))),
    );
  }
}
