import { expect } from '@playwright/test';
import type { Scene, Screen } from '../screen-list';
import { kuyumcuOturumu } from '../world';

type Step = (scene: Scene) => Promise<unknown>;

const LONG_NAME = 'Hacı Abdurrahmanoğulları Kuyumculuk, Sarrafiye ve Mücevherat';

const press =
  (name: string | RegExp): Step =>
  ({ page }) =>
    page.getByRole('button', { name }).first().click();
const tab =
  (name: string): Step =>
  ({ page }) =>
    page.getByRole('tab', { name }).click();
const sees =
  (text: string): Step =>
  ({ page }) =>
    expect(page.getByText(text).last()).toBeVisible();
const scrollTo =
  (text: string): Step =>
  ({ page }) =>
    page.getByText(text, { exact: true }).evaluate((element) => element.scrollIntoView());

const longName = ({ chamber }: Scene) =>
  Object.assign(chamber.world.members.jewelers.get(1) ?? {}, { name: LONG_NAME });

const panel = (name: string, username: string, steps: Step[] = [], more: Partial<Screen> = {}): Screen => ({
  name: `uyelik-${name}`,
  path: '/giris',
  shows: 'ÜYE NO',
  ...more,
  before: async (scene) => {
    await more.before?.(scene);
    await kuyumcuOturumu(scene.page, scene.chamber, username);
  },
  after: async (scene) => {
    for (const step of steps) await step(scene);
  },
});

const fullScreen = press('Dijital üye kartını tam ekran göster');
const statistics = [tab('İstatistik'), sees('EN ÇOK İLGİ GÖREN ÜRÜNLERİN')];
const report = [...statistics, press('Aylık raporu görsel olarak paylaş'), sees('📤 Paylaş')];
const story = (title: string) => [
  tab('Vitrin'),
  press(`${title} hikâyesini görsel olarak paylaş`),
  sees('📤 Paylaş'),
];
const storyPicture = { before: longName, shares: press('Hikâyeyi görsel olarak paylaş') };

export const screens: Screen[] = [
  panel('altin', 'isiklar', [sees('3 yeni')]),
  panel('gumus', 'oztasli', [press(/^Premium üyeliğe geç:/), sees('Premium’a geçmek için bize yaz')]),
  panel('doldu', 'uckardesler', [sees('Premium üyeliğinin süresi doldu')]),
  panel('kayit', 'eskicarsi', [sees('Rehber Kaydı')]),
  panel('duyurular', 'cinaralti', [press(/^Sahte çeyrek/), scrollTo('Duyurular')]),
  panel('tam-ekran', 'oztasli', [fullScreen, sees('Yan çevir')]),
  panel('tam-ekran-yan', 'isiklar', [fullScreen, press(/^Kartı yan çevir/), sees('Düz çevir')], {
    before: longName,
  }),
  panel('rapor', 'isiklar', statistics),
  panel('istatistik', 'isiklar', [...statistics, scrollTo('Mağaza İstatistikleri')]),
  panel('istatistik-urunler', 'isiklar', [...statistics, scrollTo('HANGİ YOLDAN ULAŞTILAR')]),
  panel('rapor-onizleme', 'isiklar', report),
  panel('rapor-gorsel', 'isiklar', report, { before: longName, shares: press('📤 Paylaş') }),
  panel('hikayeler', 'isiklar', [tab('Vitrin'), sees('YAYINDA')], {
    before: ({ chamber }) => chamber.world.memberships.closeShowcases(true),
  }),
  panel('hikaye-onizleme', 'isiklar', story('Yeni burma bilezikler vitrinde')),
  panel('hikaye-dikey', 'isiklar', story('Yeni burma bilezikler vitrinde'), storyPicture),
  panel('hikaye-genis', 'isiklar', story('Düğün için yeni tarihli çeyrek'), storyPicture),
];
