import { addDays, yerelIso } from '@/core/base/calendar';
import type { Scene, Screen } from '../screen-list';

const ago = (days: number) => yerelIso(addDays(Date.now(), -days));

const HELD = {
  tavu_portfoy: JSON.stringify([
    { id: '1', code: 'CEYREK', ad: 'ÇEYREK ALTIN', miktar: 12, maliyet: 8250, tarih: ago(400) },
    {
      id: '2',
      code: '22_AYAR',
      ad: '22 AYAR BİLEZİK',
      birim: 'gram',
      miktar: 1850.5,
      maliyet: 6100,
      tarih: ago(45),
    },
    { id: '3', code: '18_AYAR', miktar: 8.5, maliyet: null, tarih: ago(0) },
    { id: '4', code: 'USDTRY', miktar: 2500, maliyet: 38.456, tarih: ago(700) },
    { id: '5', code: 'EURTRY', miktar: 300, maliyet: null },
  ]),
  tavu_birikim_hedefi: JSON.stringify({ ad: 'Ev', kod: 'TL', adet: 18_500_000 }),
};

const ZAKAT = {
  ...HELD,
  tavu_zekat_girdi: JSON.stringify({
    altinlar: [{ id: 'a', gram: 42.5, ayar: 22, ziynet: true }],
    adetler: { CEYREK: '6', BESLI: '120' },
    nakit: '2.500.000',
    dovizMiktar: { USDTRY: '125.000', EURTRY: '400' },
    borc: '180.000',
    ziynetDahil: false,
  }),
  tavu_zekat_kayitlari: JSON.stringify([
    { id: 'a', tarih: ago(3), matrah: 44_250_000, zekat: 1_106_250, odenen: 400_000 },
    { id: 'b', tarih: ago(357), matrah: 980_000, zekat: 24_500, odenen: 24_500 },
  ]),
};

const noPrices = ({ chamber: { world } }: Scene) => {
  world.savings.urunYok(world.prices.board.rows().map(({ id }) => id));
  world.ariza('/api/doviz', { tur: 'durum', durum: 503 });
};
const oldRates = ({ chamber: { world } }: Scene) => {
  world.rates.elleGir({ USDTRY: 4, EURTRY: 11, GUMUSTRY: 5 });
  world.prices.yayinKapat();
};
const scrollTo =
  (text: string) =>
  ({ page }: Scene) =>
    page
      .getByText(text, { exact: true })
      .last()
      .evaluate((element) => element.scrollIntoView());
const press = ({ page }: Scene, name: string | RegExp) => page.getByRole('button', { name }).click();
const openSheet = (name: RegExp) => async (scene: Scene) => {
  await press(scene, name);
  await scene.page.getByRole('button', { name: 'Kaydet' }).click({ trial: true });
};

const savings = { path: '/hesapla', shows: 'Altınların bugün', storage: HELD };
const zakat = { path: '/zekat', shows: 'Vermen gereken zekat', storage: ZAKAT, before: oldRates };
const buying = { path: '/ne-alirim', shows: 'Tutarı yazınca' };
const jewelry = { path: '/taki', shows: '₺ / adet' };
const typeAmount = ({ page }: Scene) => page.getByLabel('Tutar, Türk lirası').fill('2500000');

export const screens: Screen[] = [
  { name: 'birikim-bos', path: '/hesapla', shows: 'Birikimin henüz boş' },
  { name: 'birikim-dolu', ...savings },
  { name: 'birikim-kapali', ...savings, before: oldRates, after: scrollTo('ALTINLARIM') },
  { name: 'birikim-fiyatsiz', ...savings, shows: 'ALTINLARIM', before: noPrices },
  { name: 'birikim-varlik', ...savings, after: openSheet(/^18 AYAR:/) },
  { name: 'birikim-hedef', ...savings, after: openSheet(/^Hedef Ev/) },
  { name: 'zekat-bos', path: '/zekat', shows: 'nisabın altında' },
  { name: 'zekat-dolu', ...zakat },
  { name: 'zekat-birikim', ...zakat, after: scrollTo('Beşli') },
  { name: 'zekat-nakit', ...zakat, after: scrollTo('Nakit ve benzeri') },
  {
    name: 'zekat-kayitlar',
    ...zakat,
    after: async (scene) => {
      await press(scene, 'Verdiğin tutarı işaretle');
      await scrollTo('Vermen gereken zekat')(scene);
    },
  },
  {
    name: 'zekat-fiyatsiz',
    ...zakat,
    shows: 'nisap hesaplanamadı',
    before: noPrices,
    after: scrollTo('Hesabın'),
  },
  { name: 'ne-alirim-bos', ...buying },
  { name: 'ne-alirim-para', ...buying, after: typeAmount },
  {
    name: 'ne-alirim-birikim',
    ...buying,
    storage: HELD,
    before: oldRates,
    after: async (scene) => {
      await scene.page.getByRole('tab', { name: 'Altınım var' }).click();
      await press(scene, 'Birikimimdekiler');
    },
  },
  { name: 'ne-alirim-fiyatsiz', ...buying, before: noPrices, after: typeAmount },
  { name: 'taki-bos', ...jewelry, after: (scene) => press(scene, 'Boş') },
  { name: 'taki-dolu', ...jewelry, storage: { tavu_taki_hesabi: '{"adet":{"BESLI":50,"22_AYAR":112.5}}' } },
  { name: 'taki-fiyatsiz', ...jewelry, shows: 'fiyat yok', before: noPrices },
  { name: 'taki-kart', ...jewelry, before: oldRates, shares: (scene) => press(scene, /^Paylaş$/) },
];
