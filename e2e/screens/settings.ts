import type { Scene, Screen } from '../screen-list';
import { backupText, EVERYTHING } from '../settings/records';
import { kuyumcuOturumu } from '../world';

const press = ({ page }: Scene, name: string) => page.getByRole('button', { name }).first().click();
const waitFor = ({ page }: Scene, text: string) => page.getByText(text).first().waitFor();
const scrollTo = ({ page }: Scene, text: string) =>
  page
    .getByText(text)
    .first()
    .evaluate((element) => element.scrollIntoView({ block: 'start' }));

const screen = (name: string, more: Partial<Screen> = {}): Screen => ({
  name: `ayarlar-${name}`,
  path: '/ayarlar',
  shows: 'BİLDİRİMLER',
  storage: EVERYTHING,
  ...more,
});

const from = (name: string, heading: string, more: Partial<Screen> = {}) =>
  screen(name, { ...more, after: (s) => scrollTo(s, heading) });

const jeweler = { storage: {}, before: ({ page, chamber }: Scene) => kuyumcuOturumu(page, chamber) };

const dialog = (name: string, row: string, title: string, more: Partial<Screen> = {}) =>
  screen(name, {
    ...more,
    async after(s) {
      await press(s, row);
      await waitFor(s, title);
    },
  });

const PASTED = backupText({ birikim: [{ code: 'ATA', miktar: 2 }, {}], altinGunleri: [], takip: [3] });

export const screens: Screen[] = [
  screen('ust', { shows: 'KODUN' }),
  from('bildirimler', 'BİLDİRİMLER', { storage: { ...EVERYTHING, 'telefon:izin': 'kapali' } }),
  from('alarmlar', 'SON ÇALAN ALARMLAR', { lowerDown: true }),
  from('veriler', 'VERİLERİM', { lowerDown: true }),
  from('son', 'Uygulamayı paylaş', { shows: 'Sürüm', storage: {} }),
  screen('kuyumcu-bildirimler', {
    ...jeweler,
    shows: 'Haftalık mağaza raporu',
    async after(s) {
      await press(s, 'Henüz alarm yok');
      await waitFor(s, 'Hangi ürün için?');
      await scrollTo(s, 'Takip ettiğim kuyumcular');
    },
  }),
  from('kuyumcu-veriler', 'VERİLERİM', jeweler),
  dialog('widget', "Ana ekran widget'ı", 'NASIL EKLENİR', {
    storage: { tavu_widget_urunleri: '["ATA","CEYREK"]' },
  }),
  dialog('yedek', 'Verilerimi yedekle', 'Yedeğin hazır'),
  dialog('geri-yukle', 'Yedekten geri yükle', 'Yedek geri yüklensin mi?', {
    before: ({ page }) =>
      page.addInitScript((text) => {
        navigator.clipboard.readText = async () => text;
      }, PASTED),
  }),
  screen('geri-yukleniyor', {
    spoilsBrowser: true,
    before: ({ page }) =>
      page.addInitScript((text) => {
        navigator.clipboard.readText = async () => text;
      }, PASTED),
    async after(s) {
      await press(s, 'Yedekten geri yükle');
      await waitFor(s, 'Yedek geri yüklensin mi?');
      await s.page.context().setOffline(true);
      await press(s, 'Üzerine yaz');
      await waitFor(s, 'Geri yükleniyor…');
    },
  }),
  dialog('sil', 'Verilerimi sil', 'Verilerin silinsin mi?'),
];
