import { test as base, expect, type Page } from '@playwright/test';
import { readRecord, readText } from '@/core/base/readers';
import { bosOturumVerisi, KAYIT_ANAHTARI, yazilacaklar } from '@/core/session/record';
import { bosKuyumcuDurumu, girisEkle } from '@/core/session/sessions';
import { type Chamber, startChamber } from '../chamber/server';

/** What a phone remembers once its owner has seen the intro and what is new, and has let notifications come. */
export const FAMILIAR = {
  tavu_tanitim_gosterildi: '1',
  tavu_tanitim_bitti: '1',
  'tavu_yenilikler_2.0': '1',
  'telefon:izin': 'acik',
};

interface Fixtures {
  /** A chamber of the test's own, with the browser app on the same address. */
  chamber: Chamber;
  /** What the phone's storage holds before the first start. */
  storage: Record<string, string>;
}

export const test = base.extend<Fixtures>({
  chamber: async ({ browserName: _ }, use) => {
    const chamber = await startChamber({ webDir: process.env.DIST ?? 'dist' });
    await use(chamber);
    await chamber.close();
  },
  storage: [FAMILIAR, { option: true }],
  baseURL: ({ chamber }, use) => use(chamber.url),
  page: async ({ page, storage }, use) => {
    await page.addInitScript((values) => {
      if (sessionStorage.getItem('stored')) return;
      sessionStorage.setItem('stored', '1');
      for (const [key, value] of Object.entries(values)) localStorage.setItem(key, value);
    }, storage);
    await use(page);
  },
});

/** The price row of a product, by its name on the board. */
export const priceRow = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}: alış`) });

/**
 * Logs jewelers in before the app's first start, with their sessions in the phone's storage as the app keeps them; the
 * last one is in use. Gives their tokens.
 */
export async function kuyumcuOturumlari(page: Page, { url, world }: Chamber, ...usernames: string[]) {
  let kuyumcu = bosKuyumcuDurumu;
  const tokens: string[] = [];
  for (const username of usernames) {
    const response = await fetch(`${url}/api/jeweler/login`, {
      method: 'POST',
      body: JSON.stringify({ username, password: world.accounts.passwords.kuyumcu }),
    });
    const answer = readRecord(await response.json());
    const token = readText(answer.token);
    tokens.push(token);
    kuyumcu = girisEkle(kuyumcu, token, readRecord(answer.jeweler)).d;
  }
  const { guvenli, kayit } = yazilacaklar({ ...bosOturumVerisi, role: 'kuyumcu', kuyumcu });
  const secrets = guvenli.flatMap(([key, value]) => (value ? [[`guvenli:${key}`, value]] : []));
  await page.addInitScript(
    (values) => {
      if (sessionStorage.getItem('logged-in')) return;
      sessionStorage.setItem('logged-in', '1');
      for (const [key = '', value = ''] of values) localStorage.setItem(key, value);
    },
    [[KAYIT_ANAHTARI, JSON.stringify(kayit)], ...secrets],
  );
  return tokens;
}

/** The same for one jeweler. Gives the token. */
export async function kuyumcuOturumu(page: Page, chamber: Chamber, username = 'isiklar') {
  const [token = ''] = await kuyumcuOturumlari(page, chamber, username);
  return token;
}

export { expect };
