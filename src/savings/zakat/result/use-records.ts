import { useState } from 'react';
import { quietly } from '@/core/base/async';
import { yerelIso } from '@/core/base/calendar';
import { showAlert } from '@/platform/alert';
import { degerliEylem } from '@/shell/device/review-prompt';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { newId } from '../../ids';
import { useSaved } from '../../kit/use-saved';
import { zekatKayitDeposu } from '../../stores';
import { kayitEkle, odemeIsle, type ZekatKaydi } from '../records';
import type { ZekatSonucu } from '../rules';

export type ZakatRecords = ReturnType<typeof useZakatRecords>;

/** The saved results, changed one at a time. */
export function useZakatRecords() {
  const saved = useSaved(zekatKayitDeposu);
  const { mesgul: busy, calistir } = useIslemKilidi();
  /** The record whose payment editor is open. */
  const [editing, setEditing] = useState<string | null>(null);

  const kayitlariYaz = (apply: (kayitlar: ZekatKaydi[]) => ZekatKaydi[] | null, done?: () => void) =>
    calistir(async () => {
      if (await saved.save(() => zekatKayitDeposu.change(apply))) done?.();
    });
  const odemeKapat = () => setEditing(null);
  const odemeAc = (id: string) => setEditing((open) => (open === id ? null : id));
  /** `odenen`: all that has been given so far. */
  const odemeYaz = (id: string, odenen: number) =>
    kayitlariYaz((kayitlar) => odemeIsle(kayitlar, id, odenen), odemeKapat);

  function kaydet(sonuc: ZekatSonucu, iz: string) {
    const now = Date.now();
    kayitlariYaz(
      (kayitlar) => kayitEkle(kayitlar, sonuc, yerelIso(now), iz, newId(now)),
      () => {
        odemeKapat();
        quietly(degerliEylem());
      },
    );
  }

  const odemeSifirla = (id: string, tarih: string) =>
    showAlert('Verilen tutar sıfırlansın mı?', `${tarih} tarihli hesapta işaretlediğin ödeme silinecek.`, [
      { text: 'Vazgeç', style: 'cancel' },
      { text: 'Sıfırla', style: 'destructive', onPress: () => odemeYaz(id, 0) },
    ]);

  function kayitSil(id: string, tarih: string) {
    showAlert('Kaydı sil?', `${tarih} tarihli hesap silinecek.`, [
      { text: 'Vazgeç', style: 'cancel' },
      {
        text: 'Sil',
        style: 'destructive',
        onPress: () => kayitlariYaz((kayitlar) => kayitlar.filter((kayit) => kayit.id !== id)),
      },
    ]);
  }

  return { saved, busy, editing, kaydet, odemeAc, odemeYaz, odemeSifirla, kayitSil };
}
