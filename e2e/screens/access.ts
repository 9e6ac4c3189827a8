import type { Page } from '@playwright/test';
import type { Screen } from '../screen-list';
import { button, readContract } from '../steps/access';
import { toAccountPage } from '../steps/account';
import { expect, kuyumcuOturumlari, kuyumcuOturumu, yoneticiOturumu } from '../world';

type Step = (page: Page) => Promise<unknown>;

const entry = (
  name: string,
  usernames: string[],
  shows: string,
  steps: Step[],
  before?: Screen['before'],
): Screen => ({
  name: `hesap-${name}`,
  path: '/giris',
  shows,
  before: async (context) => {
    const { page, chamber } = context;
    await (usernames.length > 0
      ? kuyumcuOturumlari(page, chamber, ...usernames)
      : yoneticiOturumu(page, chamber));
    await before?.(context);
  },
  after: async ({ page }) => {
    for (const step of steps) await step(page);
  },
});

const account = (name: string, usernames: string[], steps: Step[], before?: Screen['before']) =>
  entry(name, usernames, usernames.length > 0 ? 'Hesap' : 'DİKKAT', [toAccountPage, ...steps], before);

const SETUP = 'Hesap Kurulumu (ilk giriş)';
const press =
  (name: string | RegExp): Step =>
  (page) =>
    button(page, name).click();
const sees =
  (text: string | RegExp): Step =>
  (page) =>
    expect(page.getByText(text)).toBeInViewport();
const from =
  (text: string | RegExp): Step =>
  (page) =>
    page
      .getByText(text)
      .first()
      .evaluate((view) => view.scrollIntoView());
const openReader = press(/Üyelik Sözleşmesini Oku/);

export const screens: Screen[] = [
  entry('kurulum', ['isiklar', 'ustaoglu'], SETUP, [sees('6.000 ₺ / yıl')]),
  entry('kurulum-kisa', ['isiklarayse'], SETUP, [], async ({ chamber }) => {
    chamber.world.accounts.jewelerUsers.get(2)!.mustChangePassword = true;
  }),
  entry('sozlesme', ['ustaoglu'], SETUP, [openReader, sees('EK-1 · PAKET VE BEDEL')], async ({ chamber }) => {
    chamber.world.contracts.discounts.set(9, 15);
  }),
  entry('sozlesme-sonu', ['ustaoglu'], SETUP, [
    openReader,
    readContract,
    (page) => expect(button(page, 'Okudum, kabul ediyorum')).toBeEnabled(),
  ]),
  entry(
    'sozlesme-yok',
    ['ustaoglu'],
    SETUP,
    [openReader, sees(/^Sözleşme metni alınamadı/)],
    async ({ chamber }) => {
      chamber.world.ariza('/api/jeweler/sozlesme-metin', { tur: 'html' });
    },
  ),
  entry('okunamadi', ['isiklar'], 'Tekrar dene', [], async ({ chamber }) => {
    chamber.world.ariza('/api/jeweler/me', { tur: 'kopuk' });
  }),
  account('magaza', ['isiklar'], [from('Çalışan Hesapları (1/5)')]),
  account(
    'magaza-sozlesme',
    ['isiklar'],
    [(page) => page.getByText('Üyelik Sözleşmem').waitFor(), from(/Onayın Bekleniyor/)],
    async ({ chamber }) => chamber.world.contracts.newVersion(),
  ),
  account('yonetim', ['fiyatmasasi'], [from(/^Çalışan Hesapları \(0\/[^5]/)]),
  account('kayitli', ['isiklar', 'cinaralti'], [from('Bu telefondaki hesaplar')]),
  account(
    'secici',
    ['fiyatmasasi', 'isiklar'],
    [press(/^Hesap değiştir/), sees(/^Bu telefondaki hesaplar\. Dokunduğun/)],
  ),
  account('kimlik', ['isiklar'], [press('+ Kullanıcı Ekle'), sees('GEÇİCİ ŞİFRE')]),
  account('yonetici', [], [from(/^Panel Kullanıcıları/)], async ({ page, chamber }) => {
    await kuyumcuOturumu(page, chamber);
    await yoneticiOturumu(page, chamber);
  }),
  account('yonetici-kimlik', [], [press('+ Kullanıcı Ekle'), sees(/^ŞİFRE$/)]),
];
