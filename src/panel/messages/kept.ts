import { createStore } from '@/core/base/store';
import { useApp } from '@/shell/state/use-app';
import { useStore } from '@/ui/use-store';

const drafts = createStore<Record<string, unknown>>({});
const passing = createStore<Record<string, unknown>>({});

function useEntry<T>(store: typeof drafts, name: string, initial: T) {
  const value = (useStore(store)[name] as T | undefined) ?? initial;
  const set = (next: T | ((current: T) => T)) =>
    store.set((all) => {
      const current = (all[name] as T | undefined) ?? initial;
      return { ...all, [name]: typeof next === 'function' ? (next as (current: T) => T)(current) : next };
    });
  return [value, set] as const;
}

/**
 * State that outlives its card: only the open tab's cards are mounted, and a glance at another one must not lose a
 * half-written text. `name` holds the account: nobody else may see it.
 */
export const useKept = <T>(name: string, initial: T) => useEntry(drafts, name, initial);

/** The same until the panel closes: days later nobody thinks of how a sending ended, or of where the last push led. */
export const useKeptWhileOpen = <T>(name: string, initial: T) => useEntry(passing, name, initial);

export const panelClosed = () => passing.set({});

/** Names what belongs to the admin who is logged in, also once the token is renewed. */
export function useAdminName(name: string): string {
  const { adminInfo, adminToken } = useApp();
  return `${adminInfo?.id ?? adminToken} ${name}`;
}
