// The chamber's record of how each currency is priced, as those who may edit it get it.
import { finiteNumber, isRecord, type PlainRecord, readMap, readRecord, readText } from '@/core/base/readers';
import { type ElleKaydi, elleKaydiCoz, type Kim, kimCoz } from './currencies';
import { adimNormal, type KurCifti } from './spreads';

export type DovizKipi = 'canli' | 'elle';
export type Degisiklik = Kim & { at: string };
type ByCode<T> = Record<string, T | undefined>;

/** Null is a field that the server doesn't offer, which is not the same as an empty one. */
export type DovizFarkKaydi = {
  fark: ByCode<KurCifti>;
  yuvarla: ByCode<number> | null;
  kip: ByCode<DovizKipi> | null;
  elle: ByCode<ElleKaydi> | null;
  /** The provider's rates. */
  ham: ByCode<KurCifti> | null;
  yayinda: ByCode<KurCifti>;
  /** What this login may edit; null is everything. */
  kodlar: string[] | null;
  updatedAt: string;
  sonDegisiklik: Degisiklik | null;
  kodSon: ByCode<Degisiklik>;
};

function byCode<T>(value: unknown, read: (value: unknown) => T | undefined): ByCode<T> | null {
  const map = readMap(value);
  return map && Object.fromEntries(Object.entries(map).map(([kod, each]) => [kod, read(each)]));
}

const pair = (missing: number) => (value: unknown) =>
  isRecord(value)
    ? { alis: finiteNumber(value.alis) ?? missing, satis: finiteNumber(value.satis) ?? missing }
    : undefined;

const change = (value: unknown) =>
  isRecord(value) ? { ...kimCoz(value), at: readText(readRecord(value).at) } : undefined;

/** Any one field may be missing. A reply without them all is no record, and must not be shown as "no spreads". */
export const dovizFarkKaydiMi = (yanit: PlainRecord): boolean =>
  ['fark', 'yuvarla', 'kip', 'elle', 'ham', 'yayinda', 'kodlar', 'updatedAt', 'sonDegisiklik'].some(
    (field) => field in yanit,
  );

export const dovizFarkKaydiCoz = (yanit: PlainRecord): DovizFarkKaydi => ({
  fark: byCode(yanit.fark, pair(0)) ?? {},
  yuvarla: byCode(yanit.yuvarla, adimNormal),
  kip: byCode<DovizKipi>(yanit.kip, (kip) => (kip === 'elle' ? 'elle' : 'canli')),
  elle: byCode(yanit.elle, (value) => (isRecord(value) ? elleKaydiCoz(value) : undefined)),
  ham: byCode(yanit.ham, pair(Number.NaN)),
  yayinda: byCode(yanit.yayinda, pair(Number.NaN)) ?? {},
  kodlar: Array.isArray(yanit.kodlar) ? yanit.kodlar.filter((kod) => typeof kod === 'string') : null,
  updatedAt: readText(yanit.updatedAt),
  sonDegisiklik: change(yanit.sonDegisiklik) ?? null,
  kodSon: byCode(yanit.kodSon, change) ?? {},
});
