import type { Locator, Page } from '@playwright/test';
import type { Screen } from '../screen-list';
import { button } from '../steps/access';
import { toAdminTab } from '../steps/admin';
import { expect, kuyumcuOturumu, yoneticiOturumu } from '../world';

type Steps = (page: Page) => Promise<unknown>;

const toTop = (place: Locator) => place.first().evaluate((element) => element.scrollIntoView());
const toText = (text: string) => (page: Page) => toTop(page.getByText(text));

const admin = (name: string, tab: [string, string], ready: string, steps?: Steps): Screen => ({
  name: `mesaj-${name}`,
  path: '/giris',
  shows: 'DİKKAT',
  before: async ({ page, chamber }) => {
    chamber.world.broadcasts.sendSummary();
    await yoneticiOturumu(page, chamber);
  },
  after: async ({ page }) => {
    await toAdminTab(page, ...tab);
    await expect(page.getByText(ready).first()).toBeVisible();
    await steps?.(page);
  },
});

const pushes = (name: string, steps: Steps) =>
  admin(name, ['İçerik', 'Bildirim'], 'Yayındaki duyurular (', steps);
const inbox = (name: string, steps?: Steps) => admin(name, ['Üyeler', 'Gelen'], 'Kayıtlı:', steps);

const tv = (name: string, steps?: Steps): Screen => ({
  name: `mesaj-${name}`,
  path: '/giris',
  shows: 'Oda Fiyat Masası',
  before: async ({ page, chamber }) => void (await kuyumcuOturumu(page, chamber, 'fiyatmasasi')),
  after: async ({ page }) => {
    await page.getByRole('tab', { name: 'TV' }).click();
    await expect(page.getByText('Sayım günü')).toBeVisible();
    await steps?.(page);
  },
});

async function draft(page: Page) {
  await page.getByPlaceholder('Başlık (örn. Oda genel kurulu)').fill('Olağan genel kurul');
  await page
    .getByPlaceholder('Duyuru metni…')
    .first()
    .fill('Pazar günü <saat> 10:00’da oda salonunda toplanıyoruz.');
  await page.getByRole('radio', { name: 'Tarih seç' }).click();
  await page.getByRole('switch', { name: /^Ayrıca/ }).click();
}

export const screens: Screen[] = [
  pushes('duyuru', async (page) => {
    await draft(page);
    await toTop(page.getByPlaceholder('Başlık (örn. Oda genel kurulu)'));
  }),
  pushes('duyuru-onay', async (page) => {
    await draft(page);
    await button(page, 'Yayınla + Bildirim Gönder').click();
    await button(page, 'Yayınla + Bildir').click({ trial: true });
  }),
  pushes('duyuru-liste', toText('Yayındaki duyurular')),
  pushes('bildirim', async (page) => {
    await page.getByRole('radio', { name: '⏰ Zamanla' }).click();
    await toText('HAZIR METİNLER')(page);
  }),
  pushes('bildirim-hedef', async (page) => {
    await button(page, /^Yönlendirme yok —/).click();
    await toText('DOKUNULUNCA')(page);
  }),
  pushes('kuyumculara', toText('📌 Kuyumculara Duyuru')),
  pushes('ozet', toText('☀️ Günlük Fiyat Özeti')),
  pushes('ses', toText('🔊 Fiyat Bildirim Sesi')),
  inbox('silme-talepleri'),
  inbox('gelen', async (page) => {
    await page.getByText('Selim Dağlı').click();
    await toText('Gelen Kutusu')(page);
  }),
  tv('tv'),
  tv('tv-form', async (page) => {
    await button(page, 'Sayım günü duyurusunu düzenle').click();
    await toText('TV duyurusunu düzenle')(page);
  }),
  tv('tv-sil', async (page) => {
    await button(page, 'Sayım günü duyurusunu sil').click();
    await button(page, 'Sil').click({ trial: true });
  }),
];
