import {
  ayniGun,
  gecerliTarih,
  phoneClock,
  type TimeInput,
  toMs,
  turkishClock,
  turkishDayNumber,
} from '@/core/base/clock';
import type { YayinDurduruldu, YayinDurumu } from '@/core/feed/types';
import { gunAy } from './days';
import { GUNLER } from './turkish';

// Which moment a price belongs to, in words. Most texts use the phone's clock; the ones that say so, the Turkish one.

type Simdi = Date | number;
type Yayin = YayinDurumu | null | undefined;
type Iso = string | null | undefined;

/** The label of a publication that is not open. */
export interface YayinEtiketi {
  tur: 'son' | 'kapanis';
  kisa: string;
  ad: string;
  metin: string;
  zaman: string | null;
  gun: string | null;
  /** The closing fell on today. */
  bugun: boolean;
}

/** HH:MM on the phone's clock. */
export function saat(zaman: TimeInput): string {
  const an = gecerliTarih(zaman);
  return an ? phoneClock(an).saat : '—';
}

/** "5 Mart 2025" on the phone's calendar. */
export function uzunTarih(an: Date | number): string {
  const reading = phoneClock(an);
  return `${gunAy(reading)} ${reading.yil}`;
}

/** The stamp of a shared image: "5 Mart 2025 · 14:07". */
export const paylasimZamani = (an: Date | number = Date.now()): string => `${uzunTarih(an)} · ${saat(an)}`;

const oku = (an: Simdi, trSaati: boolean) => (trSaati ? turkishClock(an) : phoneClock(an));

const ayniTakvimGunu = (a: Simdi, b: Simdi, trSaati: boolean) =>
  trSaati ? turkishDayNumber(a) === turkishDayNumber(b) : ayniGun(a, b);

/** From this age a weekday's name could be taken for the coming one. */
const WEEKDAY_LIMIT_MS = 518_400_000;

/** "Salı", or "4 Mar" for a day that lies further back. */
export function gunYaz(an: Simdi, simdi: Simdi, trSaati = false): string {
  const reading = oku(an, trSaati);
  return toMs(simdi) - toMs(an) < WEEKDAY_LIMIT_MS ? `${GUNLER[reading.haftaGunu]}` : gunAy(reading, true);
}

export function istanbulSaati(zaman: TimeInput): string {
  const an = gecerliTarih(zaman);
  return an ? turkishClock(an).saat : '';
}

/** "5 Mar" */
export function istanbulTarihi(zaman: TimeInput): string {
  const an = gecerliTarih(zaman);
  return an ? gunAy(turkishClock(an), true) : '';
}

/** HH:MM, with the day in front on any other day. */
export function sonFiyatZamani(zaman: TimeInput, simdi: Simdi = Date.now(), trSaati = false) {
  const an = gecerliTarih(zaman);
  if (!an) return null;
  const { saat } = oku(an, trSaati);
  return ayniTakvimGunu(an, simdi, trSaati) ? saat : `${gunYaz(an, simdi, trSaati)} ${saat}`;
}

/** Some servers go on writing their document during a stop: a price that has not changed since is the one at its beginning. */
function durmaAniIso({ baslangic }: YayinDurduruldu, guncelleme: Iso, degisim: Iso): Iso {
  const [degisti, durdu, yazildi] = [degisim, baslangic, guncelleme].map(gecerliTarih);
  return degisti && durdu && yazildi && degisti <= durdu && durdu < yazildi ? baslangic : guncelleme;
}

/** The moment that the prices belong to. */
export function fiyatAniIso(yayin: Yayin, guncelleme: Iso, degisim?: Iso): Iso {
  if (yayin?.durum === 'kapali') return gecerliTarih(yayin.kapanis) ? yayin.kapanis : guncelleme;
  if (yayin?.durum === 'durduruldu') return durmaAniIso(yayin, guncelleme, degisim);
  return gecerliTarih(degisim) ? degisim : guncelleme;
}

export function fiyatAni(
  yayin: Yayin,
  guncelleme: Iso,
  guncellemeSaati: string,
  degisim?: Iso,
): { iso: Iso; saat: string } {
  const iso = fiyatAniIso(yayin, guncelleme, degisim);
  return iso && iso !== guncelleme ? { iso, saat: saat(iso) } : { iso: guncelleme, saat: guncellemeSaati };
}

/** "5 Mart 2025 · 14:07" */
export const tarihliZaman = (zaman: TimeInput, saatMetni: string, simdi: Simdi = Date.now()): string =>
  `${uzunTarih(gecerliTarih(zaman) ?? simdi)} · ${saatMetni}`;

/** The stamp of a shared showcase image: the prices' own moment, or now when there is none. */
export function vitrinPaylasimZamani(
  yayin: Yayin,
  guncelleme: Iso,
  guncellemeSaati: string,
  degisim?: Iso,
  simdi: Simdi = Date.now(),
): string {
  const an = fiyatAni(yayin, guncelleme, guncellemeSaati, degisim);
  return yayinEtiketi(yayin, guncelleme, simdi) || gecerliTarih(an.iso)
    ? tarihliZaman(an.iso, an.saat, simdi)
    : paylasimZamani(simdi);
}

/** The time text, with the day in front when the time is not today's. */
export function gunluSaat(zaman: TimeInput, saatMetni: string, simdi: Simdi = Date.now()): string {
  const an = gecerliTarih(zaman);
  return an && !ayniGun(an, simdi) ? `${gunYaz(an, simdi)} ${saatMetni}` : saatMetni;
}

