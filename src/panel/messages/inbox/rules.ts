import type { IletisimMesaji } from '@/core/api/records';
import { gecerliTarih, phoneClock } from '@/core/base/clock';
import { encodeText } from '@/core/text/addresses';
import { gunAyYil } from '@/core/text/days';
import { duzMetin } from '@/core/text/server-text';
import { trKucuk } from '@/core/text/turkish';
import { kisaTarih } from '@/panel/kit/dates';
import { silmeSuresi } from './deletion';

type Talep = Pick<IletisimMesaji, 'name' | 'message'>;

export const okunur = (text: unknown): string => duzMetin(text).trim();

export const hataMetni = (error: unknown): string =>
  (error instanceof Error && error.message) || 'Bir sorun oluştu';

export const uyeNo = ({ message }: Talep): string | null =>
  /Üye No:\s*(\d+)/i.exec(duzMetin(message))?.[1] ?? null;

/** Up to the matching parenthesis: a shop's own name may hold a pair. */
export function talepteParantezAdi({ message }: Talep): string | null {
  const rest = /Üye No:\s*\d+\s*(\([\s\S]*)?/i.exec(duzMetin(message))?.[1] ?? '';
  let depth = 0;
  let end = -1;
  for (let i = 0; i < rest.length; i++) {
    if (rest[i] === '(') depth += 1;
    if (rest[i] !== ')') continue;
    end = i;
    depth -= 1;
    if (depth === 0) break;
  }
  const ad = end < 0 ? '' : rest.slice(1, end).trim();
  return ad && ad !== '?' ? ad : null;
}

/** Takes a text as the server sent it. */
export const adAnahtari = (ad: unknown): string => trKucuk(duzMetin(ad)).replace(/\s+/g, ' ').trim();

/** The first name in a request that is not the registered one. */
export const farkliAd = (talep: Talep, kayitliAd: unknown): string | null =>
  [okunur(talep.name), talepteParantezAdi(talep)].find(
    (ad) => ad && adAnahtari(ad) !== adAnahtari(kayitliAd),
  ) ?? null;

export function sonGun(mesaj: IletisimMesaji): string {
  const sure = silmeSuresi(mesaj);
  return sure ? kisaTarih(sure.son) : '';
}

/** The nearest deadline first; one that is not known, before all. */
export const sonGuneGore = (talepler: readonly IletisimMesaji[]): IletisimMesaji[] =>
  [...talepler].sort((a, b) => (silmeSuresi(a)?.son ?? 0) - (silmeSuresi(b)?.son ?? 0));

/** "5 Oca 14:07", with the year in another one. */
export function zaman(time: unknown, now = Date.now()): string {
  const moment = gecerliTarih(time);
  if (!moment) return '—';
  const day = phoneClock(moment);
  return `${gunAyYil(day, phoneClock(now), true)} ${day.saat}`;
}

/** The address comes from a public form: nothing in it may add a recipient or a text to the admin's mail. */
export const epostaAdresi = (adres: string): string =>
  `mailto:${adres.replace(/[?&#%,\s]/g, (sign) => encodeText(sign))}`;
