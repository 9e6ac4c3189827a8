import type { Page } from '@playwright/test';
import type { Chamber } from '../chamber/server';

/** One picture of the app: where it is, what the chamber does meanwhile, and what is pressed first. */
export interface Ekran {
  ad: string;
  yol: string;
  /** Before the page loads. */
  hazirla?: (oda: Chamber, sayfa: Page) => unknown;
  /** Once it stands. */
  sonra?: (sayfa: Page, oda: Chamber) => Promise<unknown>;
  /** Storage of the phone beyond that of somebody who knows the app; null leaves a key out. */
  telefon?: Record<string, string | null>;
}

export const EKRANLAR: Ekran[] = [
  { ad: 'fiyatlar', yol: '/' },
  {
    ad: 'fiyatlar-altta',
    yol: '/',
    sonra: (sayfa) => sayfa.getByText('Geçmiş Fiyatlar').scrollIntoViewIfNeeded(),
  },
  { ad: 'fiyatlar-ara', yol: '/', hazirla: (oda) => oda.world.yayinDurdur({ neden: 'oynak' }) },
  { ad: 'fiyatlar-kapali', yol: '/', hazirla: (oda) => oda.world.yayinKapat() },
  { ad: 'fiyatlar-kapali-tabelasiz', yol: '/', hazirla: (oda) => oda.world.yayinKapat({ tabela: false }) },
  { ad: 'fiyatlar-eski', yol: '/', hazirla: (oda) => oda.world.eskiYap() },
  {
    ad: 'fiyatlar-alinamadi',
    yol: '/',
    hazirla: (oda) => {
      oda.world.fiyatlarEksik();
      oda.world.ariza('/api/prices', { tur: 'durum', durum: 503 });
    },
  },
  { ad: 'doviz', yol: '/?sekme=doviz' },
  { ad: 'sayfa-yok', yol: '/boyle-bir-sayfa-yok' },
];
