import type { Page } from '@playwright/test';
import type { Scene, Screen } from '../screen-list';
import { expect, remember, yoneticiOturumu } from '../world';

const DAY = 86_400_000;
const TITLE = '📊 Uygulama İstatistikleri';

const scrollTo = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).evaluate((element) => element.scrollIntoView());

interface Setting {
  from?: string;
  /** Before the chamber counts. */
  chamber?: (world: Scene['chamber']['world']) => void;
  /** In place of the counted totals. */
  cihaz?: { toplam: number; aktif30g: number };
  daysOld?: number;
}

/** The card with the measurements of three days on the phone. */
const measured = (
  name: string,
  { from = TITLE, chamber: prepare, cihaz, daysOld = 0 }: Setting = {},
): Screen => ({
  name: `istatistik-${name}`,
  path: '/giris',
  shows: '📣 Sosyal Medya Görseli Oluştur',
  before: async ({ page, chamber }) => {
    await yoneticiOturumu(page, chamber);
    prepare?.(chamber.world);
    const gecmis = [0, 1, 4].map((days) => chamber.world.usage.measure(Date.now() - (daysOld + days) * DAY));
    const [latest] = gecmis;
    if (latest && 'v2' in latest && 'cihaz' in latest.v2) Object.assign(latest.v2.cihaz ?? {}, cihaz);
    await remember(page, { tavu_istatistik_son: JSON.stringify({ gecmis }) });
  },
  after: ({ page }) => scrollTo(page, from),
});

const inWindow = (name: string, chips: string[], setting?: Setting): Screen => ({
  ...measured(name, setting),
  after: async ({ page }) => {
    await page.getByRole('button', { name: 'Sosyal Medya Görseli Oluştur' }).click();
    for (const chip of chips) await page.getByRole('radio', { name: chip }).click();
    await expect(page.getByRole('button', { name: 'Paylaş', exact: true })).toBeEnabled();
    await page.evaluate(() => Promise.allSettled(document.getAnimations().map(({ finished }) => finished)));
  },
});

const image = (name: string, chips: string[], setting?: Setting): Screen => ({
  ...inWindow(`gorsel-${name}`, chips, setting),
  shares: ({ page }) => page.getByRole('button', { name: 'Paylaş', exact: true }).click(),
});

const older: Setting = {
  chamber: ({ usage }) => {
    usage.unreadable = true;
  },
};
/** Six digits, and no gram price. */
const large: Setting = {
  cihaz: { toplam: 123_456, aktif30g: 0 },
  chamber: ({ prices }) => prices.yayinDurdur(),
};

export const screens: Screen[] = [
  {
    name: 'istatistik-bos',
    path: '/giris',
    shows: TITLE,
    before: ({ page, chamber }) => yoneticiOturumu(page, chamber),
    after: ({ page }) => scrollTo(page, TITLE),
  },
  measured('ayrintili'),
  measured('gidisat', { from: 'GERİ DÖNÜŞ' }),
  {
    ...measured('tablo'),
    after: async ({ page }) => {
      await page.getByRole('button', { name: 'ALTIN GÜNÜ' }).click();
      await scrollTo(page, 'ALTIN GÜNÜ · SON 30 GÜN');
    },
  },
  measured('eski', older),
  measured('eski-tablo', { ...older, from: 'ALTIN GÜNÜ · SON 30 GÜNDE AÇAN CİHAZLAR' }),
  inWindow('pencere', [], { daysOld: 2 }),
  inWindow('pencere-gonderi', ['Gönderi']),
  ...Object.entries({
    gonderi: 'Gönderi',
    kilometre: 'Kilometre Taşı',
    sayilarla: 'Sayılarla',
    davet: 'Sen de Katıl',
  }).flatMap(([name, chip]) => [image(name, [chip]), image(`${name}-alti-hane`, [chip], large)]),
  image('kilometre-aktif', ['Son 30 günde kullanan'], { cihaz: { toplam: 12_345, aktif30g: 812 } }),
  image('kilometre-gram', [], { cihaz: { toplam: 87, aktif30g: 0 } }),
];
