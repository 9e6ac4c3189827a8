import { test as base, expect, type Page } from '@playwright/test';
import { type Chamber, startChamber } from '../chamber/server';

/** What a phone remembers once its owner has seen the intro and what is new. */
export const TANIDIK = { tavu_tanitim_gosterildi: '1', tavu_tanitim_bitti: '1', 'tavu_yenilikler_2.0': '1' };

interface Dunya {
  /** A chamber of the test's own, with the browser app on the same address. */
  oda: Chamber;
  /** What the phone's storage holds before the first start. */
  telefon: Record<string, string>;
}

export const test = base.extend<Dunya>({
  oda: async ({ browserName: _ }, use) => {
    const oda = await startChamber({ webDir: process.env.DIST ?? 'dist' });
    await use(oda);
    await oda.close();
  },
  telefon: [TANIDIK, { option: true }],
  baseURL: ({ oda }, use) => use(oda.url),
  page: async ({ page, telefon }, use) => {
    await page.addInitScript((degerler) => {
      if (sessionStorage.getItem('hazir')) return;
      sessionStorage.setItem('hazir', '1');
      for (const [anahtar, deger] of Object.entries(degerler)) localStorage.setItem(anahtar, deger);
    }, telefon);
    await use(page);
  },
});

/** The price row of a product, by its name on the board. */
export const satir = (page: Page, ad: string) =>
  page.getByRole('button', { name: new RegExp(`^${ad}: alış`) });

export { expect };
