import type { Href } from 'expo-router';
import type { IconName } from '@/ui/icon';

export interface YenilikKalemi {
  ikon: IconName;
  baslik: string;
  metin: string;
  /** Where it lives, and what the link there says. */
  yol?: Href;
  dugme?: string;
}

export const YENILIKLER: YenilikKalemi[] = [
  {
    ikon: 'cash-outline',
    baslik: 'Döviz · Gümüş',
    metin: 'Fiyatlar ekranında yeni sekme: ons, gram gümüş, dolar, euro, sterlin ve riyal.',
    dugme: 'Fiyatlara git',
    yol: '/(tabs)',
  },
  {
    ikon: 'people-outline',
    baslik: 'Altın Günü',
    metin:
      'Sıra kimde, kim getirdi, bugün kaç lira? Kişileri rehberden ekle, grubu ortak yap: herkes bağlantıyla katılıp canlı görsün.',
    dugme: 'Altın günü kur',
    yol: '/(tabs)/gunler',
  },
  {
    ikon: 'flag-outline',
    baslik: 'Birikim Hedefi',
    metin: '“Düğüne kadar 20 çeyrek” gibi bir hedef koy; ne kadarının biriktiğini gör.',
    dugme: 'Birikimime git',
    yol: '/(tabs)/hesapla',
  },
  {
    ikon: 'swap-horizontal-outline',
    baslik: 'Altınım Var',
    metin: 'Ne Alırım’da yeni mod: elindeki altını bozdursan kaç lira eder, onunla ne alırsın?',
    dugme: 'Hesapla',
    yol: '/ne-alirim',
  },
  {
    ikon: 'grid-outline',
    baslik: 'Döviz · Gümüş Widget’ı',
    metin: 'Ana ekrana ikinci widget: dolar, euro ve gram gümüş. Ana ekrana uzun bas, widget ekle.',
  },
  {
    ikon: 'sparkles-outline',
    baslik: 'Kuyumcu Hikâyeleri',
    metin:
      'Takip ettiğin kuyumcu hikâye paylaşınca haber ver. Hikâyelerde güncel fiyat etiketi ve kampanyalar.',
    dugme: 'Kuyumculara git',
    yol: '/(tabs)/rehber',
  },
  {
    ikon: 'text-outline',
    baslik: 'Büyük Yazı',
    metin: 'Fiyatları daha rahat okumak için Ayarlar’dan büyük yazıyı aç.',
    dugme: 'Ayarlar',
    yol: '/(tabs)/ayarlar',
  },
];
