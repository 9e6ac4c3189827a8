import { yetkilerOku } from '@/core/api/jeweler';
import type { CalisanIzinleri, KuyumcuYetkileri, PanelHesapBilgisi } from '@/core/api/records';
import { keepIfEqual } from '@/core/base/equal';
import { type PaketBilgisi, paketBilgisiCoz } from '@/core/members/packages';
import {
  kapaliMakasIzinTazele,
  kapaliMakasYetkiTazele,
  tvDuyuruYetkiTazele,
} from '@/panel/access/permissions';

/** What the panel knows of the login that it shows. */
export interface PanelHesabi {
  kurulumGerekli: boolean;
  anaHesap: boolean;
  /** A management account. */
  gizli: boolean;
  sunucuVekil: boolean;
  yetkiler: KuyumcuYetkileri;
  izinler: CalisanIzinleri;
  /** Why the contract must be approved again, if it must. */
  sozlesmeNeden: string | null;
  premium: boolean;
  paket: string;
  bitis: string | null;
  paketBilgi: PaketBilgisi | null;
}

const ILK_IZINLER: CalisanIzinleri = { vitrin: true, magaza: true, istatistik: true };

export function panelHesabiOku(me: PanelHesapBilgisi, onceki: PanelHesabi | null): PanelHesabi {
  const anaHesap = me.isMain !== false;
  const premium = me.premium === true;
  return {
    kurulumGerekli: me.mustChangePassword === true,
    anaHesap,
    gizli: me.rehberdeGizli === true,
    sunucuVekil: me.vekil === true,
    yetkiler: yetkilerOku(me.yetkiler),
    izinler: me.perms ?? onceki?.izinler ?? ILK_IZINLER,
    sozlesmeNeden: me.sozlesmeGuncel === false && anaHesap ? (me.sozlesmeNeden ?? 'surum') : null,
    premium,
    paket: me.membership ?? (premium ? 'premium' : 'standart'),
    bitis: me.membershipExpiresAt ?? null,
    paketBilgi: paketBilgisiCoz(me),
  };
}

/**
 * A later look at the record takes three flags and the membership, which may have been renewed meanwhile; nothing else.
 * Without a change it gives back the very same record.
 */
export function panelHesabiTazele(hesap: PanelHesabi, me: PanelHesapBilgisi): PanelHesabi {
  const { premium, paket, bitis, paketBilgi } =
    me.premium === undefined && me.membership === undefined ? hesap : panelHesabiOku(me, hesap);
  return keepIfEqual(hesap, {
    ...hesap,
    yetkiler: tvDuyuruYetkiTazele(kapaliMakasYetkiTazele(hesap.yetkiler, me), me),
    izinler: kapaliMakasIzinTazele(hesap.izinler, me),
    premium,
    paket,
    bitis,
    paketBilgi: keepIfEqual(hesap.paketBilgi, paketBilgi),
  });
}
