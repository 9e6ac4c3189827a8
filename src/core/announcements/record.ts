// An announcement, whoever wrote it and whoever is to see it.
import { gecerliTarih } from '@/core/base/clock';
import { readCount } from '@/core/base/readers';

/** One announcement as the server sends it: texts HTML-escaped, any field may be missing. */
export interface DuyuruKaydi {
  id?: number;
  title?: string;
  content?: string;
  audience?: string;
  active?: boolean;
  displayType?: string;
  annType?: string;
  startDate?: string | null;
  endDate?: string | null;
  createdAt?: string | number | null;
  /** An automatic compliance notice. */
  auto?: boolean;
  /** "tv" marks a jeweler's own TV announcement. */
  kanal?: string | null;
  olusturan?: number | string | null;
  olusturanAd?: string | null;
  olusturanEngel?: string | null;
  olusturanYetkili?: boolean;
}

const numberOf = ({ id }: DuyuruKaydi) => readCount(id);

export const yenidenEskiye = (liste: readonly DuyuruKaydi[]): DuyuruKaydi[] =>
  [...liste].sort((a, b) => numberOf(b) - numberOf(a));

/** When it was written. An id is that moment too, for records that tell no other. */
export function duyuruAni(kayit: DuyuruKaydi): Date | null {
  const moment = gecerliTarih(kayit.createdAt || numberOf(kayit));
  return moment && moment.getTime() > 0 ? moment : null;
}
