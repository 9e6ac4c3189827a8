// What a record of the history is called, and what may be done with it.
import { kendi } from '@/core/base/readers';

type GecmisRozeti = 'oto' | 'kaynak' | 'elle' | 'diger';

const TUR_ADLARI = {
  elle: 'Elle',
  oto: 'Odaya eşitleme',
  'gecis-esitleme': 'Geçişte odaya eşitleme',
  gecis: 'Geçiş',
  'geri-al': 'Geri alma',
  'gecis-geri-al': 'Geçiş geri alındı',
  kaynak: 'Kaynak',
};

export const gecmisTurAdi = (tur: string): string => kendi(TUR_ADLARI, tur) ?? 'Kayıt';

export function gecmisRozet(tur: string): GecmisRozeti {
  if (tur === 'oto' || tur === 'gecis-esitleme') return 'oto';
  return tur === 'kaynak' || tur === 'elle' ? tur : 'diger';
}

export function gecmisTaslagaAlinir(
  kayit: { tur: string; sonuc?: string | null; kural?: unknown },
  kilitli: boolean,
): boolean {
  if (kilitli || !kayit.kural) return false;
  if (kayit.tur === 'oto') return kayit.sonuc === 'yapildi';
  return ['elle', 'geri-al', 'gecis-esitleme'].includes(kayit.tur);
}

/** The button that undoes a record, or the chamber's word on why there is none. */
export function gecmisGeriAl(
  kayit: { geriAlinabilir?: boolean | null; geriAlKapali?: string | null },
  kilitli: boolean,
): { dugme: boolean; aciklama: string | null } {
  if (kilitli) return { dugme: false, aciklama: null };
  if (kayit.geriAlinabilir === true) return { dugme: true, aciklama: null };
  return { dugme: false, aciklama: kayit.geriAlKapali?.trim() || null };
}
