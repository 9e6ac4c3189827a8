import type { Page } from '@playwright/test';
import type { Chamber } from '../chamber/server';
import { kuyumcuOturumu } from './world';

/** One picture of the app: where it is, what the chamber does meanwhile, and what is pressed first. */
export interface Ekran {
  ad: string;
  yol: string;
  /** The text that shows when the screen stands. */
  hazir: string;
  /** Before the page loads. */
  hazirla?: (oda: Chamber, sayfa: Page) => unknown;
  /** Once it stands. */
  sonra?: (sayfa: Page, oda: Chamber) => Promise<unknown>;
  /** Storage of the phone beyond that of somebody who knows the app; null leaves a key out. */
  telefon?: Record<string, string | null>;
}

export const EKRANLAR: Ekran[] = [
  { ad: 'fiyatlar', yol: '/', hazir: 'ATA LİRA' },
  {
    ad: 'fiyatlar-altta',
    yol: '/',
    hazir: 'ATA LİRA',
    sonra: (sayfa) => sayfa.getByText(/^Fiyatlar bilgilendirme/).scrollIntoViewIfNeeded(),
  },
  {
    ad: 'fiyatlar-ara',
    yol: '/',
    hazir: 'Kısa Bir Ara',
    hazirla: (oda) => oda.world.yayinDurdur({ neden: 'oynak' }),
  },
  { ad: 'fiyatlar-kapali', yol: '/', hazir: 'Kapalıyız', hazirla: (oda) => oda.world.yayinKapat() },
  {
    ad: 'fiyatlar-kapali-tabelasiz',
    yol: '/',
    hazir: 'KAPANIŞ FİYATLARI',
    hazirla: (oda) => oda.world.yayinKapat({ tabela: false }),
  },
  { ad: 'fiyatlar-eski', yol: '/', hazir: 'SON FİYAT', hazirla: (oda) => oda.world.eskiYap() },
  {
    ad: 'fiyatlar-alinamadi',
    yol: '/',
    hazir: 'Fiyatlar alınamadı',
    hazirla: (oda) => {
      oda.world.fiyatlarEksik();
      oda.world.ariza('/api/prices', { tur: 'durum', durum: 503 });
    },
  },
  { ad: 'doviz', yol: '/?sekme=doviz', hazir: 'Döviz' },
  {
    ad: 'paylas-dugme',
    yol: '/',
    hazir: 'ATA LİRA',
    sonra: (sayfa) => sayfa.waitForTimeout(4000),
  },
  {
    ad: 'paylas-sablon',
    yol: '/',
    hazir: 'ATA LİRA',
    hazirla: (oda, sayfa) => kuyumcuOturumu(sayfa, oda),
    telefon: { 'telefon:izin': 'acik' },
    sonra: async (sayfa) => {
      await sayfa.getByRole('button', { name: 'Fiyat listesini paylaş' }).click();
      await sayfa.getByLabel(/^Paylaşılacak kartın önizlemesi/).waitFor();
    },
  },
  { ad: 'sayfa-yok', yol: '/boyle-bir-sayfa-yok', hazir: 'Sayfa bulunamadı' },
  { ad: 'tanitim', yol: '/tanitim', hazir: 'Devam' },
  {
    ad: 'tanitim-son',
    yol: '/tanitim',
    hazir: 'Devam',
    sonra: async (sayfa) => {
      await sayfa.mouse.move(195, 300);
      await sayfa.mouse.wheel(5 * 390, 0);
      await sayfa.getByRole('button', { name: 'Başla' }).waitFor();
    },
  },
  { ad: 'yenilikler', yol: '/yenilikler', hazir: 'Neler yeni?' },
];
