// How old the live market's quotes are. The moments `alindi` (of receipt) and `simdi` come from a clock that never runs
// backwards; the phone's own clock is asked only once, when an answer arrives.
import type { PiyasaGrubu, PiyasaKalemi, PiyasaVerisi } from '@/core/api/market';
import { gecerliTarih } from '@/core/base/clock';
import { ALTIN_KODLARI, buyukKod, yuzdeBul } from './rows';

/** The list counts as live while its status age is at most this. */
export const CANLI_ESIK_SN = 60;
/** An item at least this old says so in its row. */
export const ROZET_ESIK_SN = 300;

/** What a jeweler looks at first: gold, the dollar, the euro. The list is as fresh as the oldest of them. */
export const ONEMLI_KALEMLER: readonly (readonly string[])[] = [
  ALTIN_KODLARI,
  ['USDTRY', 'USD'],
  ['EURTRY', 'EUR'],
];

const ms = (zaman: string | null) => gecerliTarih(zaman)?.getTime() ?? null;

/** An answer that doesn't say how old it is gets its age at its receipt, by the time that it bears. */
export function yasiyla(veri: PiyasaVerisi, duvarSaati: number): PiyasaVerisi {
  const an = ms(veri.updatedAt);
  if (veri.yasSn !== null || an === null) return veri;
  return { ...veri, yasSn: Math.max(0, duvarSaati - an) / 1000 };
}

const gecenSn = (alindi: number, simdi: number) => Math.max(0, simdi - alindi) / 1000;

/** Age of the whole answer in seconds. */
export const veriYasi = ({ yasSn }: PiyasaVerisi, alindi: number, simdi: number): number | null =>
  yasSn === null ? null : yasSn + gecenSn(alindi, simdi);

export function kalemYasi(
  kalem: PiyasaKalemi,
  veri: PiyasaVerisi,
  listeYasi: number | null,
  gecen: number,
): number | null {
  if (kalem.yasSn !== null) return kalem.yasSn + gecen;
  if (listeYasi === null) return null;
  const listeAni = ms(veri.updatedAt);
  const kalemAni = damga(kalem);
  if (listeAni === null || kalemAni === null) return listeYasi;
  return Math.max(0, listeYasi + (listeAni - kalemAni) / 1000);
}

/** The moment that the item bears, in milliseconds. */
export const damga = (kalem: PiyasaKalemi): number | null => ms(kalem.updatedAt);

export const onemliKalemler = (gruplar: readonly PiyasaGrubu[]): PiyasaKalemi[] =>
  ONEMLI_KALEMLER.flatMap((kodlar) => {
    for (const { kalemler } of gruplar) {
      const found = kalemler.find((kalem) => kodlar.includes(buyukKod(kalem)));
      if (found) return [found];
    }
    return [];
  });

export interface TazelikOzeti {
  /** Age in seconds by item id. */
  yaslar: ReadonlyMap<string, number | null>;
  enTaze: number | null;
  /** The age that the status line tells. */
  durumYasi: number | null;
  kalemSayisi: number;
  /** Some item has a change, some item a day's high or low. */
  degisimVar: boolean;
  ydVar: boolean;
  onemli: PiyasaKalemi[];
}

export function tazelikOzeti(veri: PiyasaVerisi | null, alindi: number, simdi: number): TazelikOzeti {
  const yaslar = new Map<string, number | null>();
  const listeYasi = veri && veriYasi(veri, alindi, simdi);
  const gecen = gecenSn(alindi, simdi);
  let enTaze: number | null = null;
  let degisimVar = false;
  let ydVar = false;
  for (const { kalemler } of veri?.gruplar ?? []) {
    for (const kalem of kalemler) {
      const yas = veri && kalemYasi(kalem, veri, listeYasi, gecen);
      yaslar.set(kalem.id, yas);
      if (yas !== null) enTaze = Math.min(yas, enTaze ?? yas);
      degisimVar ||= yuzdeBul(kalem) !== null;
      ydVar ||= kalem.yuksek !== null || kalem.dusuk !== null;
    }
  }
  enTaze ??= listeYasi;
  const onemli = onemliKalemler(veri?.gruplar ?? []);
  const onemliYaslar = onemli.flatMap(({ id }) => yaslar.get(id) ?? []);
  return {
    yaslar,
    enTaze,
    durumYasi: onemliYaslar.length > 0 ? Math.max(...onemliYaslar) : enTaze,
    kalemSayisi: yaslar.size,
    degisimVar,
    ydVar,
    onemli,
  };
}

/** The moment to show beside "Canlı", in milliseconds. */
export function canliDamgasi(veri: PiyasaVerisi, onemli: readonly PiyasaKalemi[]): number | null {
  const anlar = (kalemler: readonly PiyasaKalemi[]) => kalemler.flatMap((kalem) => damga(kalem) ?? []);
  const onemliler = anlar(onemli);
  if (onemliler.length > 0) return Math.min(...onemliler);
  const hepsi = anlar(veri.gruplar.flatMap(({ kalemler }) => kalemler));
  return hepsi.length > 0 ? Math.max(...hepsi) : ms(veri.updatedAt);
}

export function yasMetni(yas: number): string {
  const sn = Math.max(0, Math.round(yas));
  if (sn < 60) return `${sn} sn önce`;
  if (sn < 3600) return `${Math.floor(sn / 60)} dk önce`;
  if (sn < 86_400) return `${Math.floor(sn / 3600)} sa önce`;
  return `${Math.floor(sn / 86_400)} gün önce`;
}

/** The age in an item's row, unless the status line already says the same of the whole list. */
export function rozetMetni(yas: number | null, enTaze: number | null, durumYasi: number | null) {
  if (yas === null || yas < ROZET_ESIK_SN) return null;
  const metin = yasMetni(yas);
  const hepsiEski = enTaze !== null && enTaze >= ROZET_ESIK_SN;
  return hepsiEski && durumYasi !== null && yasMetni(durumYasi) === metin ? null : metin;
}
