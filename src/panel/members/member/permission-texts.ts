import type { KuyumcuYetkileri } from '@/core/api/records';

interface YetkiSatiri {
  key: keyof KuyumcuYetkileri;
  baslik: string;
  aciklama: string;
  /** Asked before the member of this name is given it. */
  onay(ad: string): string;
}

export const YETKI_SATIRLARI: YetkiSatiri[] = [
  {
    key: 'doviz',
    baslik: 'Döviz kurlarını yönetir',
    aciklama:
      'Döviz listesindeki 8 kuru yönetir: canlı kurlarda alış/satış farkı ve yuvarlama, elle fiyatlı kurlarda alış/satış; kayıt hemen yayına girer. Fiyatlama biçimi (canlı / elle) sende kalır.',
    onay: (ad) =>
      `"${ad}" ana hesabı (ve kuyumcunun döviz izni verdiği çalışanları) Döviz listesindeki 8 kurun farkını, yuvarlamasını ve elle fiyatını değiştirebilecek. Kayıt hemen yayına girer (sınırlar: canlı kurda yayındaki fiyat piyasadan en çok %5 sapar; alış satıştan düşük). Her değişiklik işlem günlüğüne ve Fiyat › Döviz ekranına adıyla düşer.`,
  },
  {
    key: 'altinFiyat',
    baslik: 'Altın fiyatlarını yönetir',
    aciklama:
      'Panelinde Altın sekmesi açılır: Fiyat › Altın ekranındaki kuralları (milyem, fark, yuvarlama) değiştirir. Kaynak seçimi (oda / kendi / manuel) her zaman sende kalır.',
    onay: (ad) =>
      `Bu kuyumcu altın fiyat kurallarını değiştirebilir; kaynak geçişi yine yalnız sizde.\n\n"${ad}" ana hesabının panelinde Altın sekmesi açılır. Kendi kaynak ya da manuel fiyat yayındayken kaydı bir dakika içinde müşteriye gider; oda kaynağı yayındayken yedek olarak saklanır. Aynı sınırlar geçerli (tek seferde en çok %20, %1’i aşan oynamada onay) ve her değişiklik Geçmiş’e ve işlem günlüğüne adıyla düşer.`,
  },
  {
    key: 'kapaliMakas',
    baslik: 'Kapalı saat fiyatı',
    aciklama:
      "Kuyumcu, Oda yayını kapalıyken TV panosunda ve Hızlı Hesap'ta kendi fiyatını gösterebilir (Oda kapanışı + kendi makası, en çok %5). Kapalıyken panelinde bu ekran hiç görünmez; TV ve Hızlı Hesap Oda kapanışını gösterir, kuyumcunun kayıtlı ayarı silinmez.",
    onay: (ad) =>
      `"${ad}" panelinde “Kapalı Saat Fiyatım” ekranı açılır: Oda yayını kapalıyken (Pazar, akşam) kendi TV panosunda ve Hızlı Hesap'ında Oda kapanışına kendi makasını ekleyebilir (yalnız açma yönü, en çok %5). Müşteri TV’de “işletmenin kendi fiyatı” yazısını görür; genel fiyat tablosu, Oda panosu ve bildirimler etkilenmez. Kuyumcu dilerse çalışanına da izin verir. Her değişiklik işlem günlüğüne düşer.`,
  },
  {
    key: 'tvDuyuru',
    baslik: 'TV duyurusu',
    aciklama:
      'Bu hesap TV panolarının duyuru bandına duyuru yazabilir; uygulamada ve sitede görünmez. Bildirim gitmez; aynı anda en çok 5 aktif duyuru, her biri en çok 30 gün. Kapatılınca yazdıkları TV’den kalkar (silinmez), yeniden açılınca döner.',
    onay: (ad) =>
      `"${ad}" ana hesabının panelinde “TV Duyuruları” kartı açılır: Oda panosu ve TV ekranlarının kayan duyuru bandına kendi duyurusunu yazar (başlık en çok 120, metin en çok 300 karakter; aynı anda en çok 5 aktif; bitiş başlangıçtan en çok 30 gün sonra). Bu duyurular uygulamada, sitede ve kuyumcu duyurularında görünmez; telefonlara bildirim gitmez. Hepsini Herkese Duyuru listesinde “Yalnız TV” rozetiyle görür, kaldırabilirsin. Her işlem işlem günlüğüne düşer.\n\nŞehirdeki tüm TV panolarında görünür — üye kuyumcuların dükkân panolarında “DUYURU” etiketiyle (“ODA DUYURUSU” yalnız Oda’nın duyurularında).`,
  },
];
