import { gizliHesapMi } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { trSade } from '@/core/text/turkish';
import { type PaketSinifi, paketOf } from '@/panel/kit/membership';
import { premiumDolmusMu } from '../status';

export type Filtre = 'tumu' | PaketSinifi | 'pasif' | 'gizli';

/** A management account is no member: it shows only among all, and under its own chip. */
function uyar(j: AdminKuyumcuKaydi, filtre: Filtre): boolean {
  if (filtre === 'tumu') return true;
  if (gizliHesapMi(j)) return filtre === 'gizli';
  return filtre === 'pasif' ? j.active === false : paketOf(j) === filtre;
}

export function filterMembers(liste: AdminKuyumcuKaydi[], filtre: Filtre, arama = ''): AdminKuyumcuKaydi[] {
  const searched = trSade(arama);
  return liste.filter(
    (j) => uyar(j, filtre) && (!searched || trSade(`${j.name ?? ''} ${j.address ?? ''}`).includes(searched)),
  );
}

export function uyeSayilari(liste: AdminKuyumcuKaydi[]) {
  const say = (filtre: Filtre) => filterMembers(liste, filtre).length;
  return {
    premium: say('premium'),
    dolmus: filterMembers(liste, 'premium').filter(premiumDolmusMu).length,
    standart: say('standart'),
    kayit: say('kayit'),
    pasif: say('pasif'),
    gizli: say('gizli'),
  };
}
