import { useEffect } from 'react';
import { onayIste } from '@/panel/kit/dialogs';

/** The forms on the open tab that hold something typed. */
const unsaved = new Set<object>();

/** While `dirty`, the panel asks before it goes elsewhere: what was typed would be gone. */
export function useUnsaved(dirty: boolean): void {
  useEffect(() => {
    if (!dirty) return;
    const form = {};
    unsaved.add(form);
    return () => void unsaved.delete(form);
  }, [dirty]);
}

export function leaveForm(leave: () => void): void {
  const text = 'Yazdıkların henüz kaydedilmedi; çıkarsan silinir.';
  if (unsaved.size > 0) onayIste('Kaydetmeden çıkılsın mı?', text, 'Çık', leave, true);
  else leave();
}
