// The savings tools write nothing to the chamber. These are the states of what they read.
import { subject } from '../base/subject';
import { faultToggle, toggle } from '../base/switches';
import { ChamberInfo } from '../info/info';
import { Prices } from '../prices/prices';
import { RateBoard } from '../rates/board';
import { NISAB, Savings } from './savings';

const NISABS: [string, unknown][] = [
  ['Nisap 80,18 gr', NISAB],
  ['Nisap 85 gr', 85],
  ['Nisap yok', undefined],
  ['Nisap kullanılamaz (0)', 0],
];

export const savings = subject({
  state: Savings,
  switches: (state, { use, faults }) => {
    const { withoutBuy, missing } = use(Prices).board;
    const noBuy = (label: string, ids: string[]) =>
      toggle(label, withoutBuy.join() === ids.join(), (on) => state.alisYok(on ? ids : []));
    return [
      {
        title: 'Birikim ve zekât',
        switches: [
          ...NISABS.map(([label, grams]) => ({
            label,
            on: use(ChamberInfo).get('mobil').nisapGram === grams,
            turn: () => state.nisap(grams),
          })),
          noBuy('24 ayarın alışı yok', ['24_AYAR']),
          noBuy('24 ayarın ve gram altının alışı yok', ['24_AYAR', 'GRAM_24']),
          toggle('Çeyrek tahtada yok', missing.includes('CEYREK'), (on) =>
            state.urunYok(on ? ['CEYREK'] : []),
          ),
          {
            label: 'Elle kurlar: dolar 4, euro 11, gümüş 5 günlük',
            turn: () => use(RateBoard).elleGir({ USDTRY: 4, EURTRY: 11, GUMUSTRY: 5 }),
            on: (use(RateBoard).elleYasi('EURTRY') ?? 0) >= 10,
          },
          faultToggle('Dünün kapanışı alınamıyor', faults, '/api/prices/history/range', {
            tur: 'durum',
            durum: 500,
          }),
        ],
      },
    ];
  },
  reset: (state) => state.duzelt(),
});
