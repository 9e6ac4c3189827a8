import { gecerliTarih } from '@/core/base/clock';
import { contains } from '@/core/base/equal';
import { readCount } from '@/core/base/readers';
import { duzMetin } from '@/core/text/server-text';
import { type DuyuruKaydi, sunucuBicimi } from '@/core/tv/band';
import { tvKanaliMi } from '@/core/tv/tv';
import { kisaTarih } from '@/panel/kit/dates';

const numberOf = ({ id }: DuyuruKaydi) => readCount(id);

export const yenidenEskiye = (liste: readonly DuyuruKaydi[]): DuyuruKaydi[] =>
  [...liste].sort((a, b) => numberOf(b) - numberOf(a));

/** Whether a record has come that wasn't there before, and says all of this in the form that the server stores. */
export function geldiMi(
  before: readonly DuyuruKaydi[],
  now: readonly DuyuruKaydi[],
  { title, content, ...fields }: { title: string; content: string } & DuyuruKaydi,
): boolean {
  const stored = { ...sunucuBicimi(title, content), ...fields };
  return now.some(
    (kayit) =>
      !before.some(({ id }) => id === kayit.id) &&
      !tvKanaliMi(kayit) &&
      kayit.active !== false &&
      contains(kayit, stored),
  );
}

export const duyuruBasligi = ({ title }: DuyuruKaydi): string => duzMetin(title) || 'Duyuru';

/** An id is the moment of writing, for records that tell no other. */
export function duyuruZamani(kayit: DuyuruKaydi): string {
  const moment = gecerliTarih(kayit.createdAt || numberOf(kayit));
  return moment && moment.getTime() > 0 ? kisaTarih(moment) : '—';
}
