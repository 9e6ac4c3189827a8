import { useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import { showAlert } from '@/platform/alert';
import { degerliEylem } from '@/shell/device/review-prompt';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { type IdentifiedRecord, newId } from '../ids';
import { kalemAdi, type PortfoyKalemi, type Urunler } from '../valuation';
import { kalemYaz, type Sekme, taslakAc, taslakCoz } from './draft';

/** Applies a change to the stored holdings; true once the phone has it. */
export type PortfoyKaydet = (apply: (records: IdentifiedRecord[]) => IdentifiedRecord[]) => Promise<boolean>;

export type HoldingEditor = ReturnType<typeof useHoldingEditor>;

export function useHoldingEditor(products: Urunler, portfoyKaydet: PortfoyKaydet) {
  const [open, setOpen] = useState(false);
  const [draft, setDraft] = useState(() => taslakAc(null, 'altin', products));
  const { mesgul: saving, calistir } = useIslemKilidi();
  /** Of the holding that the sheet writes: saved twice it is still one. */
  const id = useRef('');
  const toDelete = useRef<PortfoyKalemi | null>(null);

  function formuAc(kalem: PortfoyKalemi | null, sekme: Sekme = 'altin') {
    toDelete.current = null;
    id.current = kalem?.id ?? newId(Date.now());
    setDraft(taslakAc(kalem, sekme, products));
    setOpen(true);
  }

  const kalemKaydet = () =>
    calistir(async () => {
      // The sheet can still be tapped while it fades.
      if (!open) return;
      const result = taslakCoz(draft, products, Date.now());
      if ('refusal' in result) return showAlert(...result.refusal);
      if (!(await portfoyKaydet((records) => kalemYaz(records, id.current, result.fields)))) return;
      setOpen(false);
      quietly(degerliEylem());
    });

  function silOnayi(kalem: PortfoyKalemi) {
    showAlert('Silinsin mi?', `${kalemAdi(kalem, products)} portföyünden kaldırılacak.`, [
      { text: 'Vazgeç', style: 'cancel' },
      {
        text: 'Sil',
        style: 'destructive',
        onPress: () => portfoyKaydet((records) => records.filter(({ id }) => id !== kalem.id)),
      },
    ]);
  }

  function closeToDelete() {
    toDelete.current = draft.kalem;
    setOpen(false);
  }

  function onGone() {
    if (toDelete.current) silOnayi(toDelete.current);
    toDelete.current = null;
  }

  const close = () => setOpen(false);
  return { open, draft, saving, setDraft, formuAc, kalemKaydet, silOnayi, close, closeToDelete, onGone };
}
