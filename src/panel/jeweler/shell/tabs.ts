// What a login sees of the panel, worked out from its account record.
import {
  gizliIlkBolum,
  kapaliMakasKartiGorunur,
  tvDuyuruKartiGorunur,
  type YonetimEkranlari,
  yetkiliEkranlar,
  yetkiliSekmeSirasi,
} from '@/panel/access/permissions';
import type { PanelSekmesi } from '@/panel/kit/frame/tab-bar';
import { premiumSuresiDoldu } from '../membership/expiry';
import type { PanelHesabi } from './account';

export type Sekme = 'ozet' | 'vitrin' | 'istatistik' | 'magaza' | 'altin' | 'doviz' | 'hesap';

export interface PanelGorunumu extends PanelHesabi {
  /** A proxy view, by the app's word or the server's. */
  vekil: boolean;
  /** By the app's word alone. */
  uygulamaVekili: boolean;
  ozellik: Record<'vitrin' | 'hikaye' | 'istatistik' | 'webInstagram', boolean>;
  premiumDoldu: boolean;
  ekranlar: YonetimEkranlari;
  kapaliMakasKarti: boolean;
  tvKarti: boolean;
  istatistikAcik: boolean;
}

export function panelGorunumu(hesap: PanelHesabi, uygulamaVekili: boolean): PanelGorunumu {
  const { anaHesap, yetkiler, izinler, paketBilgi, premium } = hesap;
  const giris = { anaHesap, vekil: uygulamaVekili || hesap.sunucuVekil };
  const has = (ad: keyof PanelGorunumu['ozellik']) => (paketBilgi ? !!paketBilgi.ozellik[ad] : premium);
  return {
    ...hesap,
    vekil: giris.vekil,
    uygulamaVekili,
    ozellik: {
      vitrin: has('vitrin'),
      hikaye: has('hikaye'),
      istatistik: has('istatistik'),
      webInstagram: has('webInstagram'),
    },
    premiumDoldu: premiumSuresiDoldu(hesap.paket, premium, hesap.bitis),
    ekranlar: yetkiliEkranlar(yetkiler, { ...giris, dovizIzni: izinler.doviz }),
    kapaliMakasKarti: kapaliMakasKartiGorunur(yetkiler, { ...giris, kapaliMakasIzni: izinler.kapaliMakas }),
    tvKarti: tvDuyuruKartiGorunur(yetkiler, giris),
    istatistikAcik: has('istatistik') && izinler.istatistik === true,
  };
}

export function sekmeAcilirMi(sekme: Sekme, { gizli, izinler, ekranlar, istatistikAcik }: PanelGorunumu) {
  if (sekme === 'ozet' || sekme === 'hesap') return true;
  if (sekme === 'altin' || sekme === 'doviz') return ekranlar[sekme];
  return !gizli && (sekme === 'istatistik' ? istatistikAcik : izinler[sekme] === true);
}

/** A management account starts on its work; null leaves the panel on its home. */
export const baslangicSekmesi = (hesap: PanelHesabi): Sekme | null =>
  hesap.gizli ? gizliIlkBolum(panelGorunumu(hesap, false).ekranlar) : null;

const SEKMELER: Record<Sekme, Omit<PanelSekmesi, 'key'>> = {
  ozet: { label: 'Panel', ikon: 'home-outline' },
  vitrin: { label: 'Vitrin', ikon: 'diamond-outline' },
  istatistik: { label: 'İstatistik', ikon: 'stats-chart-outline' },
  magaza: { label: 'İşletmem', ikon: 'storefront-outline' },
  altin: { label: 'Altın', ikon: 'pricetag-outline' },
  doviz: { label: 'Döviz', ikon: 'swap-horizontal-outline' },
  hesap: { label: 'Hesap', ikon: 'person-circle-outline' },
};
const TV: PanelSekmesi<Sekme> = { key: 'ozet', label: 'TV', ikon: 'tv-outline' };

const entry = (key: Sekme): PanelSekmesi<Sekme> => ({ key, ...SEKMELER[key] });

export function sekmeListesi(gorunum: PanelGorunumu): PanelSekmesi<Sekme>[] {
  const yonetim = yetkiliSekmeSirasi(gorunum.ekranlar).map(entry);
  if (gorunum.gizli) {
    const jobs = gorunum.tvKarti ? [...yonetim, TV] : yonetim;
    return [...(jobs.length > 0 ? jobs : [entry('ozet')]), entry('hesap')];
  }
  const dukkan = (['ozet', 'vitrin', 'istatistik', 'magaza'] as const).filter((key) =>
    sekmeAcilirMi(key, gorunum),
  );
  return [...dukkan.map(entry), ...yonetim, entry('hesap')];
}
