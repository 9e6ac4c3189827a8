import { DAY_MS, gecerliTarih, phoneClock, type TimeInput } from '@/core/base/clock';
import type { OdulTeslimi, SponsorKampanyasi } from '@/core/invites/campaigns/records';
import { kalanGun, sonTeslimDurumu, trTarih } from '@/core/invites/prize';
import { gunAy } from '@/core/text/days';
import { kalanYaz, sonTeslimYaz } from '@/referrals/cards/texts';

export const PIN_LENGTH = 6;

/** So long after its end a campaign still says that winners will be chosen. */
const AWAITED_MS = 14 * DAY_MS;

export const pinOf = (text: string): string => text.replace(/\D/g, '').slice(0, PIN_LENGTH);

/** "5 Mart 14:30", on the phone's clock. */
export function tarihSaat(time: TimeInput): string {
  const moment = gecerliTarih(time);
  if (!moment) return '';
  const reading = phoneClock(moment);
  return `${gunAy(reading)} ${reading.saat}`;
}

/** Where a sponsored campaign stands until its winners are chosen. */
export function surenDurumu(k: SponsorKampanyasi, now: number): string | null {
  if (k.kazanan > 0 || k.durum === 'taslak') return null;
  const day = (time: string) => trTarih(time, now) ?? '—';
  const [start, end] = [k.baslangic, k.bitis].map((time) => gecerliTarih(time)?.getTime());
  const ending = `Bitiş ${day(k.bitis)}`;
  if (k.durum === 'bitti' || (end !== undefined && now > end))
    return end !== undefined && now - end <= AWAITED_MS
      ? `${ending} · kampanya bitti, kazananlar seçilecek`
      : null;
  if (k.durum === 'durduruldu') return `${ending} · şu an durduruldu`;
  if (k.durum !== 'aktif') return null;
  if (start !== undefined && now < start) return `Başlangıç ${day(k.baslangic)} · bitiş ${day(k.bitis)}`;
  const left = kalanGun(k.bitis, now);
  return `${ending} · sürüyor${left === null ? '' : ` (${kalanYaz(left)})`}`;
}

export const deliveredEarlier = ({ teslimZamani }: OdulTeslimi): string => {
  const when = tarihSaat(teslimZamani);
  return `Bu ödül ${when ? `${when} tarihinde` : 'daha önce'} teslim edilmiş`;
};

export function deadlineLine({ sonTeslim }: OdulTeslimi, now: number): string | null {
  const deadline = sonTeslimDurumu(sonTeslim, false, now);
  return deadline?.doldu ? null : sonTeslimYaz(deadline, 'Son teslim:');
}
