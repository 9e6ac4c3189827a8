import type { Locator, Page } from '@playwright/test';
import { InviteScheme } from '../../chamber/invites/scheme';
import type { Scene, Screen } from '../screen-list';
import { toAdminTab } from '../steps/admin';
import { yoneticiOturumu } from '../world';

const LIST = '/api/admin/kampanyalar';
const LONGEST = {
  baslik: 'Büyük Kuyumcular Çarşısı Geleneksel Arkadaşını Getir Şenliği',
  odul: '1 adet 22 ayar Cumhuriyet altını, yanında el işçiliği gümüş telkâri bileklik ve bir yıl boyunca ücretsiz bakım, parlatma',
};

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();
const text = (page: Page, words: string | RegExp) => page.getByText(words).first();

/** To the top of the window, with a little of what stands above it. */
const toTop = (target: Locator) =>
  target.evaluate((element) => {
    element.style.scrollMarginTop = '28px';
    element.scrollIntoView();
  });

async function openRow(page: Page, title: string) {
  await button(page, title).click();
  await text(page, /^SIRALAMA · /).waitFor();
}

async function openCode(page: Page, kod: string) {
  await openRow(page, 'Arkadaşını Getir');
  await button(page, kod).click();
  await text(page, /^DAVETLİLER · /).waitFor();
}

async function edit(page: Page) {
  await button(page, 'Düzenle').click();
  await page.getByRole('radio', { checked: true }).nth(1).waitFor();
}

function longest({ chamber }: Scene) {
  for (const campaign of chamber.world.use(InviteScheme).campaigns.all()) Object.assign(campaign, LONGEST);
}

/** İçerik › Kampanya, once `ready` shows. What `steps` gives is scrolled to. */
const entry = (
  name: string,
  steps?: (page: Page) => Promise<Locator>,
  { before, ready = /^KAMPANYALAR · / }: { before?: Screen['before']; ready?: RegExp } = {},
): Screen => ({
  name: `kampanya-${name}`,
  path: '/giris',
  shows: 'Fiyat: Oda kaynağı',
  before: async (scene) => {
    await yoneticiOturumu(scene.page, scene.chamber);
    await before?.(scene);
  },
  after: async ({ page }) => {
    await toAdminTab(page, 'İçerik', 'Kampanya');
    await text(page, ready).waitFor();
    if (steps) await toTop(await steps(page));
  },
});

const rows = async (page: Page) => text(page, /^KAMPANYALAR/);

export const screens: Screen[] = [
  entry('yonetim'),
  entry('yonetim-kapali', undefined, {
    before: ({ chamber }) => {
      chamber.world.use(InviteScheme).kapali = true;
    },
  }),
  entry('yonetim-hata', undefined, {
    before: ({ chamber }) => chamber.world.ariza(LIST, { tur: 'kopuk' }),
    ready: /tekrar dene/,
  }),
  entry('yonetim-yok', undefined, {
    before: ({ chamber }) => chamber.world.ariza(LIST, { tur: 'durum', durum: 404 }),
    ready: /henüz tanımıyor/,
  }),
  entry('liste', rows),
  entry('liste-uzun', rows, { before: longest }),
  entry('form', async (page) => {
    await button(page, 'Yeni kampanya').click();
    return page.getByRole('heading', { name: 'Yeni kampanya' });
  }),
  entry(
    'form-uzun',
    async (page) => {
      await edit(page);
      return text(page, 'Kampanyayı düzenle');
    },
    { before: longest },
  ),
  entry('form-sonu', async (page) => {
    await edit(page);
    return text(page, 'KAZANAN SAYISI');
  }),
  entry('siralama', async (page) => {
    await openRow(page, 'Arkadaşını Getir');
    return text(page, 'Uygulamada görünen kurallar');
  }),
  entry(
    'kurallar-uzun',
    async (page) => {
      await openRow(page, LONGEST.baslik);
      await button(page, 'Uygulamada görünen kurallar').click();
      return button(page, LONGEST.baslik);
    },
    { before: longest },
  ),
  entry('kazananlar', async (page) => {
    await openRow(page, 'Komşunu Çağır');
    return button(page, 'Komşunu Çağır');
  }),
  entry('kazananlar-uzat', async (page) => {
    await openRow(page, 'İlk Davet Yarışması');
    await button(page, /^Uzat$/).click();
    return button(page, 'İlk Davet Yarışması');
  }),
  entry('secim', async (page) => {
    await openRow(page, 'Komşunu Çağır');
    await button(page, 'Kazananları yeniden seç').click();
    return button(page, 'Komşunu Çağır');
  }),
  entry('davetliler', async (page) => {
    await openCode(page, 'DST567');
    return button(page, 'DST567');
  }),
  entry('davetliler-supheli', async (page) => {
    await openCode(page, 'HZR999');
    await page.getByRole('switch', { name: 'Yalnız şüpheli' }).click();
    return button(page, 'HZR999');
  }),
];
