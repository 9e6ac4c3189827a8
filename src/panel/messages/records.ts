import { type DuyuruKaydi, duyuruAni } from '@/core/announcements/record';
import { contains } from '@/core/base/equal';
import { duzMetin } from '@/core/text/server-text';
import { sunucuBicimi } from '@/core/tv/band';
import { tvKanaliMi } from '@/core/tv/tv';
import { kisaTarih } from '@/panel/kit/dates';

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

export const duyuruZamani = (kayit: DuyuruKaydi): string => kisaTarih(duyuruAni(kayit));