export function goreliZaman(zaman: TimeInput, saatMetni: string, simdi: Simdi = Date.now()): string {
  const an = gecerliTarih(zaman);
  if (!an) return saatMetni;
  const dakika = Math.floor((toMs(simdi) - an.getTime()) / 60_000);
  if (dakika < 1) return 'az önce';
  if (dakika < 60) return `${dakika} dk önce`;
  if (dakika < 1440 && ayniGun(an, simdi)) return `${Math.floor(dakika / 60)} sa önce (${saatMetni})`;
  return `${gunYaz(an, simdi)} ${saatMetni}`;
}

/** How long ago a price last changed; without a change time, how long ago the board was written. */
export const sonGuncellemeMetni = (
  guncelleme: TimeInput,
  guncellemeSaati: string,
  degisim?: TimeInput,
  simdi: Simdi = Date.now(),
): string =>
  gecerliTarih(degisim)
    ? goreliZaman(degisim, saat(degisim), simdi)
    : goreliZaman(guncelleme, guncellemeSaati, simdi);

/** The header's time line. */
export function baslikZamanMetni(
  yayin: YayinDurumu,
  guncelleme: Iso,
  guncellemeSaati: string,
  degisim?: Iso,
  simdi: Simdi = Date.now(),
): string {
  const etiket =
    yayin.durum === 'durduruldu' && yayinEtiketi(yayin, fiyatAniIso(yayin, guncelleme, degisim), simdi);
  return etiket
    ? etiket.metin
    : `Son güncelleme: ${sonGuncellemeMetni(guncelleme, guncellemeSaati, degisim, simdi)}`;
}

function sonFiyatEtiketi(an: TimeInput, simdi: Simdi, trSaati = false): YayinEtiketi {
  const zaman = sonFiyatZamani(an, simdi, trSaati);
  const ad = 'Son fiyat';
  return { tur: 'son', kisa: ad, ad, metin: zaman ? `${ad} · ${zaman}` : ad, zaman, gun: null, bugun: false };
}

export function yayinEtiketi(
  yayin: Yayin,
  guncelleme: TimeInput,
  simdi: Simdi = Date.now(),
  trSaati = false,
): YayinEtiketi | null {
  if (yayin?.durum === 'durduruldu')
    return sonFiyatEtiketi(gecerliTarih(guncelleme) ? guncelleme : yayin.baslangic, simdi, trSaati);
  if (yayin?.durum !== 'kapali') return null;
  const kapanis = gecerliTarih(yayin.kapanis) ?? gecerliTarih(guncelleme);
  const gun = kapanis && gunYaz(kapanis, simdi, trSaati);
  const kisa = 'Kapanış fiyatı';
  const ad = gun ? `${gun} kapanış fiyatı` : kisa;
  const bugun = kapanis !== null && ayniTakvimGunu(kapanis, simdi, trSaati);
  return { tur: 'kapanis', kisa, ad, metin: ad, zaman: null, gun, bugun };
}

/** Longer than between two looks at the chamber's heartbeat. A price that nobody has confirmed for so long is an old one. */
export const TEYIT_SURESI_MS = 600_000;

/** Whether the board was the newest one a short while ago. A phone that slept over night wakes up with an old one. */
export const tahtaTeyitli = ({ fiyatTeyidi }: Pick<TahtaDurumu, 'fiyatTeyidi'>, simdi: Simdi): boolean =>
  fiyatTeyidi == null || Math.abs(toMs(simdi) - fiyatTeyidi) <= TEYIT_SURESI_MS;

interface TahtaDurumu {
  yayin: Yayin;
  updatedAtIso: Iso;
  degisimAtIso: Iso;
  fiyatEski: boolean;
  fiyatTeyidi?: number | null;
  priceError: string | null;
}

/** The board that the chamber shows at this moment, as far as the phone can tell. */
const tahtaGuncel = (board: TahtaDurumu, simdi: Simdi): boolean =>
  // Some servers call every closing price old; it holds until the opening all the same.
  (!board.fiyatEski || board.yayin?.durum === 'kapali') &&
  board.priceError === null &&
  tahtaTeyitli(board, simdi);

/**
 * Whether the board's prices are current, and since when they are not; null while they are. A stale board, one out of
 * reach and one that nobody has confirmed for a while are not current either.
 */
export function tahtaEtiketi(board: TahtaDurumu, simdi: Simdi = Date.now()): YayinEtiketi | null {
  const { yayin, updatedAtIso, degisimAtIso } = board;
  const an = fiyatAniIso(yayin, updatedAtIso, degisimAtIso);
  const etiket = yayinEtiketi(yayin, an, simdi);
  return etiket || tahtaGuncel(board, simdi) ? etiket : sonFiyatEtiketi(an, simdi);
}

/** The moment of a price that can't be given as one of now; null while it can, as the closing price until the opening. */
export function sonFiyatAni(board: TahtaDurumu, simdi: Simdi): number | null {
  const { yayin, updatedAtIso, degisimAtIso } = board;
  if (yayin?.durum !== 'durduruldu' && tahtaGuncel(board, simdi)) return null;
  return gecerliTarih(fiyatAniIso(yayin, updatedAtIso, degisimAtIso))?.getTime() ?? null;
}

export const ekranMetni = (etiket: YayinEtiketi): string =>
  etiket.tur === 'kapanis' && etiket.bugun ? 'Bugünkü kapanış fiyatı' : etiket.metin;

/** The word that qualifies a price inside a sentence. */
export function fiyatNiteleyici(etiket: YayinEtiketi | null): string | null {
  if (!etiket) return null;
  if (etiket.tur === 'son') return 'son';
  if (etiket.bugun) return 'bugünkü kapanıştaki';
  return etiket.gun ? `${etiket.gun} kapanışındaki` : 'kapanıştaki';
}
