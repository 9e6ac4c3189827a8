import { OZELLIK, type PaketBilgisi, type SinirAlani, type Sinirlar } from '@/core/members/packages';
import { Accounts } from '../accounts/accounts';
import type { Ground } from '../base/ground';
import { Staff } from '../staff/staff';
import { Stories } from '../stories/stories';
import { Members } from './members';
import type { JewelerRecord } from './record';

/** A management account has no package, but may have employees. */
const MANAGEMENT: Sinirlar = { hikayeGunluk: 0, vitrin: 0, calisan: 3 };

/** What a jeweler's membership allows, and how much of it is in use. */
export function packageOf({ use }: Pick<Ground, 'use'>, jeweler: JewelerRecord): PaketBilgisi {
  const ad = use(Members).tierOf(jeweler);
  const limit = (alan: SinirAlani) => use(Members).limitOf(jeweler, alan);
  const own = jeweler.rehberdeGizli
    ? MANAGEMENT
    : { hikayeGunluk: limit('hikayeGunluk'), vitrin: limit('vitrin'), calisan: limit('calisan') };
  const limits = {
    ...own,
    ...(use(Members).noShowcase && { vitrin: 0 }),
    calisan: use(Staff).limit ?? own.calisan,
  };
  const sinir = use(Stories).notInPackage ? { ...limits, hikayeGunluk: 0 } : limits;
  const staff = use(Accounts).jewelerUsers.filter((user) => user.jewelerId === jeweler.id && !user.main);
  return {
    ad,
    ozellik: { ...OZELLIK[ad], vitrin: sinir.vitrin !== 0, hikaye: sinir.hikayeGunluk !== 0 },
    sinir,
    ekstra: {
      hikayeGunluk: jeweler.ekstraHikaye,
      vitrin: jeweler.ekstraVitrin,
      calisan: jeweler.ekstraCalisan,
    },
    kullanim: { vitrin: jeweler.products.length, calisan: staff.length },
    ...use(Stories).quota(jeweler.id, sinir.hikayeGunluk),
  };
}
