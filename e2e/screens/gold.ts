import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { SYSTEM } from '../../chamber/gold/records';
import { changeStatus, goldScreen } from '../gold/page';
import type { Scene, Screen } from '../screen-list';
import { press } from '../steps/counter';

const status =
  (change: (status: AltinAyarDurumu) => AltinAyarDurumu) =>
  ({ page }: Scene) =>
    changeStatus(page, change);

const presses =
  (...names: (string | RegExp)[]) =>
  async ({ page }: Scene) => {
    for (const name of names) await press(page, name);
  };

const CEYREK_UP = /^Çeyrek alışını .* artır/;
const SPREADS = /^Sabit farklar ve yuvarlama/;

export const screens: Screen[] = [
  goldScreen('oda', 'yuvarlanmadan:'),
  goldScreen('kendi', 'yuvarlanmadan:', { before: ({ chamber }) => chamber.world.source.putOnAir('kendi') }),
  goldScreen('manuel', 'MANUEL HAS', { before: ({ chamber }) => chamber.world.source.putOnAir('manuel') }),
  goldScreen('durdu', 'SON HAS', {
    before: status(({ kaynak }) => ({
      mod: 'kendi',
      yayinDurdu: { metin: 'Fiyat yayını durduruldu; kayıtlar yayın açılınca geçerli olur.' },
      kaynak: { ...kaynak, hamTaze: false, hamZamani: new Date(Date.now() - 1_500_000).toISOString() },
    })),
  }),
  goldScreen('yuvarlama', 'Has alış ve has satış bu adıma', { after: presses(/^Has yuvarlaması/) }),
  goldScreen('taslak', 'ayrı ayarlı', { after: presses(CEYREK_UP, 'Yarım fiyatını ayrı ayarla') }),
  goldScreen('vazgec', /^has satış −\d+$/, { after: presses(/^24 Ayar 1 Gram alışını .* azalt/, 'Vazgeç') }),
  goldScreen('kaydedildi', 'müşteriye gitmedi', { after: presses(CEYREK_UP, /^Gözden geçir/, /^Kaydet/) }),
  goldScreen('sabit', '22 Ayar satış', { after: presses(SPREADS, '24 Ayar satış fiyatını 10 lira artır') }),
  goldScreen('sabit-urunler', 'ÜRÜN YUVARLAMASI', { after: presses(SPREADS) }),
  goldScreen('duzenlenemez', 'Kayıtlı kural geçersiz', {
    before: status(() => ({ kuralHatasi: 'Çeyrek: satış alıştan yüksek olmalı' })),
  }),
  goldScreen('ters', /^Değişiklik yok$/, {
    before: ({ chamber }) => {
      const { goldRules, source } = chamber.world;
      const kural = structuredClone(goldRules.book.kural!);
      kural.sabit.s22 = 570;
      goldRules.change(kural, { tur: 'elle', kim: SYSTEM });
      source.putOnAir('kendi');
      source.jump(-0.05);
    },
  }),
  goldScreen('gecis', 'Altın fiyat kuralları', {
    before: ({ chamber }) => chamber.world.goldRules.unmigrate(),
  }),
  goldScreen('hata', 'Tekrar dene', {
    before: ({ chamber }) => chamber.world.ariza('/api/admin/altin-ayar', { tur: 'html' }),
  }),
  goldScreen('kuyumcu', 'Değişim eşiği:', { editor: 'fiyatmasasi', after: presses(/^Has yuvarlaması/) }),
  goldScreen('vekil', 'Değişim eşiği:', {
    editor: 'fiyatmasasi',
    // The server's word that this login is a proxy's.
    before: ({ page }) =>
      page.route('**/api/jeweler/me', async (route) =>
        route.fulfill({ json: { ...(await (await route.fetch()).json()), vekil: true } }),
      ),
  }),
];
