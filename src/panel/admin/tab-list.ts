import type { PanelSekmesi } from '@/panel/kit/frame/tab-bar';

export const ADMIN_SEKMELERI = [
  { key: 'ozet', label: 'Özet', ikon: 'home-outline' },
  { key: 'uyeler', label: 'Üyeler', ikon: 'people-outline' },
  { key: 'icerik', label: 'İçerik', ikon: 'sparkles-outline' },
  { key: 'fiyat', label: 'Fiyat', ikon: 'pricetag-outline' },
  { key: 'ayarlar', label: 'Ayarlar', ikon: 'settings-outline' },
] as const satisfies PanelSekmesi[];

export const IC_SEKMELER = [
  { sekme: 'uyeler', key: 'uyelikler', label: 'Üyelikler' },
  { sekme: 'uyeler', key: 'ekle', label: 'Kuyumcu ekle' },
  { sekme: 'uyeler', key: 'gelen', label: 'Gelen' },
  { sekme: 'icerik', key: 'hikaye', label: 'Hikâyeler' },
  { sekme: 'icerik', key: 'bildirim', label: 'Bildirim' },
  { sekme: 'icerik', key: 'kampanya', label: 'Kampanya' },
  { sekme: 'fiyat', key: 'kaynak', label: 'Altın' },
  { sekme: 'fiyat', key: 'doviz', label: 'Döviz' },
  { sekme: 'fiyat', key: 'saatler', label: 'Saatler' },
  { sekme: 'fiyat', key: 'serit', label: 'Uyarı şeridi' },
] as const;

export type AdminSekmesi = (typeof ADMIN_SEKMELERI)[number]['key'];
/** An inner tab. */
export type Hedef = (typeof IC_SEKMELER)[number]['key'];
/** What the body shows: an inner tab, or a tab that has none. */
export type Bolum = Hedef | 'ozet' | 'ayarlar';
export type Git = (hedef: Hedef) => void;

/** What each tab shows until another of its inner tabs is chosen. */
export const ILK_BOLUMLER: Record<AdminSekmesi, Bolum> = {
  ozet: 'ozet',
  uyeler: 'uyelikler',
  icerik: 'hikaye',
  fiyat: 'kaynak',
  ayarlar: 'ayarlar',
};

export const sekmesi = (hedef: Hedef): AdminSekmesi =>
  IC_SEKMELER.find(({ key }) => key === hedef)?.sekme ?? 'fiyat';
