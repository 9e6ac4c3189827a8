import { subject } from '../base/subject';
import { faultSwitches, flag } from '../base/switches';
import { Usage } from './usage';

export const usage = subject({
  state: Usage,
  operations: { istatistik: (call) => call.use(Usage).measure() },
  switches: (state, { faults }) => [
    {
      title: 'Uygulama istatistikleri',
      switches: [
        flag('Eski biçimli ölçüm', state, 'olderForm'),
        flag('Cihaz kayıtları okunamıyor', state, 'unreadable'),
        flag('Okuma sınırında kesik', state, 'cutShort'),
      ],
    },
    {
      title: 'İstatistik işlemi (/yonetim)',
      switches: faultSwitches(faults, '/yonetim', { islem: 'istatistik' }),
    },
  ],
  reset: (state) => state.duzelt(),
});
