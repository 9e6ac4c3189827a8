import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { DAY_MS } from '@/core/base/clock';
import type { Ground } from '../base/ground';
import { CalculatorSettings } from '../calculator/settings';
import { Contracts } from '../contracts/contracts';
import { Stories } from '../stories/stories';
import { packageOf } from './packages';
import { publicProducts } from './products';
import type { JewelerRecord } from './record';

/** A member as the admin sees it: the whole record but its products, with the package in force and the contract. */
export function adminJeweler(ground: Pick<Ground, 'use' | 'now'>, jeweler: JewelerRecord): AdminKuyumcuKaydi {
  const { use, now } = ground;
  const { products: _, gecisEkstrasi, ...fields } = jeweler;
  const { ad, sinir, ekstra, kullanim } = packageOf(ground, jeweler);
  const stories = use(Stories).of(jeweler.id);
  const approval = use(Contracts).latest(jeweler.id);
  return {
    ...fields,
    kapaliMakas: use(CalculatorSettings).spreads.get(jeweler.id),
    paketDurum: {
      ad,
      sinir,
      ekstra,
      kullanim: {
        ...kullanim,
        vitrinYayinda: publicProducts(jeweler, sinir.vitrin).length,
        hikaye24s: stories.filter(({ publishedAt }) => now() - publishedAt < DAY_MS).length,
      },
      gecis: gecisEkstrasi !== undefined,
      gecisEkstrasi,
    },
    consents: approval && {
      terms: {
        accepted: true,
        version: approval.text.surum,
        at: approval.at,
        ek1: { paket: approval.text.ek.paket, bedel: approval.text.ek.bedel },
      },
    },
    // A directory record has no panel in which to approve anything.
    ...(jeweler.membership !== 'yok' && use(Contracts).standing(jeweler)),
  };
}
