// Whether a shop is open at a moment, by the Turkish clock wherever the phone is.
import { turkishClock } from '@/core/base/clock';
import { GUN_UZUN, gunFarki, saatEkli, tarihYaz, trGun } from '@/core/text/days';
import { type GeciciKapaliKaydi, geciciHam, kapanistaMi } from './closure';
import { type CalismaHaftasi, type Hafta, type HaftaGunu, hepsiKapali, type SaatAraligi } from './week';

type Moment = Date | number;
type Kapanis = GeciciKapaliKaydi | null;

const minuteOf = (saat: string) => Number(saat.slice(0, 2)) * 60 + Number(saat.slice(3, 5));
const weekday = (n: number) => (n % 7) as HaftaGunu;
const pastMidnight = ({ ac, kp }: SaatAraligi) => minuteOf(kp) <= minuteOf(ac);

function trAn(now: Moment) {
  const { haftaGunu, saat } = turkishClock(now);
  return { gun: weekday(haftaGunu), dakika: minuteOf(saat) };
}

/** The range that holds the shop open now: today's, or what is left of yesterday's. */
function surenAralik(hafta: CalismaHaftasi, now: Moment, kapanis: Kapanis): SaatAraligi | null {
  const { gun, dakika } = trAn(now);
  const bugun = hafta[gun];
  if (bugun && dakika >= minuteOf(bugun.ac) && (pastMidnight(bugun) || dakika < minuteOf(bugun.kp)))
    return bugun;
  const dun = hafta[weekday(gun + 6)];
  return dun && pastMidnight(dun) && dakika < minuteOf(dun.kp) && !kapanistaMi(kapanis, now, -1) ? dun : null;
}

/** Null when nothing is known. `gecici` is the shop's closure as the server sent it. */
export function acikMi(hafta: Hafta, now: Moment = Date.now(), gecici?: unknown): boolean | null {
  const kapanis = geciciHam(gecici);
  if (kapanistaMi(kapanis, now)) return false;
  return hafta ? surenAralik(hafta, now, kapanis) !== null : null;
}

const starting = ({ ac }: SaatAraligi) => `${saatEkli(ac, 'bulunma')} açılıyor`;

/** The first opening after today. Beyond a closure a weekday's name alone would not say which week. */
function sonrakiAcilis(hafta: CalismaHaftasi, now: Moment, kapanis: Kapanis): string {
  const { gun } = trAn(now);
  const lastClosed = kapanis ? gunFarki(trGun(now), kapanis.bit) : 0;
  let passedClosure = kapanistaMi(kapanis, now);
  for (let k = 1; k <= Math.max(0, lastClosed) + 7; k++) {
    const aralik = hafta[weekday(gun + k)];
    if (kapanistaMi(kapanis, now, k)) {
      passedClosure = true;
      k = Math.max(k, lastClosed);
    } else if (aralik) {
      if (k === 1) return `yarın ${starting(aralik)}`;
      return `${passedClosure ? tarihYaz(trGun(now, k), true) : GUN_UZUN[weekday(gun + k)]} ${starting(aralik)}`;
    }
  }
  return '';
}

interface CalismaDurumu {
  acik: boolean;
  /** "19:00'a kadar", "yarın 09:00'da açılıyor", or nothing. */
  detay: string;
}

export function calismaDurumu(
  hafta: Hafta,
  now: Moment = Date.now(),
  gecici?: unknown,
): CalismaDurumu | null {
  const kapanis = geciciHam(gecici);
  const bugunKapali = kapanistaMi(kapanis, now);
  if (!hafta || hepsiKapali(hafta)) return bugunKapali ? { acik: false, detay: '' } : null;
  if (!bugunKapali) {
    const running = surenAralik(hafta, now, kapanis);
    if (running) return { acik: true, detay: `${saatEkli(running.kp, 'yonelme')} kadar` };
    const { gun, dakika } = trAn(now);
    const bugun = hafta[gun];
    if (bugun && dakika < minuteOf(bugun.ac)) return { acik: false, detay: `bugün ${starting(bugun)}` };
  }
  return { acik: false, detay: sonrakiAcilis(hafta, now, kapanis) };
}
