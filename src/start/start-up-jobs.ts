// What the app does for itself at a start: none of it shows on a screen, so all of it waits until the first prices do.
import { quietly } from '@/core/base/async';
import { armStandingAlarms, forgetRungAlarms } from '@/shell/alarms/arming';
import { cihazKaydet } from '@/shell/device/device';
import { degerlendirmeKontrol } from '@/shell/device/review-prompt';
import { ortaklariIzle } from '@/shell/goldday/copies';
import { hatirlatmalariTazele } from '@/shell/goldday/groups';
import { davetKayit } from '@/shell/invites/invites';
import { pushBaslat, renewShopKey } from '@/shell/notifications/push';
import { registerIfOwed } from '@/shell/notifications/push-registration';
import { guncellemeyiUygula } from '@/shell/updates/ota';

/** The intro asks for the permission itself, when it closes; no question of the system comes over it. */
async function bildirimler(tanitimAcik: Promise<boolean>): Promise<void> {
  if (await tanitimAcik.catch(() => false)) return;
  await pushBaslat();
  // A new phone has the gold days already, and the permission only now.
  await hatirlatmalariTazele();
}

/** In this order; none waits for another, and a failure stays with its own job. */
export function baslangicIsleri(tanitimAcik: Promise<boolean>): void {
  quietly(bildirimler(tanitimAcik));
  donusIsleri();
  quietly(degerlendirmeKontrol());
  quietly(guncellemeyiUygula());
  forgetRungAlarms();
}

/** Each time the app comes to the front again. The jobs know their own limits. */
export function donusIsleri(): void {
  quietly(cihazKaydet());
  quietly(davetKayit());
  quietly(registerIfOwed());
  quietly(renewShopKey());
  quietly(armStandingAlarms());
  quietly(ortaklariIzle());
  quietly(hatirlatmalariTazele());
}
