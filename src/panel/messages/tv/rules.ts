import { ApiHatasi } from '@/core/api/client';
import { tarihAraligiYaz } from '@/core/text/days';
import { trGunEtiketi } from '@/core/text/turkish';
import type { Palette } from '@/core/theme';
import { type TvDuyurusu, tvDurumu } from '@/core/tv/tv';

export const yetkiHatasiMi = (error: unknown): boolean =>
  error instanceof ApiHatasi && (error.kod === 'YETKI_YOK' || error.kod === 'ANA_HESAP_GEREKLI');

export function tvDurumYazisi(kayit: TvDuyurusu, colors: Palette, now = Date.now()) {
  const { baslangic, bitis } = kayit;
  const aralik = baslangic && bitis ? ` · ${tarihAraligiYaz(baslangic, bitis)}` : '';
  const [durum, renk] = {
    yayinda: ['TV bandında', colors.up],
    bekliyor: [`${trGunEtiketi(baslangic)} başlar`, colors.goldDim],
    bitti: ['Süresi bitti', colors.inkFaint],
    kapali: ['Yayından kaldırıldı', colors.inkFaint],
  }[tvDurumu(kayit, now)];
  return { metin: durum + aralik, renk };
}

export const kayitMetni = (yeni: boolean, aktif: boolean): string =>
  (yeni ? 'Kaydedildi. ' : 'Güncellendi. ') +
  (aktif
    ? 'TV panoları bandı en geç birkaç dakikada (5 dakikalık yenilemesinde) günceller.'
    : 'Yayında değil; listeden “Yayınla” ile açabilirsin.');
