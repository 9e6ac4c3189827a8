// What each kind of login finds in the jewelers' panel, by the chamber's own records.
import type { Page } from '@playwright/test';
import { button, choose } from './steps/access';
import { toAdminTab } from './steps/admin';
import { openMember } from './steps/members';
import { expect, kuyumcuOturumu, test, yoneticiOturumu } from './world';

/** The cards and strips of the first tab, each by a text that only it has. */
const MARKS = {
  proxy: /adına görüntülüyorsun/,
  card: /ÜYE NO/,
  renewal: /üyeliğinin süresi doldu/,
  upgrade: /^Premium üyeliğe geç$/,
  actions: /^Kartvizit$/,
  tv: /^📺 TV Duyuruları$/,
  news: /^Duyurular$/,
  prizes: /^Kampanya ödül teslimi$/,
};

async function expectPanel(page: Page, tabs: string, cards: string) {
  const names = () =>
    page
      .getByRole('tablist')
      .filter({ hasText: 'Hesap' })
      .getByRole('tab')
      .evaluateAll((all) => all.map((tab) => tab.ariaLabel).join(' '));
  await expect.poll(names).toBe(tabs);
  await page.getByRole('tab', { name: /^(Panel|TV)$/ }).click();
  await expect
    .poll(async () => {
      const shown = [];
      for (const [name, text] of Object.entries(MARKS))
        if (await page.getByText(text).first().isVisible()) shown.push(name);
      return shown.join(' ');
    })
    .toBe(cards);
}

const PREMIUM = 'Panel Vitrin İstatistik İşletmem Döviz Hesap';
const STANDARD = 'Panel Vitrin İşletmem Hesap';

for (const [kind, username, tabs, cards] of [
  ['a premium shop', 'isiklar', PREMIUM, 'card actions tv news prizes'],
  ['a standard shop', 'oztasli', STANDARD, 'card upgrade actions news'],
  ['an expired premium', 'uckardesler', STANDARD, 'card renewal actions news'],
  ['a directory-only shop', 'eskicarsi', STANDARD, 'card upgrade news'],
  ['an employee', 'isiklarayse', 'Panel Vitrin İstatistik Döviz Hesap', 'card actions news prizes'],
  ['a management account', 'fiyatmasasi', 'Altın Döviz TV Hesap', 'tv'],
] as const)
  test(`${kind} gets exactly its tabs and cards`, async ({ page, chamber }) => {
    await kuyumcuOturumu(page, chamber, username);
    await page.goto('/giris');
    await expectPanel(page, tabs, cards);
  });

test("a proxy gets the owner's tabs and cards, and cannot write to the TV", async ({ page, chamber }) => {
  await yoneticiOturumu(page, chamber);
  await page.goto('/giris');
  await toAdminTab(page, 'Üyeler');
  await button(await openMember(page, 'Işıklar Kuyumculuk'), /^Panele Gir/).click();
  await choose(page, 'Işıklar Kuyumculuk paneline gir', 'Gir');
  await expectPanel(page, PREMIUM, 'proxy card actions tv news prizes');
  await expect(page.getByText('1 / 5 aktif')).toBeVisible();
  await expect(button(page, '＋ Yeni TV duyurusu')).toHaveCount(0);
});
