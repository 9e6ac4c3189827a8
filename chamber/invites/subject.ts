/*
 * Ties the invite state, its routes and its control switches into one subject. The four route
 * tables are spread into a single object, so a path present in two of them would be answered by
 * the later one. A switch works in one of three ways: it binds a field of the shared state, calls
 * one of its methods, or pairs a prepared 404 or 429 with the invite endpoints.
 */
import { subject } from '../base/subject';
import { faultToggle, flag } from '../base/switches';
import type { Fault } from '../http/faults';
import { isDemoPhone } from './demo';
import { adminCampaignRoutes } from './routes/admin-campaigns';
import { adminInviteRoutes } from './routes/admin-invites';
import { jewelerRoutes } from './routes/jeweler';
import { phoneRoutes } from './routes/phone';
import { DAVET_UCLARI, InviteScheme } from './scheme';

const NOT_FOUND: Fault = { tur: 'durum', durum: 404 };
const TOO_MANY: Fault = { tur: 'durum', durum: 429, mesaj: 'Çok sık denendi, biraz sonra tekrar dene.' };

export const invites = subject({
  state: InviteScheme,
  routes: { ...phoneRoutes, ...adminCampaignRoutes, ...adminInviteRoutes, ...jewelerRoutes },
  switches: (davet, { faults }) => [
    {
      title: 'Davet ve kampanya',
      switches: [
        flag('Davet sistemi kapalı', davet, 'kapali'),
        faultToggle('Sunucuda davet yok (404)', faults, DAVET_UCLARI, NOT_FOUND),
        faultToggle('Çok istek (429)', faults, DAVET_UCLARI, TOO_MANY),
        { label: 'Bir gün geçsin', turn: () => davet.gunGecir() },
        {
          label: 'Son gelen telefon başa geçsin',
          // Demo phones are filtered out before the last one in list order is taken. If only demo
          // phones are left, `at(-1)` gives undefined and the press does nothing.
          turn: () => {
            const phone = davet.phones.filter((each) => !isDemoPhone(each)).at(-1);
            if (phone) davet.basaGecir(phone.kod);
          },
        },
        { label: 'Kampanyayı bitir, ödül ver', turn: () => davet.kampanyaBitir() },
        { label: 'Ödüller teslim edildi', turn: () => davet.odulleriTeslimEt() },
        { label: 'Yeni kampanya', turn: () => davet.kampanyaBaslat() },
        { label: 'Kampanyayı durdur', turn: () => davet.kampanyaDurdur(), on: !davet.campaigns.active() },
      ],
    },
  ],
  // Lifts the closed state only; phones, campaigns and days passed stay as they are.
  reset: (davet) => {
    davet.kapali = false;
  },
});
