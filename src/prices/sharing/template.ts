import { quietly } from '@/core/base/async';
import { storage } from '@/platform/storage';
import { useLoad } from '@/ui/use-load';

const STORAGE_KEY = 'tavu_kart_sablon';

export interface TemplateChoice {
  /** As it was stored, so it may name a template that is gone; null before the first choice. */
  id: string | null;
  sec: (id: string) => void;
}

/** The card template that the user last chose. */
export function useTemplateChoice(): TemplateChoice {
  const { value: id = null, set: setId } = useLoad(STORAGE_KEY, storage.get);
  const sec = (next: string) => {
    setId(next);
    quietly(storage.set(STORAGE_KEY, next));
  };
  return { id, sec };
}
