// What a jeweler's login may see. A permission counts only when it is exactly true; a missing record grants nothing.

import type { CalisanIzinleri, KuyumcuYetkileri, PanelHesapBilgisi } from '@/core/api/records';

type Yetkiler = Partial<KuyumcuYetkileri> | null | undefined;
type YonetimSekmesi = 'altin' | 'doviz';

export interface YonetimEkranlari {
  altin: boolean;
  doviz: boolean;
  /** An admin's proxy view: it may look, but not save. */
  saltOkunur: boolean;
}

interface Giris {
  /** The owner or the management account itself, not an employee. */
  anaHesap: boolean;
  vekil: boolean;
}

type IzinCipi = [key: keyof CalisanIzinleri, label: string];

export const YETKI_ADLARI: Record<keyof KuyumcuYetkileri, string> = {
  doviz: 'Döviz kurları',
  altinFiyat: 'Altın fiyatları',
  kapaliMakas: 'Kapalı saat fiyatı',
  tvDuyuru: 'TV duyurusu',
};

const ROZETLER: Record<keyof KuyumcuYetkileri, string> = {
  doviz: '💱 döviz',
  altinFiyat: 'altın fiyat',
  kapaliMakas: '🌙 kapalı saat',
  tvDuyuru: '📺 TV duyurusu',
};

const sahipGibi = ({ anaHesap, vekil }: Giris) => anaHesap || vekil;

export const yetkiliEkranlar = (
  yetkiler: Yetkiler,
  giris: Giris & { dovizIzni?: boolean },
): YonetimEkranlari => ({
  altin: yetkiler?.altinFiyat === true && sahipGibi(giris),
  doviz: yetkiler?.doviz === true && (sahipGibi(giris) || giris.dovizIzni === true),
  saltOkunur: giris.vekil,
});

export const yetkiliSekmeSirasi = (ekranlar: YonetimEkranlari): YonetimSekmesi[] =>
  (['altin', 'doviz'] as const).filter((sekme) => ekranlar[sekme]);

/** Where a management account starts. */
export const gizliIlkBolum = (ekranlar: YonetimEkranlari): YonetimSekmesi | null =>
  ekranlar.doviz ? 'doviz' : ekranlar.altin ? 'altin' : null;

/** Where a management account goes from a home tab that has nothing for it. */
export const gizliBolumYedegi = (
  sekme: string,
  { gizli, tvKarti, ekranlar }: { gizli: boolean; tvKarti: boolean; ekranlar: YonetimEkranlari },
): YonetimSekmesi | null => (gizli && sekme === 'ozet' && !tvKarti ? gizliIlkBolum(ekranlar) : null);

export function yetkiYokMetni(giris: {
  anaHesap: boolean;
  yetkiler?: Yetkiler;
  ekranlar: YonetimEkranlari;
}): string {
  const adlar = yetkiliSekmeSirasi(giris.ekranlar).map(
    (sekme) => YETKI_ADLARI[sekme === 'altin' ? 'altinFiyat' : sekme],
  );
  if (adlar.length > 0) return `Bu hesabın yönetim ekranları alttaki sekmelerde: ${adlar.join(' · ')}.`;
  return giris.anaHesap
    ? 'Bu hesapta şu an açık bir yönetim ekranı yok. Ekranlar yönetim tarafından açılır.'
    : 'Bu hesabın yönetim ekranları çalışan hesabında görünmez. Döviz kurlarını yönetmen gerekiyorsa ana kullanıcıdan Hesap › Çalışan Hesapları’nda “Döviz kurları” izni iste.';
}

export const kapaliMakasKartiGorunur = (
  yetkiler: Yetkiler,
  giris: Giris & { kapaliMakasIzni?: boolean },
): boolean => yetkiler?.kapaliMakas === true && (sahipGibi(giris) || giris.kapaliMakasIzni === true);

export const tvDuyuruKartiGorunur = (yetkiler: Yetkiler, giris: Giris): boolean =>
  yetkiler?.tvDuyuru === true && sahipGibi(giris);

// A refresh that changes nothing gives back the very record it got, so that nothing is redrawn.

const yetkiTazele =
  (yetki: keyof KuyumcuYetkileri) =>
  <T extends Yetkiler>(held: T, taze: PanelHesapBilgisi): T => {
    const acik = taze.yetkiler?.[yetki] === true;
    return acik === (held?.[yetki] === true) ? held : { ...held, [yetki]: acik };
  };

export const kapaliMakasYetkiTazele = yetkiTazele('kapaliMakas');
export const tvDuyuruYetkiTazele = yetkiTazele('tvDuyuru');

export const kapaliMakasIzinTazele = <T extends CalisanIzinleri | null | undefined>(
  held: T,
  { perms }: PanelHesapBilgisi,
): T =>
  !perms || perms.kapaliMakas === held?.kapaliMakas ? held : { ...held, kapaliMakas: perms.kapaliMakas };

const acikOlanlar = (adlar: Record<keyof KuyumcuYetkileri, string>, yetkiler: Yetkiler) =>
  (Object.keys(adlar) as (keyof KuyumcuYetkileri)[])
    .filter((yetki) => yetkiler?.[yetki] === true)
    .map((yetki) => adlar[yetki]);

export const acikYetkiAdlari = (yetkiler: Yetkiler): string[] => acikOlanlar(YETKI_ADLARI, yetkiler);

export const yetkiRozeti = (yetkiler: Yetkiler): string | null =>
  acikOlanlar(ROZETLER, yetkiler).join(' · ') || null;

/** The rights that an owner can give one employee. "Yetkisi": the shop holds it; "Destekli": the server offers it. */
export function calisanIzinCipleri(durum: {
  gizli?: boolean;
  dovizYetkisi?: boolean;
  dovizDestekli?: boolean;
  kapaliMakasYetkisi?: boolean;
  kapaliMakasDestekli?: boolean;
}): IzinCipi[] {
  const doviz: IzinCipi[] = durum.dovizYetkisi && durum.dovizDestekli ? [['doviz', YETKI_ADLARI.doviz]] : [];
  if (durum.gizli) return doviz;
  const makas: IzinCipi[] =
    durum.kapaliMakasYetkisi && durum.kapaliMakasDestekli ? [['kapaliMakas', YETKI_ADLARI.kapaliMakas]] : [];
  return [['vitrin', 'Vitrin'], ['magaza', 'Mağaza'], ['istatistik', 'İstatistik'], ...doviz, ...makas];
}
