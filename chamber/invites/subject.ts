import { subject } from '../base/subject';
import { faultToggle, flag } from '../base/switches';
import type { Fault } from '../http/faults';
import { routes } from './routes';
import { DAVET_UCLARI, InviteScheme } from './scheme';

const NOT_FOUND: Fault = { tur: 'durum', durum: 404 };
const TOO_MANY: Fault = { tur: 'durum', durum: 429, mesaj: 'Çok sık denendi, biraz sonra tekrar dene.' };

export const invites = subject({
  state: InviteScheme,
  routes,
  switches: (davet, { faults }) => [
    {
      title: 'Davet ve kampanya',
      switches: [
        flag('Davet sistemi kapalı', davet, 'kapali'),
        faultToggle('Sunucuda davet yok (404)', faults, DAVET_UCLARI, NOT_FOUND),
        faultToggle('Çok istek (429)', faults, DAVET_UCLARI, TOO_MANY),
        { label: 'Kampanyayı bitir, ödül ver', turn: () => davet.kampanyaBitir() },
        { label: 'Ödüller teslim edildi', turn: () => davet.odulleriTeslimEt() },
        { label: 'Yeni kampanya', turn: () => davet.kampanyaBaslat() },
        {
          label: 'Kampanya yok',
          turn: () => {
            davet.campaign = null;
          },
          on: davet.campaign === null,
        },
      ],
    },
  ],
  reset: (davet) => {
    davet.kapali = false;
  },
});
