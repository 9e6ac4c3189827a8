// The phone's half of a deletion.
import { ACIK_HESAP_ANAHTAR, ADISYON_ANAHTAR } from '@/calculator/bills/keys';
import { adisyonSirala } from '@/calculator/bills/store';
import type { AltinGunuGrubu } from '@/core/goldday/group';
import { takipleriYaz } from '@/directory/follows/follows';
import { storage } from '@/platform/storage';
import {
  BIRIKIM_ANAHTAR,
  HEDEF_ANAHTAR,
  TAKI_ANAHTAR,
  ZEKAT_GIRDI_ANAHTAR,
  ZEKAT_KAYIT_ANAHTAR,
} from '@/savings/keys';
import { yedekDosyalariniSil } from '@/settings/backup/sharing';
import { ALARM_ANAHTARLARI, alarmlariUnut } from '@/shell/alarms/alarms';
import { CIHAZ_KAYDI_ANAHTARI } from '@/shell/device/device';
import { gunSilIc } from '@/shell/goldday/groups';
import { GUNLER_ANAHTARI, listeyiOku, sirala } from '@/shell/goldday/list';
import { ADIM_ANAHTARI } from '@/shell/goldday/own-name';
import { tumBildirimleriIptal } from '@/shell/goldday/reminders';
import { TAKIP_ANAHTARI } from '@/shell/notifications/push-registration';

/** These and no others: preferences, the invite state and the receipt numbering stay. */
const KEYS = [
  BIRIKIM_ANAHTAR,
  HEDEF_ANAHTAR,
  GUNLER_ANAHTARI,
  ZEKAT_KAYIT_ANAHTAR,
  TAKIP_ANAHTARI,
  ADISYON_ANAHTAR,
  ACIK_HESAP_ANAHTAR,
  ...ALARM_ANAHTARLARI,
  ZEKAT_GIRDI_ANAHTAR,
  ADIM_ANAHTARI,
  TAKI_ANAHTAR,
  CIHAZ_KAYDI_ANAHTARI,
];

/** In the queues of those who write by themselves, so that nothing under way brings a list back. */
const removeKeys = () =>
  adisyonSirala(() => takipleriYaz([], () => alarmlariUnut(() => storage.removeMany(KEYS))));

/** Fails when the phone's storage does. */
export async function yereldenSil(gruplar: AltinGunuGrubu[]): Promise<void> {
  await sirala(async () => {
    // A group made while the server was being waited for has an edit key and a copy too.
    const ids = new Set([...gruplar, ...(await listeyiOku())].map(({ id }) => id));
    for (const id of ids) await gunSilIc(id);
    await tumBildirimleriIptal();
    await removeKeys();
  });
  await yedekDosyalariniSil();
}
