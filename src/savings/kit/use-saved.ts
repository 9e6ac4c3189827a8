import { showAlert } from '@/platform/alert';
import { useLoad } from '@/ui/use-load';

export interface Saved<T> {
  /** What is stored; undefined until it has been read. */
  value: T | undefined;
  /** It could not be read, which is not the same as empty. */
  failed: boolean;
  loading: boolean;
  reload(): Promise<T | null>;
  /** Shows what `write` says is stored then. When it fails, the user is told and the screen stays as it was. */
  save(write: () => Promise<T>): Promise<boolean>;
}

/** Records that exist on this phone only. The screen never shows more than the phone has taken. */
export function useSaved<T>(store: { read(): Promise<T> }): Saved<T> {
  const { value, error, loading, reload, set } = useLoad('stored', store.read);
  const save = (write: () => Promise<T>) =>
    write().then(
      (stored) => {
        set(stored);
        return true;
      },
      () => {
        showAlert('Olmadı', 'Kayıtlar yazılamadı. Tekrar dene.');
        return false;
      },
    );
  return { value, failed: value === undefined && error !== null, loading, reload, save };
}
