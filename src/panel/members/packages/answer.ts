import { type PlainRecord, readRecord, readRecords } from '@/core/base/readers';
import {
  type DigerSira,
  digerSiraCoz,
  type PremiumSira,
  premiumSiraCoz,
} from '@/core/members/directory-order';
import {
  type Paket,
  type PaketAyari,
  paketAyariCoz,
  type Sinir,
  type SinirAlani,
} from '@/core/members/packages';
import { duzAd } from '@/core/text/server-text';

export interface SiraOgesi {
  ad: string;
  takipci?: unknown;
}

/** One limit of one member that a change would lower. */
export interface EtkilenenSatir {
  id: number;
  ad: string;
  paket: Paket;
  alan: SinirAlani;
  eski: Sinir;
  yeni: Sinir;
  kullanim: number;
  /** The use is over the new limit. */
  asim: boolean;
}

export interface PaketAyarCevabi {
  /** Without `digerSira` the server knows none of the newer orders. */
  ayar: PaketAyari & { premiumSira: PremiumSira; digerSira?: DigerSira };
  varsayilan?: unknown;
  uyeSayisi?: Partial<Record<Paket, number>>;
  guncelleme?: { zaman?: string; kim?: string };
  premiumSirasi: SiraOgesi[];
  uyeSirasi: SiraOgesi[];
  takipciAlindi?: string | null;
  /** Only after a dry run. */
  etkilenen?: EtkilenenSatir[];
}

const siraCoz = (sira: unknown): SiraOgesi[] =>
  (readRecords(sira) ?? []).flatMap(({ ad, takipci }) => {
    const name = duzAd(ad);
    return name === null ? [] : [{ ad: name, takipci }];
  });

export const cevapCoz = (cevap: PlainRecord): PaketAyarCevabi => ({
  ...cevap,
  premiumSirasi: siraCoz(cevap.premiumSirasi),
  uyeSirasi: siraCoz(cevap.uyeSirasi),
  ayar: {
    ...paketAyariCoz(cevap.ayar),
    premiumSira: premiumSiraCoz(cevap.ayar),
    ...(typeof readRecord(cevap.ayar).digerSira === 'string' && { digerSira: digerSiraCoz(cevap.ayar) }),
  },
});
