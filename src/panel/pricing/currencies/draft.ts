// The editor's copy of the currency record. Each row keeps the values it started from, so that a clash can be seen.
import { ayniGun, gecerliTarih, phoneClock } from '@/core/base/clock';
import { finiteNumber } from '@/core/base/readers';
import type { Kim } from '@/core/rates/currencies';
import { DOVIZ_KUR_KODLARI, type DovizKurKodu } from '@/core/rates/format';
import { elleMetinTemizle, elleMetni, elleMetniSayi } from '@/core/rates/manual';
import type { Degisiklik, DovizFarkKaydi, DovizKipi } from '@/core/rates/record';
import { adimNormal, ayniKur, type KurCifti, round3, type Taraf } from '@/core/rates/spreads';
import { gunAy } from '@/core/text/days';

export type Kod = DovizKurKodu;
export type Kapsam = 'admin' | 'kuyumcu';
type ByCode<T> = Record<Kod, T>;

/** The text holds the amount without its sign. */
export interface FarkGirdisi {
  isaret: -1 | 1;
  metin: string;
}

export type ElleMetinleri = Record<Taraf, string>;

export interface DovizFarkTaslagi {
  fark: ByCode<Record<Taraf, FarkGirdisi>>;
  yuv: ByCode<number>;
  elle: ByCode<ElleMetinleri>;
  /** Confirms the manual rate as it is. */
  tazele: Partial<ByCode<boolean>>;
  baz: {
    fark: ByCode<KurCifti>;
    yuvarla: ByCode<number>;
    kip: ByCode<DovizKipi>;
    elle: ByCode<KurCifti | null>;
  };
}

/** An amount typed into an empty box lowers buy and raises sell. */
export const VARSAYILAN_ISARETLER = { alis: -1, satis: 1 } as const;

const each = <T>(value: (kod: Kod) => T) =>
  Object.fromEntries(DOVIZ_KUR_KODLARI.map((kod) => [kod, value(kod)])) as ByCode<T>;

export const kodlaraSuz = <T>(map: ByCode<T>, kodlar: readonly Kod[]): Partial<ByCode<T>> =>
  Object.fromEntries(kodlar.map((kod) => [kod, map[kod]]));

export function farkMetniTemizle(typed: string): { metin: string; isaret: -1 | 1 | null } {
  const isaret = /^\s*[-−–]/.test(typed) ? -1 : /^\s*\+/.test(typed) ? 1 : null;
  return { metin: elleMetinTemizle(typed), isaret };
}

export const farkSayisi = ({ isaret, metin }: FarkGirdisi): number =>
  round3(isaret * Number(metin.replace(',', '.'))) || 0;

export function farkGirdisi(stored: unknown, taraf: Taraf): FarkGirdisi {
  const fark = round3(finiteNumber(stored) ?? 0);
  if (fark === 0) return { isaret: VARSAYILAN_ISARETLER[taraf], metin: '' };
  return { isaret: fark < 0 ? -1 : 1, metin: elleMetni(Math.abs(fark)) };
}

export const farkTaslagi = (fark?: DovizFarkKaydi['fark'] | null): DovizFarkTaslagi['fark'] =>
  each((kod) => ({
    alis: farkGirdisi(fark?.[kod]?.alis, 'alis'),
    satis: farkGirdisi(fark?.[kod]?.satis, 'satis'),
  }));

export const satirFarki = ({ alis, satis }: Record<Taraf, FarkGirdisi>): KurCifti => ({
  alis: farkSayisi(alis),
  satis: farkSayisi(satis),
});

export const taslaktanFark = (fark: DovizFarkTaslagi['fark']) => each((kod) => satirFarki(fark[kod]));

export const yuvarlaTaslagi = (yuvarla?: DovizFarkKaydi['yuvarla']) =>
  each((kod) => adimNormal(yuvarla?.[kod]));

export function elleDegeri(kayit?: Partial<KurCifti> | null): KurCifti | null {
  const [alis, satis] = [finiteNumber(kayit?.alis), finiteNumber(kayit?.satis)];
  return alis === null || satis === null ? null : { alis: round3(alis), satis: round3(satis) };
}

export const elleGirdisi = (kur?: KurCifti | null): ElleMetinleri => ({
  alis: elleMetni(kur?.alis),
  satis: elleMetni(kur?.satis),
});

