import { test as base, expect, type Page } from '@playwright/test';
import { readRecord, readText } from '@/core/base/readers';
import { bosOturumVerisi, KAYIT_ANAHTARI, yazilacaklar } from '@/core/session/record';
import { bosKuyumcuDurumu, girisEkle } from '@/core/session/sessions';
import { type Chamber, startChamber } from '../chamber/server';

/** What a phone remembers once its owner has seen the intro and what is new, and has let notifications come. */
export const TANIDIK = {
  tavu_tanitim_gosterildi: '1',
  tavu_tanitim_bitti: '1',
  'tavu_yenilikler_2.0': '1',
  'telefon:izin': 'acik',
};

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

/**
 * Logs jewelers in before the app's first start, with their sessions in the phone's storage as the app keeps them; the
 * last one is in use. Gives their tokens.
 */
export async function kuyumcuOturumlari(page: Page, { url, world }: Chamber, ...usernames: string[]) {
  let kuyumcu = bosKuyumcuDurumu;
  const jetonlar: string[] = [];
  for (const username of usernames) {
    const yanit = await fetch(`${url}/api/jeweler/login`, {
      method: 'POST',
      body: JSON.stringify({ username, password: world.passwords.kuyumcu }),
    });
    const { token, jeweler } = readRecord(await yanit.json());
    const jeton = readText(token);
    jetonlar.push(jeton);
    kuyumcu = girisEkle(kuyumcu, jeton, readRecord(jeweler)).d;
  }
  const { guvenli, kayit } = yazilacaklar({ ...bosOturumVerisi, role: 'kuyumcu', kuyumcu });
  const dolular = guvenli.flatMap(([anahtar, deger]) => (deger ? [[`guvenli:${anahtar}`, deger]] : []));
  await page.addInitScript(
    (degerler) => {
      if (sessionStorage.getItem('giris')) return;
      sessionStorage.setItem('giris', '1');
      for (const [anahtar = '', deger = ''] of degerler) localStorage.setItem(anahtar, deger);
    },
    [[KAYIT_ANAHTARI, JSON.stringify(kayit)], ...dolular],
  );
  return jetonlar;
}

/** The same for one jeweler. Gives the token. */
export async function kuyumcuOturumu(page: Page, oda: Chamber, username = 'isiklar') {
  const [jeton = ''] = await kuyumcuOturumlari(page, oda, username);
  return jeton;
}

export { expect };
