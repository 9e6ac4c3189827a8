import type { Ground } from '../base/ground';
import {
  failingDocument,
  faultSwitches,
  faultToggle,
  flag,
  type Switch,
  type SwitchForm,
  type SwitchGroup,
  toggle,
} from '../base/switches';
import { FEED_PATH, HOURS_PATH, TV_PATH } from './admin-routes';
import type { Prices } from './prices';

function publication(prices: Prices): Switch[] {
  const state = prices.board.publication;
  const stop = (
    label: string,
    neden: string,
    { alarmDurdur = true, mesaj = null as string | null } = {},
  ) => ({
    label,
    turn: () => prices.yayinDurdur({ neden, alarmDurdur, mesaj }),
    on: state.durum === 'durduruldu' && state.neden === neden && state.alarmDurdur === alarmDurdur,
  });
  const close = (label: string, tabela: boolean) => ({
    label,
    turn: () => prices.yayinKapat({ tabela }),
    on: state.durum === 'kapali' && state.tabela === tabela,
  });
  return [
    { label: 'Açık', turn: () => prices.yayinAc(), on: state.durum === 'acik' },
    stop('Ara: kaynak', 'kaynak'),
    stop('Ara: oynak', 'oynak'),
    stop('Ara: bakım', 'bakim'),
    stop('Ara: bakım, alarmlar açık', 'bakim', { alarmDurdur: false }),
    stop('Ara: odanın kendi sözü', 'ozel', { mesaj: 'Oda toplantısı bitince fiyatlar yeniden yayında.' }),
    close('Kapalı, tabelalı', true),
    close('Kapalı, tabelasız', false),
    toggle('Saat kısıtlaması', prices.schedule.hours.enabled, (on) => {
      prices.schedule.hours.enabled = on;
      prices.followClock();
    }),
    toggle('Bayat fiyat', prices.board.stale, (on) => prices.eskiYap(on)),
  ];
}

function priceByHand(prices: Prices): SwitchForm {
  const rows = prices.board.rows();
  const options = rows.map(({ id, title, sell }) => ({ value: id, label: `${title} (${sell} ₺)` }));
  return {
    label: 'Yayınla',
    fields: [
      { name: 'urun', label: 'Ürün', options },
      { name: 'satis', label: 'Satış ₺' },
    ],
    submit({ urun, satis }) {
      const sell = Number(satis);
      const product = rows.find(({ id }) => id === urun);
      if (product && Number.isFinite(sell) && sell > 0) prices.fiyatYayinla({ [product.id]: { sell } });
    },
  };
}

export const switches = (prices: Prices, { faults, documents }: Ground): SwitchGroup[] => [
  { title: 'Elle fiyat', forms: [priceByHand(prices)] },
  { title: 'Fiyat yayını', switches: publication(prices) },
  { title: 'Fiyat ucu (/api/prices)', switches: faultSwitches(faults, '/api/prices') },
  {
    title: 'Yayın, saat ve pano kayıtları',
    switches: faultSwitches(faults, [FEED_PATH, HOURS_PATH, TV_PATH], { method: 'PUT' }),
  },
  {
    title: 'TV panoları',
    switches: [
      flag('Döviz bandı', prices, 'panoDovizBandi'),
      faultToggle('Eski sunucu: pano ayarı yok', faults, TV_PATH, { tur: 'durum', durum: 404 }),
    ],
  },
  {
    title: 'Canlı belgeler',
    switches: [
      toggle('Eski nabız', prices.isHeartbeatOld, (on) => prices.nabizEski(on)),
      toggle('Fiyatsız belge', prices.arePricesMissing, (on) => prices.fiyatlarEksik(on)),
      failingDocument(documents, 'app/prices'),
      failingDocument(documents, 'app/nabiz'),
    ],
  },
];
