import { yerelIso } from '@/core/base/calendar';
import { cihazAni } from '@/core/base/clock';
import { readCount } from '@/core/base/readers';
import { gunAy } from '@/core/text/days';
import type { DuyuruKaydi } from '@/core/tv/band';

const numberOf = ({ id }: DuyuruKaydi) => readCount(id);

const forJewelers = ({ kanal, active, audience, displayType }: DuyuruKaydi) =>
  kanal !== 'tv' &&
  active === true &&
  (audience === 'jeweler' || (audience === 'all' && displayType === 'popup'));

/** What the chamber tells its jewelers today, by the phone's calendar; newest first. */
export function kuyumcuDuyurulari(list: readonly (DuyuruKaydi | null)[], now = Date.now()): DuyuruKaydi[] {
  const today = yerelIso(now);
  return list
    .filter((duyuru): duyuru is DuyuruKaydi => !!duyuru && forJewelers(duyuru))
    .filter(({ startDate, endDate }) => (!startDate || startDate <= today) && (!endDate || endDate >= today))
    .sort((a, b) => numberOf(b) - numberOf(a));
}

/** "17 Ara", or "17 Ara 2025" in another year. An id is the moment of writing, for records that tell no other. */
export function duyuruTarihi(duyuru: DuyuruKaydi, now = Date.now()): string {
  const moment = new Date(duyuru.createdAt || numberOf(duyuru)).getTime();
  if (!(moment > 0)) return '';
  const day = cihazAni(moment);
  return `${gunAy(day, true)}${day.yil === cihazAni(now).yil ? '' : ` ${day.yil}`}`;
}
