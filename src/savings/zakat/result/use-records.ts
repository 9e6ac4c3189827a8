import { useState } from 'react';
import { quietly } from '@/core/base/async';
import { yerelIso } from '@/core/base/calendar';
import { showAlert } from '@/platform/alert';
import { degerliEylem } from '@/shell/device/review-prompt';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { newId } from '../../ids';
import { useSaved } from '../../kit/use-saved';
import { zekatKayitDeposu } from '../../stores';
import { kayitCikar, kayitEkle, odemeDurumu, odemeIsle, type ZekatKaydi } from '../records';
import type { ZekatSonucu } from '../rules';

export type ZakatRecords = ReturnType<typeof useZakatRecords>;

/** The saved results. One change at a time: a record without an id is known by its place, which a change may move. */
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
  const odemeAc = (kimlik: string) => setEditing((open) => (open === kimlik ? null : kimlik));
  const odemeYaz = (kimlik: string, tutar: (kayit: ZekatKaydi) => number) =>
    kayitlariYaz((kayitlar) => odemeIsle(kayitlar, kimlik, tutar), odemeKapat);

  function odemeEkle(kimlik: string, tutar: number) {
    if (tutar > 0) odemeYaz(kimlik, (kayit) => odemeDurumu(kayit).odenen + tutar);
  }

  function kaydet(sonuc: ZekatSonucu) {
    const now = Date.now();
    kayitlariYaz(
      (kayitlar) => kayitEkle(kayitlar, sonuc, yerelIso(now), newId(now)),
      () => {
        odemeKapat();
        quietly(degerliEylem());
      },
    );
  }

  const odemeSifirla = (kimlik: string, tarih: string) =>
    showAlert('Verilen tutar sıfırlansın mı?', `${tarih} tarihli hesapta işaretlediğin ödeme silinecek.`, [
      { text: 'Vazgeç', style: 'cancel' },
      { text: 'Sıfırla', style: 'destructive', onPress: () => odemeYaz(kimlik, () => 0) },
    ]);

  function kayitSil(kimlik: string, tarih: string) {
    // Its place, and with it its identity, may pass to the next record.
    const forget = () => setEditing((open) => (open === kimlik ? null : open));
    showAlert('Kaydı sil?', `${tarih} tarihli hesap silinecek.`, [
      { text: 'Vazgeç', style: 'cancel' },
      {
        text: 'Sil',
        style: 'destructive',
        onPress: () => kayitlariYaz((kayitlar) => kayitCikar(kayitlar, kimlik), forget),
      },
    ]);
  }

  return { saved, busy, editing, kaydet, odemeAc, odemeYaz, odemeEkle, odemeSifirla, kayitSil };
}
