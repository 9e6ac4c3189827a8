// What the app does for itself at a start: none of it shows on a screen, so all of it waits until the first prices do.
import { sessizce } from '@/core/async';
import { hatirlatmalariTazele } from '@/goldday/groups';
import { cihazKaydet } from './device';
import { davetKayit } from './invites';
import { guncellemeyiUygula } from './ota';
import { pushBaslat } from './push';
import { degerlendirmeKontrol } from './review-prompt';

/** The intro asks for the permission itself, when it closes; no question of the system comes over it. */
async function bildirimler(tanitimAcik: Promise<boolean>): Promise<void> {
  if (!(await tanitimAcik.catch(() => false))) await pushBaslat();
}

/** In this order; none waits for another, and a failure stays with its own job. */
export function baslangicIsleri(tanitimAcik: Promise<boolean>): void {
  sessizce(bildirimler(tanitimAcik));
  donusIsleri();
  sessizce(hatirlatmalariTazele());
  sessizce(degerlendirmeKontrol());
  sessizce(guncellemeyiUygula());
}

/** Each time the app comes to the front again. Both jobs know their own limits. */
export function donusIsleri(): void {
  sessizce(cihazKaydet());
  sessizce(davetKayit());
}
