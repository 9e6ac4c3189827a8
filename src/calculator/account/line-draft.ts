// One line of the account while it lies in the editor.
import { type DuzenlemeBaglami, kalemDuzenle } from '@/core/bill/bill';
import { ikramNotu } from '@/core/bill/receipt';
import type { HesapKalemi, Yon } from '@/core/bill/types';
import { ODEME_TURLERI, type OdemeTuru } from '../constants';
import { birimGirdisi, fiyatMetni, sayi } from '../numbers';
import { type Alan, fiyatinAni } from './account';
import { birimHanesi, tusUygula } from './keys';
import { resmiFiyatYaz } from './labels';

export interface KalemTaslagi {
  kalem: HesapKalemi;
  miktarMetni: string;
  yazilanBirim: string | null;
  resmiyeDon: boolean;
  yon: Yon;
  tur: OdemeTuru;
  alan: Alan;
}

export const taslakAc = (kalem: HesapKalemi): KalemTaslagi => ({
  kalem,
  miktarMetni: fiyatMetni(kalem.miktar),
  yazilanBirim: null,
  resmiyeDon: false,
  yon: kalem.yon,
  tur: ODEME_TURLERI.find((tur) => tur === kalem.ad) ?? 'Nakit',
  alan: 'miktar',
});

/** The line as it would be saved. */
export function taslakCoz(taslak: KalemTaslagi, baglam: DuzenlemeBaglami) {
  const { kalem, yazilanBirim, resmiyeDon, yon, tur } = taslak;
  const urun = baglam.urun ?? null;
  const miktar = sayi(taslak.miktarMetni);
  const edited = kalemDuzenle(
    kalem,
    {
      miktar: miktar > 0 ? miktar : kalem.miktar,
      yon,
      ...(kalem.nakit && { tur }),
      ...(yazilanBirim === null ? { resmiyeDon } : { birim: sayi(yazilanBirim) }),
    },
    baglam,
  );
  const repriced = yazilanBirim !== null || (urun !== null && (resmiyeDon || yon !== kalem.yon));
  const yeni = repriced ? { ...edited, an: fiyatinAni(edited, urun, Date.now()) } : edited;
  return {
    yeni,
    birimMetni: yazilanBirim ?? birimGirdisi(yeni.birim, kalem.doviz),
    gecerli: miktar > 0 && yeni.birim > 0,
  };
}

export function taslakTusu(taslak: KalemTaslagi, key: string, baglam: DuzenlemeBaglami): KalemTaslagi {
  if (taslak.alan === 'miktar') return { ...taslak, miktarMetni: tusUygula(taslak.miktarMetni, key) };
  const { birimMetni } = taslakCoz(taslak, baglam);
  return { ...taslak, yazilanBirim: tusUygula(birimMetni, key, birimHanesi(taslak.kalem.doviz)) };
}

export const taslakYonu = (taslak: KalemTaslagi, yon: Yon): KalemTaslagi =>
  yon === taslak.yon ? taslak : { ...taslak, yon, yazilanBirim: null, resmiyeDon: false };

export const taslakResmiye = (taslak: KalemTaslagi): KalemTaslagi => ({
  ...taslak,
  yazilanBirim: null,
  resmiyeDon: true,
});

export const taslakNotu = (kalem: HesapKalemi, ikramAcik: boolean): string =>
  [
    kalem.resmi === undefined ? 'Resmi fiyat yok' : resmiFiyatYaz(kalem.resmi, kalem.doviz, kalem.taban),
    ikramNotu(kalem),
    kalem.elle && ikramAcik && 'elle fiyat, ikram uygulanmaz',
  ]
    .filter(Boolean)
    .join(' · ');
