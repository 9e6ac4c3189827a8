// What the admin is told of the server's preview of a switch from the chamber's list to the own one.

import { esit } from '@/core/base/equal';
import type { Maybe } from '@/core/gold/has';
import { AD, BAG, isBindable, ODA_ADIM, perProduct, SIRA, urunAdi, urunKodu } from '@/core/gold/products';
import type { GecisFarki, GecisOnizlemesi } from '@/core/gold/replies/source';
import { tl } from '@/core/gold/texts';
import type { FiyatTablosu, Taban } from '@/core/gold/types';
import { paragraphs } from '@/core/text/joined';

export interface GecisOzeti {
  /** Nothing that customers see changes. */
  ayni: boolean;
  baslik: string;
  esitlemeYazi: string;
  satirlar: string[];
  neden: string;
  hasNotu: string;
}

const liraFark = (x: number) => `${x > 0 ? '+' : x < 0 ? '−' : ''}${tl(Math.abs(x))} ₺`;

export const bullets = (lines: string[]): string => lines.map((line) => `\n• ${line}`).join('');

export function gecisFarkSatiri(fark: GecisFarki): string {
  const parts = [
    fark.alisFark && `alış ${liraFark(fark.alisFark)}`,
    fark.satisFark && `satış ${liraFark(fark.satisFark)}`,
    fark.buyuk && '%5’ten fazla',
  ];
  return `${urunAdi(fark)} ${parts.filter(Boolean).join(' · ')}`;
}

export const differences = (before: FiyatTablosu, after: FiyatTablosu): GecisFarki[] =>
  SIRA.flatMap((id) => {
    const [from, to] = [before[id], after[id]];
    const alisFark = from.alis === null || to.alis === null ? null : to.alis - from.alis;
    const satisFark = (to.satis ?? 0) - (from.satis ?? 0);
    return alisFark || satisFark ? { id, ad: AD[id], alisFark, satisFark } : [];
  });

/** How far a market that moves a little takes a price at once: one step of its rounding. */
function priceStep(id: string, side: Taban): number {
  const urun = urunKodu(id);
  if (!urun) return 0;
  const { kaynak, kat } = isBindable(urun) ? BAG[urun] : { kaynak: urun, kat: 1 };
  const step = ODA_ADIM[kaynak];
  return kat * (typeof step === 'number' ? step : step[side]);
}

const productOf = ({ id }: GecisFarki): string => urunKodu(id) ?? id;

export function ayniFarklar(a: GecisFarki[] | null, b: GecisFarki[] | null): boolean {
  if (!a || !b || a.length !== b.length) return false;
  const keys = (list: GecisFarki[]) =>
    list.map((fark) => `${productOf(fark)}:${fark.alisFark ?? 'yok'}:${fark.satisFark}`).sort();
  return esit(keys(a), keys(b));
}

/** The differences that were shown; where a price has moved by a single rounding step since, that of now. */
export function stepsTaken(shown: GecisFarki[], now: GecisFarki[]): GecisFarki[] {
  const nearOneIn = (list: GecisFarki[]) => (fark: GecisFarki) => {
    const other = list.find((each) => productOf(each) === productOf(fark));
    const near = (x: Maybe<number>, y: Maybe<number>, side: Taban) =>
      Math.abs((x ?? 0) - (y ?? 0)) <= priceStep(fark.id, side);
    return near(fark.alisFark, other?.alisFark, 'alis') && near(fark.satisFark, other?.satisFark, 'satis');
  };
  const isNear = nearOneIn(now);
  return [...now.filter(nearOneIn(shown)), ...shown.filter((fark) => !isNear(fark))];
}

function hasNotu({ odaHas, canliHas, odaHasEsikli, canliHasEsikli }: GecisOnizlemesi): string {
  const [oda, canli] = odaHasEsikli && canliHasEsikli ? [odaHasEsikli, canliHasEsikli] : [odaHas, canliHas];
  if (!oda || !canli || tl(oda.satis) === tl(canli.satis)) return '';
  return `Oda'nın son listesi has satış ${tl(oda.satis)} ile; şimdi ${tl(canli.satis)}`;
}

const WHEN_EQUAL = {
  yapilacak: "Müşteri fark görmez: listemiz geçerken Oda'nın son fiyatlarına çekilir",
  gerekmez: "Listemiz zaten Oda'nın son fiyatlarıyla aynı",
  yapilamaz: '',
};

export function gecisOzeti(onizleme: GecisOnizlemesi | null): GecisOzeti | null {
  if (!onizleme) return null;
  const { esitleme, farklar, neden } = onizleme;
  if (farklar.length === 0) {
    return {
      ayni: true,
      baslik: 'Geçişte fiyatlar Oda ile aynı kalır',
      esitlemeYazi: WHEN_EQUAL[esitleme],
      satirlar: [],
      neden: neden ?? '',
      hasNotu: '',
    };
  }
  return {
    ayni: false,
    baslik: 'Geçerseniz şu fiyatlar değişir',
    esitlemeYazi:
      esitleme === 'yapilacak'
        ? "Listemiz Oda'nın son fiyatlarına çekildikten sonra bile kalan farklar:"
        : '',
    satirlar: farklar.map(gecisFarkSatiri),
    neden: neden ?? (esitleme === 'yapilamaz' ? "Listemiz Oda'nın son fiyatlarına çekilemiyor" : ''),
    hasNotu: hasNotu(onizleme),
  };
}

export const AT_THE_OPENING = 'Değişiklik piyasa açılınca bütün kullanıcılara yansır.';

interface Circumstances {
  /** There is a list under "GEÇİNCE". */
  listed?: boolean;
  /** Customers get new prices within a minute. */
  open?: boolean;
}

export function gecisOnayMetni(
  aciklama: string,
  ozet: GecisOzeti | null,
  { listed = true, open = true }: Circumstances = {},
): string {
  const when = open ? 'Değişiklik 1 dk içinde bütün kullanıcılara yansır.' : AT_THE_OPENING;
  if (!ozet)
    return paragraphs(aciklama, `${listed ? 'Yukarıdaki "Geçince" listesine baktınız mı? ' : ''}${when}`);
  const changes = ozet.baslik + (ozet.satirlar.length > 0 ? `:${bullets(ozet.satirlar)}` : '.');
  return paragraphs(aciklama, changes, ozet.hasNotu, ozet.neden, when);
}

/** The list after the switch: the server's, or else the published one with the differences added. */
export function gecinceTablosu(yayinda: FiyatTablosu | null, onizleme: GecisOnizlemesi): FiyatTablosu | null {
  const base = onizleme.liste ?? onizleme.yayinda ?? yayinda;
  if (!base) return null;
  const table = perProduct((id) => ({ alis: base[id]?.alis ?? null, satis: base[id]?.satis ?? null }));
  if (onizleme.liste) return table;
  for (const { id, alisFark, satisFark } of onizleme.farklar) {
    const urun = urunKodu(id);
    if (!urun) continue;
    const pair = table[urun];
    if (pair.alis !== null) pair.alis += alisFark ?? 0;
    if (pair.satis !== null) pair.satis += satisFark;
  }
  return table;
}
