import type { Page } from '@playwright/test';
import { expect, test } from './world';

const cards = (page: Page) => page.getByTestId('shop-card');
const card = (page: Page, name: string) => cards(page).filter({ hasText: name });
const searchBox = (page: Page) => page.getByPlaceholder('Kuyumcu veya semt ara…');
const firstMember = (page: Page) => cards(page).filter({ hasText: 'ÜYE' }).first();

test('a shop found without Turkish letters is followed, lifted after a restart, and counted for others', async ({
  page,
  chamber,
  newPhone,
}) => {
  const other = await newPhone();
  await other.goto('/rehber');
  await searchBox(other).fill('yagmur');
  await expect(cards(other)).toHaveText([/· 9 takipçi/]);

  await page.goto('/rehber');
  await expect(firstMember(page)).toContainText('Ağaoğlu & Kızları');
  await searchBox(page).pressSequentially('YAGMUR');
  await expect(searchBox(page)).toBeFocused();
  await expect(page.getByText('ÖNE ÇIKAN KUYUMCULAR')).toBeHidden();
  await page.getByRole('button', { name: 'Yağmur Altın ve Takı, takip et' }).click();
  await expect(cards(other)).toHaveText([/· 10 takipçi/]);
  await expect
    .poll(() => chamber.world.pushes.registrations().flatMap(([, { takip }]) => takip))
    .toEqual(['8']);

  await searchBox(page).fill('yok böyle');
  await page.getByText('Aramayı temizle').click();
  await expect(page.getByText('ÖNE ÇIKAN KUYUMCULAR')).toBeVisible();

  // Out of the chamber's reach, from what the phone has kept.
  await page.waitForFunction(() => localStorage.getItem('tavu_rehber_cache'));
  chamber.world.ariza('/api/jewelers', { tur: 'kopuk' });
  chamber.world.documents.failListeners('app');
  await page.reload();
  await expect(firstMember(page)).toContainText('Yağmur Altın ve Takı');
  await page.getByRole('button', { name: 'Yağmur Altın ve Takı mağazasını aç' }).click();
  await expect(page).toHaveURL('/magaza/8');
});

test.describe('on a phone in another zone', () => {
  test.use({ timezoneId: 'America/Los_Angeles' });

  test('a badge flips by itself at opening time, and the daily turn at Turkish midnight', async ({
    page,
    chamber,
  }) => {
    chamber.world.directory.givePlaces(false);
    chamber.world.directory.order({ premiumSira: 'donusumlu' });
    await page.clock.install({ time: '2026-12-18T08:25:00+03:00' });
    await page.goto('/rehber');
    await expect(cards(page).first()).toContainText('Işıklar Kuyumculuk');
    await expect(card(page, 'Işıklar')).toContainText('Kapalı');
    await page.clock.fastForward('05:00');
    await expect(card(page, 'Işıklar')).toContainText('Açık');
    await page.clock.fastForward('15:30:00');
    await expect(cards(page).first()).toContainText('Çınaraltı Altın');
  });
});

/** The slide on which the slideshow rests; a fraction while it moves. */
const slide = (page: Page) =>
  page.getByTestId('slideshow').evaluate((list) => list.scrollLeft / list.clientWidth);

test('the slideshow moves by itself, stands still under reduced motion, and leads to the store', async ({
  page,
}) => {
  await page.clock.install();
  await page.emulateMedia({ reducedMotion: 'reduce' });
  // No shuffle, and the last slide first.
  await page.addInitScript(() => {
    const { random } = Math;
    Math.random = () => 0.99 + random() / 100;
  });
  await page.goto('/rehber');
  await expect.poll(() => slide(page)).toBeGreaterThan(1);
  const start = await slide(page);
  await page.clock.runFor(10_000);
  expect(await slide(page)).toBe(start);

  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await expect.poll(() => slide(page)).toBe(0);
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page
    .getByRole('button', { name: /^Öne çıkan kuyumcu: Işıklar/ })
    .first()
    .click({ position: { x: 250, y: 130 } });
  await expect(page).toHaveURL('/magaza/1');
});
