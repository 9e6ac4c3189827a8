import { cihazAni, gecerliTarih, type TimeInput, twoDigits } from '@/core/base/clock';
import { readCount } from '@/core/base/readers';
import { duzMetin } from '@/core/text/server-text';
import { KISA_AYLAR } from '@/core/text/turkish';
import type { DuyuruKaydi } from '@/core/tv/band';

const numberOf = ({ id }: DuyuruKaydi) => readCount(id);

export const yenidenEskiye = (liste: readonly DuyuruKaydi[]): DuyuruKaydi[] =>
  [...liste].sort((a, b) => numberOf(b) - numberOf(a));

export const duyuruBasligi = ({ title }: DuyuruKaydi): string => duzMetin(title) || 'Duyuru';

/** "5 Oca 2027" */
export function gunAyYil(moment: Date | number): string {
  const { gun, ay, yil } = cihazAni(moment);
  return `${gun} ${KISA_AYLAR[ay]} ${yil}`;
}

/** An id is the moment of writing, for records that tell no other. */
export function duyuruZamani(kayit: DuyuruKaydi): string {
  const moment = gecerliTarih(kayit.createdAt || numberOf(kayit));
  return moment && moment.getTime() > 0 ? gunAyYil(moment) : '—';
}

/** "05.01.2027 09:30", on the phone's clock. */
export function tarihSaat(time: TimeInput, { seconds = false } = {}): string {
  const moment = gecerliTarih(time);
  if (!moment) return '—';
  const { gun, ay, yil, saat } = cihazAni(moment);
  return `${twoDigits(gun)}.${twoDigits(ay + 1)}.${yil} ${saat}${seconds ? `:${twoDigits(moment.getSeconds())}` : ''}`;
}
