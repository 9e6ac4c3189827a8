import { withTimeLimit } from '@/core/base/async';
import { YAZILAMADI } from '@/core/text/errors';
import { showAlert } from '@/platform/alert';
import { useLoad } from '@/ui/use-load';

export interface Saved<T> {
  /** What is stored; undefined until it has been read. */
  value: T | undefined;
  /** It could not be read, which is not the same as empty. */
  failed: boolean;
  loading: boolean;
  reload(): Promise<unknown>;
  /**
   * Shows what `write` says is stored then. When it fails, the user is told and the screen stays as it was. A write must
   * do no harm when it is made twice: one that never seemed to end may end after all.
   */
  save(write: () => Promise<T>): Promise<boolean>;
}

/** Longer than a phone's storage ever takes. Nobody is kept in a sheet for more. */
const PATIENCE_MS = 8000;

/** Records that exist on this phone only. The screen never shows more than the phone has taken. */
export function useSaved<T>(store: { read(): Promise<T> }): Saved<T> {
  const { value, error, loading, reload, set } = useLoad('stored', store.read);
  async function save(write: () => Promise<T>) {
    const written = write().then((stored) => {
      set(stored);
      return true;
    });
    const done = await withTimeLimit(written, PATIENCE_MS).catch(() => false);
    if (done === true) return true;
    showAlert('Olmadı', YAZILAMADI);
    return false;
  }
  return { value, failed: value === undefined && error !== null, loading, reload, save };
}
