import type { Page } from '@playwright/test';
import type { Screen } from '../screen-list';
import { kuyumcuOturumu } from '../world';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

/** The chamber makes its smaller copies when they are first asked for. */
const picturesDrawn = (page: Page, count = 1) =>
  page.waitForFunction((least) => {
    const pictures = Array.from(document.images).filter(({ src }) => src.includes('/uploads'));
    return pictures.length >= least && pictures.every(({ complete }) => complete);
  }, count);

const store = (name: string, id: number, shows: string, more: Partial<Screen> = {}): Screen => ({
  name: `magaza-${name}`,
  path: `/magaza/${id}`,
  shows,
  ...more,
});

async function shareCard({ page }: { page: Page }) {
  await press(page, 'Paylaş');
  await press(page, 'Kartı paylaş');
}

export const screens: Screen[] = [
  store('premium', 1, 'Burma Bilezik', { after: ({ page }) => picturesDrawn(page, 5) }),
  store('vitrin', 1, 'Burma Bilezik', {
    before: ({ chamber }) => chamber.world.prices.yayinKapat(),
    after: async ({ page }) => {
      await press(page, 'Beğen, 7 beğeni');
      await page.getByText('Vitrin', { exact: true }).evaluate((title) => title.scrollIntoView());
      await picturesDrawn(page, 5);
    },
  }),
  store('standart', 19, 'Sayım günü'),
  store('uyesiz', 15, 'Burası benim işletmem'),
  store('uzun-ad', 24, 'Yol Tarifi'),
  store('bos-vitrin', 23, 'Bu mağaza henüz vitrinine ürün eklememiş.'),
  store('onizleme', 1, 'Vitrinin şu an yalnız sana görünüyor.', {
    before: ({ page, chamber }) => {
      const { members } = chamber.world;
      members.packageLimits = {
        ...members.packageLimits,
        premium: { ...members.packageLimits.premium, vitrin: 0 },
      };
      members.publishDirectory();
      return kuyumcuOturumu(page, chamber);
    },
  }),
  store('bulunamadi', 999, 'Bu mağaza şu an rehberde yok'),
  store('galeri', 1, 'Burma Bilezik', {
    before: ({ chamber }) => chamber.world.prices.yayinKapat(),
    after: async ({ page }) => {
      await press(page, /^Burma Bilezik, 3 foto/);
      await page.getByText('1 / 5').waitFor();
      await picturesDrawn(page, 9);
    },
  }),
  store('kartvizit', 1, 'Burma Bilezik', { shares: shareCard }),
  store('kartvizit-logosuz', 24, 'Yol Tarifi', { shares: shareCard }),
];
