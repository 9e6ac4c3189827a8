import type { ListeFiyat } from '@/core/api/records';
import { finiteNumber } from '@/core/base/readers';
import { PAKETLER, type Paket } from '@/core/members/packages';
import { sayiYaz } from '@/core/text/numbers';
import { PAKET_ADLARI } from '../status';

const VARSAYILAN_TAVAN = 1_000_000;

type FiyatTaslagi = Record<Paket, string> & { kdvDahil: boolean };

export function listeTutarYazi(value: unknown): string {
  const tutar = finiteNumber(value);
  return tutar === null ? '—' : `${sayiYaz(tutar)} ₺`;
}

export const kdvYazi = (dahil: unknown): string => (dahil ? 'dahil' : 'hariç');

const tutarYazi = (value: unknown) => {
  const tutar = finiteNumber(value);
  return tutar === null ? '' : sayiYaz(tutar);
};

export const taslakAc = ({ listeFiyat }: ListeFiyat): FiyatTaslagi => ({
  standart: tutarYazi(listeFiyat.standart),
  premium: tutarYazi(listeFiyat.premium),
  kdvDahil: listeFiyat.kdvDahil === true,
});

/** A comma stays in the field: without it, the kuruş after it would become lira. */
export const fiyatSuz = (typed: string): string => typed.replace(/[^\d., ]/g, '').slice(0, 9);

/**
 * What a save would send, and what stands in its way. An emptied field changes nothing. `unsure`: what an earlier save has
 * sent, without an answer.
 */
export function taslakOku(taslak: FiyatTaslagi, { listeFiyat, tavan }: ListeFiyat, unsure: object = {}) {
  const enCok = finiteNumber(tavan) ?? VARSAYILAN_TAVAN;
  const body: ListeFiyat['listeFiyat'] = {};
  let ileti: string | null = null;
  for (const paket of PAKETLER) {
    const digits = taslak[paket].replace(/,.*/, '').replace(/\D/g, '');
    if (digits === '') continue;
    const tutar = Number(digits);
    if (tutar < 1 || tutar > enCok)
      ileti = `${PAKET_ADLARI[paket]} fiyatı 1 – ${sayiYaz(enCok)} ₺ arası olmalı.`;
    else if (tutar !== listeFiyat[paket] || paket in unsure) body[paket] = tutar;
  }
  if (taslak.kdvDahil !== (listeFiyat.kdvDahil === true) || 'kdvDahil' in unsure)
    body.kdvDahil = taslak.kdvDahil;
  return { body, ileti };
}
