// A prize won in a campaign: how long it waits, and what the phone says about it.
import { DAY_MS, gecerliTarih, TR_OFFSET_MS, toMs, turkishClock, turkishDayNumber } from '@/core/base/clock';
import { gunAyYil } from '@/core/text/days';
import type { DavetDurumu, KazanilanOdul } from './state';

type Simdi = Date | number;
type Zaman = string | null | undefined;

/** "5 Mart", with the year when it is not this one. */
export function trTarih(zaman: Zaman, simdi: Simdi = Date.now()): string | null {
  const an = gecerliTarih(zaman);
  return an && gunAyYil(turkishClock(an), turkishClock(simdi));
}

/** Whole Turkish calendar days until then; 0 for today and for the past. */
export function kalanGun(zaman: Zaman, simdi: Simdi = Date.now()): number | null {
  const an = gecerliTarih(zaman);
  return an && Math.max(0, turkishDayNumber(an) - turkishDayNumber(simdi));
}

export interface SonTeslim {
  tarih: string;
  doldu: boolean;
  kalan: number;
}

/** `suresiDoldu`: the server has closed the delivery, whatever the time says. */
export function sonTeslimDurumu(
  zaman: Zaman,
  suresiDoldu: boolean,
  simdi: Simdi = Date.now(),
): SonTeslim | null {
  const an = gecerliTarih(zaman);
  const tarih = trTarih(zaman, simdi);
  if (!an || !tarih) return null;
  const doldu = suresiDoldu || toMs(simdi) > an.getTime();
  return { tarih, doldu, kalan: doldu ? 0 : (kalanGun(zaman, simdi) ?? 0) };
}

export interface BekleyenOdul {
  odul: KazanilanOdul;
  sonTeslim: SonTeslim | null;
}

/** The prize that can still be fetched. */
export function bekleyenOdul(durum: DavetDurumu | null, simdi: Simdi = Date.now()): BekleyenOdul | null {
  const odul = durum?.kazandi;
  if (!odul?.pin || odul.teslimEdildi || odul.suresiDoldu) return null;
  const sonTeslim = sonTeslimDurumu(odul.sonTeslim, false, simdi);
  return sonTeslim?.doldu ? null : { odul, sonTeslim };
}

// ---- the phone's notices

/** Changes when the reminders have to be set anew; "" while no prize waits. */
export const odulImzasi = (bekleyen: BekleyenOdul | null): string =>
  bekleyen ? `${bekleyen.odul.kampanyaId}|${bekleyen.odul.sonTeslim ?? ''}` : '';

const odulAdi = ({ odul }: KazanilanOdul) => odul || 'Ödülün';

export const kazandinBildirimi = ({ odul, sonTeslim }: BekleyenOdul) => ({
  title: 'Tebrikler, kazandın!',
  body: `${odulAdi(odul)} seni bekliyor${sonTeslim ? ` · son teslim ${sonTeslim.tarih}` : ''}. Teslim kodun uygulamada: Ayarlar › Arkadaşını davet et.`,
});

const HATIRLATMA_ONCEDEN_MS = 60_000;

/** Reminders at ten in the morning, three days and one day before the last one, as far as these are still ahead. */
export function odulHatirlatmalari({ odul, sonTeslim }: BekleyenOdul, simdi: Simdi = Date.now()) {
  const an = gecerliTarih(odul.sonTeslim);
  if (!an || !sonTeslim) return [];
  const sonGunSaatOn = turkishDayNumber(an) * DAY_MS + 10 * 3_600_000 - TR_OFFSET_MS;
  const destination = odul.sponsor.name ? `${odul.sponsor.name} mağazasına` : 'ödülü veren kuyumcuya';
  const texts = [
    {
      gun: 3,
      title: 'Ödülün seni bekliyor',
      body: `${odulAdi(odul)} için son teslim ${sonTeslim.tarih}, 3 gün kaldı. Teslim kodunu ${destination} söyle.`,
    },
    {
      gun: 1,
      title: 'Ödülünü almak için yarın son gün',
      body: `${odulAdi(odul)} · son teslim ${sonTeslim.tarih}. Teslim kodunu ${destination} söyle; kod uygulamada.`,
    },
  ];
  return texts
    .map(({ gun, ...metin }) => ({ ...metin, gun, at: sonGunSaatOn - gun * DAY_MS }))
    .filter(({ at }) => at - toMs(simdi) > HATIRLATMA_ONCEDEN_MS);
}
