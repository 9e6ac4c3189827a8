// The fixed words and numbers of the campaign tools.

export type KampanyaDurumu = 'taslak' | 'aktif' | 'durduruldu' | 'bitti';

export const KAMPANYA_DURUM_ADLARI: Readonly<Record<KampanyaDurumu, string>> = {
  aktif: 'Aktif',
  taslak: 'Taslak',
  durduruldu: 'Durduruldu',
  bitti: 'Bitti',
};

export const KAMPANYA_DURUM_SIRASI: Readonly<Record<KampanyaDurumu, number>> = {
  aktif: 0,
  taslak: 1,
  durduruldu: 2,
  bitti: 3,
};

/** The server's suspicion flags, in the order in which they are shown. */
export const SUPHE_ISARETLERI = [
  { k: 'ayni_ag', ad: 'Aynı ağ', aciklama: 'davet eden ile edilen aynı internet bağlantısında' },
  { k: 'hizli', ad: 'Hızlı', aciklama: '10 dakikada 5 ya da daha fazla davet' },
  { k: 'kume', ad: 'Küme', aciklama: 'aynı ağdan 3 ya da daha fazla davetli telefon' },
  { k: 'gunluk_sinir', ad: 'Günlük sınır', aciklama: 'bir günde 20’den fazla davet' },
  { k: 'yeniden_kurulum', ad: 'Yeniden kurulum', aciklama: 'aynı iPhone uygulamayı silip yeniden kurmuş' },
] as const;

export type SupheAnahtari = (typeof SUPHE_ISARETLERI)[number]['k'];

export const AZ_KULLANIM_ACIKLAMASI =
  'puan getiren davetli uygulamayı yalnız 2 gün açtı (kod günü + onay günü) — betikle açılmış sahte telefonun tipik izi';

/** For how many days the phones still show a finished campaign. */
export const BITTI_GORUNUR_GUN = 14;

export const VARSAYILAN_TESLIM_GUN = 30;
/** The delivery periods on offer before there are winners, and after. */
export const TESLIM_GUNLERI: readonly number[] = [15, 30, 60, 90];
export const TESLIM_GUNLERI_UZATMA: readonly number[] = [15, 30, 45, 60, 90, 120, 180];
