import type { IconName } from '@/ui/icon';

export interface TanitimSayfasi {
  /** The first page shows the chamber's seal in place of an icon. */
  logo?: true;
  ikon?: IconName;
  baslik: string;
  metin: string;
  maddeler: string[];
}

export const TANITIM_SAYFALARI: TanitimSayfasi[] = [
  {
    logo: true,
    baslik: 'Tolvaz Anlık Altın Fiyatları',
    metin: 'Tolvaz kuyumcularının güncel alış ve satış fiyatları, gün boyu canlı.',
    maddeler: [
      'Altın ve Döviz sekmeleri',
      'Geçmiş fiyatlar ve ürüne uzun basınca grafik',
      'Listeyi tek dokunuşla resim olarak paylaş',
    ],
  },
  {
    ikon: 'diamond-outline',
    baslik: 'Kuyumcular',
    metin: 'Tolvaz’daki kuyumcuları gör, hikâyelerini izle, tek dokunuşla ulaş.',
    maddeler: [
      'Fiyatların üstünde kuyumcu hikâyeleri',
      'WhatsApp’tan yaz, ara, yol tarifi al',
      'Takip et; yeni hikâye paylaşınca haber ver',
    ],
  },
  {
    ikon: 'people-outline',
    baslik: 'Altın Günü',
    metin: 'Altın gününü buradan takip et: sıra kimde, kim getirdi, bugün kaç lira.',
    maddeler: [
      'Kişileri rehberden seç, sırayı kura ile belirle',
      'Ortak grup: üyeler bağlantıyla katılıp canlı görür',
      'Günden bir gün önce herkese hatırlatma',
    ],
  },
  {
    ikon: 'wallet-outline',
    baslik: 'Birikimim',
    metin: 'Elindeki altınları ekle; bugün kaç lira ettiğini her gün gör.',
    maddeler: [
      'Günlük değişim ve kâr / zarar',
      'Birikim hedefi: “düğüne kadar 20 çeyrek”',
      'Bilgilerin yalnız bu telefonda saklanır',
    ],
  },
  {
    ikon: 'swap-horizontal-outline',
    baslik: 'Ne Alırım?',
    metin: 'Paran ya da altının varsa, bugünkü fiyatlarla neye denk geldiğini anında gör.',
    maddeler: ['“50.000 ₺ ile kaç çeyrek alırım?”', '“10 çeyreğimi bozdursam ne alırım?”'],
  },
  {
    ikon: 'notifications-outline',
    baslik: 'Haberin Olsun',
    metin: 'Uygulamayı açmadan da fiyatlardan haberdar ol.',
    maddeler: [
      'Fiyat alarmı: beklediğin fiyata gelince bildirim',
      'Her sabah günlük fiyat özeti',
      'Ana ekran widget’ı: altın ve döviz · gümüş',
    ],
  },
];
