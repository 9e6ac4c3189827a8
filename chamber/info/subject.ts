import { subject } from '../base/subject';
import { toggle } from '../base/switches';
import { ChamberInfo } from './info';

export const info = subject({
  state: ChamberInfo,
  switches: (state) => [
    {
      title: 'Paylaşım',
      switches: [
        toggle('Müşteriler paylaşamaz', state.get('mobil').paylasimHerkese !== true, (on) =>
          state.change('mobil', { paylasimHerkese: !on }),
        ),
      ],
    },
  ],
  reset: (state) => state.change('mobil', { paylasimHerkese: true }),
});
