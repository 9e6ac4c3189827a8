import type { Page } from '@playwright/test';
import type { Screen } from '../screen-list';
import { toAdminTab } from '../steps/admin';
import { expect, kuyumcuOturumu, yoneticiOturumu } from '../world';

const scrollTo =
  (text: string) =>
  async ({ page }: { page: Page }) => {
    await page
      .getByText(text, { exact: true })
      .last()
      .evaluate((element) => element.scrollIntoView());
  };

/** Keeps the viewer's pages from turning: the timers that would end them are dropped. */
export const stayOnStory = (page: Page) =>
  page.addInitScript(`{
    const set = setTimeout;
    window.setTimeout = (work, ms, ...rest) => (ms === 6000 || ms === 8000 ? 0 : set(work, ms, ...rest));
  }`);

const viewer = (name: string, bas: string, shows: string, more: Partial<Screen> = {}): Screen => ({
  name: `hikaye-${name}`,
  path: `/hikaye?bas=${bas}`,
  shows,
  ...more,
  before: async (context) => {
    await stayOnStory(context.page);
    await more.before?.(context);
  },
});

const publishing = (name: string, username: string, shows: string, more: Partial<Screen> = {}): Screen => ({
  name: `hikaye-paylas${name}`,
  path: '/hikaye-paylas',
  shows,
  ...more,
  before: async (context) => {
    await kuyumcuOturumu(context.page, context.chamber, username);
    await more.before?.(context);
  },
});

const moderation = (name: string, from: string): Screen => ({
  name: `hikaye-yonetim${name}`,
  path: '/giris',
  shows: 'DİKKAT',
  before: ({ page, chamber }) => yoneticiOturumu(page, chamber),
  after: async (scene) => {
    await toAdminTab(scene.page, 'İçerik');
    await expect(scene.page.getByText('GÜNÜN ÖZETİ · OTOMATİK')).toBeVisible();
    await scrollTo(from)(scene);
  },
});

const wholePhoto = ({ page }: { page: Page }) => expect(page.getByTestId('whole-photo')).toBeVisible();

export const screens: Screen[] = [
  { name: 'hikaye-serit', path: '/', shows: 'Günün Özeti', storage: { tavu_gorulen_hikayeler: '["1","2"]' } },
  {
    name: 'hikaye-serit-bos',
    path: '/',
    shows: 'Bugün hikâye yok',
    before: ({ chamber }) => Object.assign(chamber.world.stories, { empty: true }),
  },
  {
    name: 'hikaye-serit-hata',
    path: '/',
    shows: 'Hikâyeler yüklenemedi',
    before: ({ chamber }) => chamber.world.ariza('/api/stories', { tur: 'kopuk' }),
  },
  {
    name: 'hikaye-serit-bekliyor',
    path: '/',
    shows: 'Ayarlar',
    before: ({ chamber }) => chamber.world.ariza('/api/stories', { tur: 'yarim' }),
  },
  viewer('ozet', 'ozet', '24 ayar satış'),
  viewer('oda', 'oda', 'ODA DUYURUSU'),
  viewer('yenilik', 'yenilik', 'Döviz fiyatlarına bak'),
  viewer('foto', 'kuyumcu-1', 'işçilik hariç'),
  viewer('foto-acik', 'kuyumcu-10', 'Çeyizlik yakut küpeler'),
  viewer('foto-genis', 'kuyumcu-1', 'piyasadan', {
    storage: { tavu_gorulen_hikayeler: '["3"]', tavu_begenilen_hikayeler: '["4"]' },
    before: ({ chamber }) => chamber.world.prices.yayinKapat(),
    after: wholePhoto,
  }),
  viewer('hata', 'ozet', 'İnternet bağlantını kontrol edip tekrar dene', {
    before: ({ chamber }) => chamber.world.ariza('/api/stories', { tur: 'kopuk' }),
  }),
  publishing('', 'oztasli', '+ Fotoğraf seç'),
  publishing('-etiket', 'oztasli', '22 AYAR', {
    after: async ({ page }) => {
      await page.getByRole('button', { name: /^22 AYAR[^:]*$/ }).click();
      await page.getByLabel('Miktar, gram').fill('12,5');
      await page.getByLabel('Fiyat farkı, lira').fill('150');
      await scrollTo('FİYAT ETİKETİ (İSTEĞE BAĞLI)')({ page });
    },
  }),
  publishing('-dolu', 'oztasli', 'Hikâye hakkın doldu', {
    before: ({ chamber }) => Object.assign(chamber.world.stories, { quotaUsed: true }),
  }),
  publishing('-paket', 'isiklar', 'Hikâye paylaşımı paketinde yok', {
    before: ({ chamber }) => Object.assign(chamber.world.stories, { notInPackage: true }),
  }),
  publishing('-liste', 'isiklar', 'HİKÂYELERİM', { after: scrollTo('HİKÂYELERİM') }),
  moderation('', 'Hikâyeler'),
  moderation('-form', 'YENİLİK / ODA HİKÂYESİ EKLE'),
];
