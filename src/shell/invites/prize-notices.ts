// Tells the winner of a campaign that a prize waits, and reminds before the last day to fetch it.
import { serialQueue } from '@/core/base/async';
import { bekleyenOdul, kazandinBildirimi, odulHatirlatmalari, odulImzasi } from '@/core/invites/prize';
import type { DavetDurumu } from '@/core/invites/state';
import { notifications } from '@/platform/notifications/notifications';
import { storage } from '@/platform/storage';
import { bildirimIzniOku, PUSH_DESTEKLI } from '@/shell/notifications/permission';

const BILDIRILDI = 'tavu_odul_bildirildi';
const HATIRLATMA = 'tavu_odul_hatirlatma';

const hatirlatmaKimligi = (gun: number) => `tavu-odul-hatirlatma-${gun}`;
const ORTAK = { channel: 'duyuru', data: { yol: '/tavsiye' } };

const inOrder = serialQueue();

let sonImza: string | null = null;
/** The campaign whose winner this run has told: a phone that can't store that must not be told again and again. */
let reported: string | null = null;

async function hatirlatmalariKaldir(): Promise<void> {
  for (const gun of [3, 1]) await notifications.cancel(hatirlatmaKimligi(gun));
}

async function bildir(durum: DavetDurumu | null): Promise<void> {
  const bekleyen = bekleyenOdul(durum);
  const imza = odulImzasi(bekleyen);
  if (imza === sonImza) return;
  const kayit = await storage.getMany([BILDIRILDI, HATIRLATMA]);
  if (!bekleyen) {
    if (kayit[HATIRLATMA]) {
      await hatirlatmalariKaldir();
      await storage.remove(HATIRLATMA);
    }
    sonImza = imza;
    return;
  }
  // Not remembered: whoever gives the permission later gets the notices with the next saved state.
  if ((await bildirimIzniOku()) !== 'acik') return;

  const kampanya = String(bekleyen.odul.kampanyaId);
  if (kampanya !== kayit[BILDIRILDI]) {
    if (kampanya !== reported) {
      const moment = { kind: 'now' } as const;
      await notifications.schedule({ id: 'tavu-odul', ...kazandinBildirimi(bekleyen), ...ORTAK, moment });
      reported = kampanya;
    }
    await storage.set(BILDIRILDI, kampanya);
  }
  if (imza !== kayit[HATIRLATMA]) await hatirlatmalariKaldir();
  // Once in each run: a new phone has the record from the old one's backup, but no reminders.
  for (const { gun, title, body, at } of odulHatirlatmalari(bekleyen)) {
    const id = hatirlatmaKimligi(gun);
    await notifications.schedule({ id, title, body, ...ORTAK, moment: { kind: 'at', at } });
  }
  if (imza !== kayit[HATIRLATMA]) await storage.set(HATIRLATMA, imza);
  sonImza = imza;
}

/** Brings the notices in line with a saved state, one state after another. Never fails. */
export async function odulBildirimleri(durum: DavetDurumu | null): Promise<void> {
  if (PUSH_DESTEKLI) await inOrder(() => bildir(durum)).catch(() => undefined);
}
