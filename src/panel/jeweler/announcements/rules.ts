import { type DuyuruKaydi, duyuruAni, yenidenEskiye } from '@/core/announcements/record';
import { yerelIso } from '@/core/base/calendar';
import { phoneClock } from '@/core/base/clock';
import { gunAyYil } from '@/core/text/days';

const forJewelers = ({ kanal, active, audience, displayType }: DuyuruKaydi) =>
  kanal !== 'tv' &&
  active === true &&
  (audience === 'jeweler' || (audience === 'all' && displayType === 'popup'));

/** What the chamber tells its jewelers today, by the phone's calendar; newest first. */
export function kuyumcuDuyurulari(list: readonly (DuyuruKaydi | null)[], now = Date.now()): DuyuruKaydi[] {
  const today = yerelIso(now);
  return yenidenEskiye(
    list
      .filter((duyuru): duyuru is DuyuruKaydi => !!duyuru && forJewelers(duyuru))
      .filter(
        ({ startDate, endDate }) => (!startDate || startDate <= today) && (!endDate || endDate >= today),
      ),
  );
}

/** "17 Ara", or "17 Ara 2025" in another year. */
export function duyuruTarihi(duyuru: DuyuruKaydi, now = Date.now()): string {
  const moment = duyuruAni(duyuru);
  return moment ? gunAyYil(phoneClock(moment), phoneClock(now), true) : '';
}