export function elleTaslakDegeri(
  texts: ElleMetinleri,
): { tur: 'bos' | 'eksik'; kur?: undefined } | { tur: 'tam'; kur: KurCifti } {
  const [alis, satis] = [elleMetniSayi(texts.alis), elleMetniSayi(texts.satis)];
  if (alis === null || satis === null) return { tur: alis === satis ? 'bos' : 'eksik' };
  return Number.isNaN(alis + satis) ? { tur: 'eksik' } : { tur: 'tam', kur: { alis, satis } };
}

export function elleDegisti(texts: ElleMetinleri, baz: KurCifti | null): boolean {
  const { tur, kur = null } = elleTaslakDegeri(texts);
  return tur === 'eksik' || !ayniKur(kur, baz);
}

export const bazYap = (kayit: DovizFarkKaydi): DovizFarkTaslagi['baz'] => ({
  fark: taslaktanFark(farkTaslagi(kayit.fark)),
  yuvarla: yuvarlaTaslagi(kayit.yuvarla),
  kip: each((kod) => kayit.kip?.[kod] ?? 'canli'),
  elle: each((kod) => elleDegeri(kayit.elle?.[kod])),
});

export function taslakKur(kayit: DovizFarkKaydi): DovizFarkTaslagi {
  const baz = bazYap(kayit);
  const elle = each((kod) => elleGirdisi(baz.elle[kod]));
  return { fark: farkTaslagi(kayit.fark), yuv: yuvarlaTaslagi(kayit.yuvarla), elle, tazele: {}, baz };
}

export const satirDuzenlendi = ({ fark, yuv, elle, tazele, baz }: DovizFarkTaslagi, kod: Kod): boolean =>
  !ayniKur(satirFarki(fark[kod]), baz.fark[kod]) ||
  yuv[kod] !== baz.yuvarla[kod] ||
  tazele[kod] === true ||
  elleDegisti(elle[kod], baz.elle[kod]);

const ayniBaz = (a: DovizFarkTaslagi['baz'], b: DovizFarkTaslagi['baz'], kod: Kod): boolean =>
  ayniKur(a.fark[kod], b.fark[kod]) &&
  a.yuvarla[kod] === b.yuvarla[kod] &&
  a.kip[kod] === b.kip[kod] &&
  ayniKur(a.elle[kod], b.elle[kod]);

/**
 * Takes a newer record in. Unless it is forced, an edited row stays as it is, old base included, until the record says
 * the same: then it has been saved. A row with no news stays too: a flipped sign or a "0,0" is no edit yet, but the next
 * digit counts on it.
 */
export function taslakTazele(
  taslak: DovizFarkTaslagi,
  kayit: DovizFarkKaydi,
  forced: readonly unknown[] = [],
): DovizFarkTaslagi {
  const fresh = taslakKur(kayit);
  const unsaved = { ...taslak, baz: fresh.baz };
  const stays = (kod: Kod) =>
    ayniBaz(taslak.baz, fresh.baz, kod) || (satirDuzenlendi(taslak, kod) && satirDuzenlendi(unsaved, kod));
  const from = each((kod) => (stays(kod) && !forced.includes(kod) ? taslak : fresh));
  const marked = DOVIZ_KUR_KODLARI.filter((kod) => from[kod].tazele[kod]);
  return {
    fark: each((kod) => from[kod].fark[kod]),
    yuv: each((kod) => from[kod].yuv[kod]),
    elle: each((kod) => from[kod].elle[kod]),
    tazele: Object.fromEntries(marked.map((kod) => [kod, true])),
    baz: {
      fark: each((kod) => from[kod].baz.fark[kod]),
      yuvarla: each((kod) => from[kod].baz.yuvarla[kod]),
      kip: each((kod) => from[kod].baz.kip[kod]),
      elle: each((kod) => from[kod].baz.elle[kod]),
    },
  };
}

export function kimAdi(kim: Kim | null | undefined, kapsam: Kapsam): string | null {
  if (!kim) return null;
  const ad = kim.ad || (kim.tur === 'admin' ? 'Süper admin' : 'Kuyumcu');
  return kim.tur === 'kuyumcu' && kapsam === 'admin' ? `${ad} (kuyumcu)` : ad;
}

export function sonDegisiklikYazi(son: Degisiklik | null | undefined, kapsam: Kapsam, now = Date.now()) {
  const an = gecerliTarih(son?.at);
  if (!an) return null;
  const reading = phoneClock(an);
  return `${kimAdi(son, kapsam)} · ${ayniGun(an, now) ? '' : `${gunAy(reading, true)} `}${reading.saat}`;
}
