import type { Page } from '@playwright/test';
import type { Screen } from '../screen-list';

/** Turns the intro to this page. */
const turnTo =
  (index: number) =>
  async ({ page }: { page: Page }) => {
    await page.mouse.move(195, 300);
    await page.mouse.wheel(index * page.viewportSize()!.width, 0);
    if (index === 5) await page.getByRole('button', { name: 'Başla' }).waitFor();
  };

export const screens: Screen[] = [
  { name: 'tanitim', path: '/tanitim', shows: 'Devam' },
  ...[1, 2, 3, 4].map((i) => ({
    name: `tanitim-${i + 1}`,
    path: '/tanitim',
    shows: 'Devam',
    after: turnTo(i),
  })),
  { name: 'tanitim-son', path: '/tanitim', shows: 'Devam', after: turnTo(5) },
  {
    name: 'tanitim-son-hata',
    path: '/tanitim',
    shows: 'Devam',
    after: async ({ page }) => {
      await turnTo(5)({ page });
      await page.getByLabel('Davet kodu, isteğe bağlı').fill('ZZZZZZ');
      await page.getByRole('button', { name: 'Başla' }).click();
      await page.getByText(/^Böyle bir davet kodu yok/).waitFor();
    },
  },
  { name: 'yenilikler', path: '/yenilikler', shows: 'Neler yeni?' },
  {
    name: 'yenilikler-altta',
    lowerDown: true,
    path: '/yenilikler',
    shows: 'Neler yeni?',
    after: ({ page }) => page.getByText('Ayarlar ›').scrollIntoViewIfNeeded(),
  },
  {
    name: 'tanitim-video',
    path: '/tanitim-video',
    shows: 'Geç',
    after: async ({ page }) => {
      await page.getByRole('button', { name: /^(Duraklat|Oynat)$/ }).waitFor();
      await page.locator('video').evaluate((video: HTMLVideoElement) => video.pause());
    },
  },
  {
    name: 'tanitim-video-hata',
    path: '/tanitim-video',
    shows: 'Tekrar dene',
    before: ({ page }) => page.route('**/tanitim-2.0.mp4', (request) => request.abort()),
  },
];
