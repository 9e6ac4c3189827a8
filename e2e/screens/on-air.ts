import type { Page } from '@playwright/test';
import type { Screen } from '../screen-list';
import { toAdminTab } from '../steps/admin';
import { press } from '../steps/counter';
import { expect, kuyumcuOturumu, yoneticiOturumu } from '../world';

async function bring(page: Page, text: string | RegExp) {
  const found = page.getByText(text).last();
  await expect(found).toBeVisible();
  await found.evaluate((element) => element.scrollIntoView({ block: 'center' }));
}

const admin = (
  name: string,
  tab: string,
  ready: string,
  { before, after }: Partial<Screen> = {},
): Screen => ({
  name: `yayin-${name}`,
  path: '/giris',
  shows: 'DİKKAT',
  before: async (scene) => {
    await yoneticiOturumu(scene.page, scene.chamber);
    await before?.(scene);
  },
  after: async (scene) => {
    await toAdminTab(scene.page, 'Fiyat', tab);
    await after?.(scene);
    await bring(scene.page, ready);
  },
});

const shop = (name: string, ready: string, after?: Screen['after']): Screen => ({
  name: `yayin-makas-${name}`,
  path: '/giris',
  shows: 'Açık · 3 üründe makas',
  before: async ({ page, chamber }) => {
    chamber.world.prices.yayinKapat();
    await kuyumcuOturumu(page, chamber);
  },
  after: async (scene) => {
    await after?.(scene);
    await bring(scene.page, ready);
  },
});

const openTreats = (page: Page) => press(page, /^Hızlı Hesap ikramlı/);

export const screens: Screen[] = [
  admin('acik', 'Saatler', 'KULLANICIYA GÖSTERİLECEK NEDEN'),
  admin('durduruldu', 'Saatler', 'Yanlış fiyattan alarm', {
    before: ({ chamber }) => chamber.world.prices.yayinDurdur({ otomatikAc: Date.now() + 1_800_000 }),
  }),
  admin('soru', 'Saatler', 'Fiyat yayını durdurulsun mu?', {
    after: ({ page }) => press(page, 'Fiyat Yayınını Durdur'),
  }),
  admin('saatler', 'Saatler', 'Saatleri Kaydet', {
    after: ({ page }) => page.getByRole('switch', { name: /^Saat kısıtlaması/ }).click(),
  }),
  admin('hata', 'Saatler', 'Okunamadı', {
    before: ({ chamber }) =>
      chamber.world.ariza(['/api/admin/fiyat-yayini', '/api/admin/price-hours'], { tur: 'html' }),
  }),
  admin('bildiri', 'Uyarı şeridi', 'HAZIR METİNLER'),
  admin('pano', 'Döviz', 'Değişiklik TV'),
  admin('ikram-kart', 'Altın', 'üründe ikram tanımlı'),
  admin('ikram', 'Altın', 'ALIŞ ±', { after: ({ page }) => openTreats(page) }),
  admin('ikram-hata', 'Altın', '0,300 ile 0,700', {
    after: async ({ page }) => {
      await openTreats(page);
      await page.getByLabel(/^Euro.* satış ikramı/).fill('900');
      await page.getByLabel(/^14 ayar alış milyemi/).fill('0,29');
    },
  }),
  shop('kart', 'Açık · 3 üründe makas'),
  shop('sayfa', 'Her ürün ayrı ayarlanır', ({ page }) => press(page, 'Kapalı Saat Fiyatım')),
  {
    ...shop('vekil', 'Vekaleten girişte yalnız', ({ page }) => press(page, 'Kapalı Saat Fiyatım')),
    before: async ({ page, chamber }) => {
      await kuyumcuOturumu(page, chamber);
      // The server's word that this login is a proxy's.
      await page.route('**/api/jeweler/me', async (route) =>
        route.fulfill({ json: { ...(await (await route.fetch()).json()), vekil: true } }),
      );
    },
  },
  shop('sinir', 'Kayıtlı fark bugünkü', ({ page, chamber }) => {
    chamber.world.prices.fiyatYayinla({ '14_AYAR': { sell: 900 } });
    return press(page, 'Kapalı Saat Fiyatım');
  }),
];
