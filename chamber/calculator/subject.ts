import { ikramVarMi } from '@/core/bill/amounts';
import { jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, flag, toggle } from '../base/switches';
import { CalculatorSettings } from './settings';
import { DEMO_SHOP } from './spreads';
import { demoTreats } from './treats';

const PATH = '/api/jeweler/hesap-ayarlari';

export const calculator = subject({
  state: CalculatorSettings,
  routes: {
    [`GET ${PATH}`]: (call) => {
      const { jeweler } = jewelerCaller(call);
      const settings = call.use(CalculatorSettings);
      return { ...settings.chamberView(), ...settings.shopView(jeweler) };
    },
  },
  switches: ({ treats, spreads }, { faults }) => [
    {
      title: 'Hızlı Hesap',
      switches: [
        toggle('İkram yok', !ikramVarMi(treats.ikram), (on) => {
          treats.ikram = on ? {} : demoTreats().ikram;
        }),
        toggle('14 ayar alış kapalı', treats.ondortAlisMilyem === null, (on) => {
          treats.ondortAlisMilyem = on ? null : demoTreats().ondortAlisMilyem;
        }),
        flag("Işıklar'ın kapalı saat makası açık", spreads.get(DEMO_SHOP) ?? { acik: false }, 'acik'),
      ],
    },
    {
      title: `Hesap ayarları ucu (${PATH})`,
      switches: faultSwitches(faults, PATH, {
        more: [
          ['Yetki yok (403)', { tur: 'durum', durum: 403 }],
          ['Ayar yok (404)', { tur: 'durum', durum: 404 }],
        ],
      }),
    },
  ],
  reset: (settings) => settings.duzelt(),
});
