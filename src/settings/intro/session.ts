import { quietly } from '@/core/base/async';
import { storage } from '@/platform/storage';
import { TANITIM_ANAHTAR, TANITIM_BITTI_ANAHTAR, YENILIKLER_ANAHTAR } from '@/shell/device/intro-flags';
import { introCutOff } from '@/shell/navigation/due-screen';
import { pushBaslat } from '@/shell/notifications/push';
import {
  bekleyenGuncellemeyiUygula,
  guncellemeKontroluBitsin,
  guncellemeyiErtele,
} from '@/shell/updates/ota';
import { gateShut } from '@/shell/updates/shut';

const KONTROL_BEKLEME_MS = 3000;

async function ilkTanitimBitti(): Promise<void> {
  await storage.set(TANITIM_BITTI_ANAHTAR, '1').catch(() => undefined);
  await guncellemeKontroluBitsin(KONTROL_BEKLEME_MS);
  // The question for the permission would be cut off by a restart; the next start asks it.
  if (!bekleyenGuncellemeyiUygula()) await pushBaslat();
}

/**
 * What happens behind the intro from its opening on; gives what happens when it closes, `ilk` at the first launch. `left`
 * is false when nobody has left it: the screens were taken away.
 */
export function tanitimAcildi(ilk: boolean): (left: boolean) => void {
  // Whoever has seen the intro needs no list of what is new.
  const opened = storage.setMany({ [TANITIM_ANAHTAR]: '1', [YENILIKLER_ANAHTAR]: '1' });
  quietly(opened);
  const release = guncellemeyiErtele();
  return (left) => {
    release();
    if (!ilk) return;
    if (!left) return introCutOff();
    // The gate has closed it, not the user: after the update it opens again.
    if (gateShut.get()) quietly(opened.then(() => storage.removeMany([TANITIM_ANAHTAR, YENILIKLER_ANAHTAR])));
    else quietly(ilkTanitimBitti());
  };
}
