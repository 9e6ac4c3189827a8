// The server's log of administrative operations, put into Turkish.
import { kendi, type PlainRecord, readText } from '@/core/base/readers';

export interface YoneticiIslemi {
  action: string;
  date: string;
  user: string;
  role: string;
  detail: string;
}

export const ISLEM_ETIKETLERI: Readonly<Record<string, string>> = {
  login: 'Giriş',
  ayar: 'Ayar',
  backup: 'Yedek',
  'calisan-doviz-izni': 'Çalışan döviz izni',
  'calisan-kapali-makas-izni': 'Çalışan kapalı saat izni',
  ceza: 'Puan cezası',
  'puan-iade': 'Puan iadesi',
  davet: 'Davet',
  'davet-uyari': 'Davet uyarısı',
  'doviz-fark': 'Döviz farkı',
  'doviz-elle': 'Döviz elle fiyat',
  'doviz-kip': 'Döviz fiyatlama',
  'fiyat-kaynak': 'Fiyat kaynağı',
  'fiyat-kural': 'Altın fiyat kuralı',
  'fiyat-saati': 'Fiyat saatleri',
  'fiyat-yayini': 'Fiyat yayını',
  'gecici-sifre-iptal': 'Geçici şifre iptal',
  'hesap-ayar': 'Hızlı Hesap ayarı',
  'kapali-makas': 'Kapalı saat fiyatı',
  hikaye: 'Hikâye',
  kampanya: 'Kampanya',
  'kuyumcu-ekle': 'Kuyumcu eklendi',
  'kuyumcu-ekstra': 'Kuyumcu ekstrası',
  'kuyumcu-hesap-ac': 'Hesap açıldı',
  'kuyumcu-sil': 'Kuyumcu silindi',
  'kuyumcu-yetki': 'Kuyumcu yetkisi',
  'paket-ayar': 'Paket ayarları',
  'paket-gecis': 'Paket geçişi',
  'sozlesme-onay': 'Sözleşme yeniden onayı',
  'takipci-artis': 'Takipçi artışı uyarısı',
  'takipci-uyari': 'Takipçi artışı uyarısı',
  'vekaleten-giris': 'Vekaleten giriş',
  'yonetici-cikis-tumu': 'Yönetici tüm cihazlardan çıktı',
  'yonetici-ekle': 'Yönetici eklendi',
  'yonetici-guncelle': 'Yönetici güncellendi',
  'yonetici-sifre': 'Yönetici şifresi',
};

export const UYARI_ISLEMLERI: readonly string[] = ['takipci-artis', 'takipci-uyari'];

export const AKTOR_ETIKETLERI: Readonly<Record<string, string>> = {
  jeweler: 'kuyumcu',
  kuyumcu: 'kuyumcu',
  vekil: 'vekaleten',
};

const KEPT = 50;

/** The entries that the card keeps: the filter comes before the limit. */
export const tutulanIslemler = (log: PlainRecord[], girislerHaric: boolean): YoneticiIslemi[] =>
  log
    .filter(({ action }) => !girislerHaric || action !== 'login')
    .slice(0, KEPT)
    .map(({ action, date, user, role, detail }) => ({
      action: readText(action),
      date: readText(date),
      user: readText(user),
      role: readText(role),
      detail: readText(detail),
    }));

/** An entry's first line: what was done, and by whom. */
export function islemBasligi({ action, user, role }: YoneticiIslemi) {
  const uyari = UYARI_ISLEMLERI.includes(action);
  const aktor = kendi(AKTOR_ETIKETLERI, role);
  return {
    uyari,
    etiket: `${uyari ? '⚠ ' : ''}${kendi(ISLEM_ETIKETLERI, action) ?? action}`,
    kim: ` · ${user || '—'}${aktor ? ` (${aktor})` : ''}`,
  };
}
