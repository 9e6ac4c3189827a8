import { createStore } from '@/core/base/store';
import { useApp } from '@/shell/state/use-app';
import { useStore } from '@/ui/use-store';

const kept = createStore<Record<string, unknown>>({});

/**
 * State that outlives its card: only the open tab's cards are mounted, and a glance at another one must lose neither a
 * half-written text nor how a sending ended. `name` holds the account: nobody else may see it.
 */
export function useKept<T>(name: string, initial: T) {
  const value = (useStore(kept)[name] as T | undefined) ?? initial;
  const set = (next: T | ((current: T) => T)) =>
    kept.set((all) => {
      const current = (all[name] as T | undefined) ?? initial;
      return { ...all, [name]: typeof next === 'function' ? (next as (current: T) => T)(current) : next };
    });
  return [value, set] as const;
}

/** Names what belongs to the admin who is logged in, also once the token is renewed. */
export function useAdminName(name: string): string {
  const { adminInfo, adminToken } = useApp();
  return `${adminInfo?.id ?? adminToken} ${name}`;
}
