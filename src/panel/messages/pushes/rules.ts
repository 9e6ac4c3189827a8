import { gizliHesapMi } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { duzMetin } from '@/core/text/server-text';
import { paketOf } from '@/panel/kit/membership';

export const BILDIRIM_SABLONLARI = [
  {
    ad: 'Fiyat hareketi',
    baslik: 'Altında hareket var',
    metin: 'Fiyatlar gün içinde değişti. Güncel alış-satış için uygulamayı aç.',
  },
  {
    ad: 'Sabah bülteni',
    baslik: 'Günaydın — piyasa açıldı',
    metin: 'Bugünün açılış fiyatları uygulamada. Birikiminin güncel değerine göz at.',
  },
  {
    ad: 'Yeni kuyumcu',
    baslik: 'Rehbere yeni kuyumcu eklendi',
    metin: 'Tolvaz kuyumcu rehberinde yeni bir işletme var. Kuyumcular sekmesinden gör.',
  },
  {
    ad: 'Fiyat alarmı hatırlat',
    baslik: 'Fiyat alarmı kurdun mu?',
    metin: 'Beklediğin fiyatı belirle, altın o seviyeye gelince haber verelim.',
  },
  {
    ad: 'Bayram',
    baslik: 'Bayramın kutlu olsun',
    metin: 'Tolvaz Altın Fiyatları ailesi olarak bayramını kutlarız.',
  },
  {
    ad: 'Bakım bilgisi',
    baslik: 'Kısa bir bakım yapıyoruz',
    metin: 'Fiyatlar kısa süre gecikmeli gelebilir. Anlayışın için teşekkürler.',
  },
];

/** What a tap on a push opens. */
export interface Hedef {
  yol: string;
  ad: string;
}

/** The picker leaves out those with `genis`; the pending list names them all. */
export const BILDIRIM_HEDEFLERI: readonly (Hedef & { genis?: true })[] = [
  { yol: '/', ad: 'Fiyatlar', genis: true },
  { yol: '/?sekme=doviz', ad: 'Döviz', genis: true },
  { yol: '/gecmis', ad: 'Fiyat geçmişi' },
  { yol: '/rehber', ad: 'Kuyumcular', genis: true },
  { yol: '/gunler', ad: 'Altın Günü', genis: true },
  { yol: '/hesapla', ad: 'Birikimim', genis: true },
  { yol: '/ne-alirim', ad: 'Ne alırım?', genis: true },
  { yol: '/zekat', ad: 'Zekât', genis: true },
  { yol: '/tavsiye', ad: 'Tavsiye et', genis: true },
  { yol: '/yenilikler', ad: 'Yenilikler', genis: true },
];

export const hedefOlabilir = (uye: AdminKuyumcuKaydi): boolean =>
  uye.active !== false && paketOf(uye) !== 'kayit' && !gizliHesapMi(uye);

export function hedefAdi(
  yol: string,
  products: readonly { code: string; name: string }[],
  kuyumcular: readonly AdminKuyumcuKaydi[],
): string {
  const ekran = BILDIRIM_HEDEFLERI.find((hedef) => hedef.yol === yol);
  if (ekran) return ekran.ad;
  const kod = /^\/urun\/(.+)$/.exec(yol)?.[1];
  if (kod) return `${products.find(({ code }) => code === kod)?.name ?? kod} sayfası`;
  const no = /^\/magaza\/(\d+)$/.exec(yol)?.[1];
  if (no) return `💍 ${duzMetin(kuyumcular.find(({ id }) => String(id) === no)?.name) || 'Kuyumcu'} sayfası`;
  return yol;
}

/** The typed moment on the phone's clock; null for one that the calendar or the clock doesn't have. */
export function zamanCoz(tarih: string, saat: string): number | null {
  const day = /^(\d{1,2})\.(\d{1,2})\.(\d{4})$/.exec(tarih.trim());
  const time = /^(\d{1,2})[:.](\d{2})$/.exec(saat.trim());
  if (!day || !time) return null;
  const typed = [
    Number(day[3]),
    Number(day[2]) - 1,
    Number(day[1]),
    Number(time[1]),
    Number(time[2]),
  ] as const;
  const t = new Date(...typed);
  const built = [t.getFullYear(), t.getMonth(), t.getDate(), t.getHours(), t.getMinutes()];
  return built.every((part, i) => part === typed[i]) ? t.getTime() : null;
}
