import { ikramVarMi } from '@/core/bill/amounts';
import { jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, faultToggle, flag, toggle } from '../base/switches';
import { CalculatorSettings } from './settings';
import { SPREADS_PATH, spreadRoutes } from './spread-routes';
import { DEMO_SHOP } from './spreads';
import { TREATS_PATH, treatRoutes } from './treat-routes';
import { demoTreats } from './treats';

const PATH = '/api/jeweler/hesap-ayarlari';

export const calculator = subject({
  state: CalculatorSettings,
  routes: {
    ...treatRoutes,
    ...spreadRoutes,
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
        faultToggle('Eski sunucu: ikram ayarı yok', faults, TREATS_PATH, { tur: 'durum', durum: 404 }),
        faultToggle('Eski sunucu: kapalı saat makası yok', faults, SPREADS_PATH, {
          tur: 'durum',
          durum: 404,
        }),
      ],
    },
    {
      title: 'İkram ve kapalı saat makası kayıtları',
      switches: faultSwitches(faults, [TREATS_PATH, SPREADS_PATH], { method: 'PUT' }),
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
