import type { Page } from '@playwright/test';
import type { Chamber } from '../chamber/server';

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
  { ad: 'sayfa-yok', yol: '/boyle-bir-sayfa-yok', hazir: 'Sayfa bulunamadı' },
];
