import { gecerliTarih } from '@/core/base/clock';
import { readCount } from '@/core/base/readers';
import { duzMetin } from '@/core/text/server-text';
import type { DuyuruKaydi } from '@/core/tv/band';
import { kisaTarih } from '@/panel/kit/dates';

const numberOf = ({ id }: DuyuruKaydi) => readCount(id);

export const yenidenEskiye = (liste: readonly DuyuruKaydi[]): DuyuruKaydi[] =>
  [...liste].sort((a, b) => numberOf(b) - numberOf(a));

export const duyuruBasligi = ({ title }: DuyuruKaydi): string => duzMetin(title) || 'Duyuru';

/** An id is the moment of writing, for records that tell no other. */
export function duyuruZamani(kayit: DuyuruKaydi): string {
  const moment = gecerliTarih(kayit.createdAt || numberOf(kayit));
  return moment && moment.getTime() > 0 ? kisaTarih(moment) : '—';
}
