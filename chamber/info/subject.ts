/*
 * Lets an admin switch the two mobile settings on or off, and logs each change. A request is read
 * against SETTINGS, written through ChamberInfo.change, which publishes the document again, and
 * answered with the section as it then stands. The same state also feeds a switch on the panel and
 * the reset.
 */
import { adminCaller } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import { subject } from '../base/subject';
import { toggle } from '../base/switches';
import { refuse } from '../http/reply';
import { ChamberInfo } from './info';

const SETTINGS = { paylasimHerkese: 'Herkese fiyat paylaşımı', oneCikanSerit: 'Öne çıkanlar şeridi' };

export const info = subject({
  state: ChamberInfo,
  routes: {
    'PUT /api/admin/mobil-ayar': async (call) => {
      adminCaller(call);
      const body = await call.json();
      const given = Object.entries(SETTINGS).filter(([key]) => key in body);
      // All given values are checked before the first is written, so one bad value changes
      // nothing. Keys outside SETTINGS are passed over.
      if (given.length === 0 || given.some(([key]) => typeof body[key] !== 'boolean'))
        refuse(400, 'Geçersiz ayar');
      for (const [key, name] of given) {
        // An older server passes over a setting that it lacks.
        if (!(key in call.use(ChamberInfo).get('mobil'))) continue;
        call.use(ChamberInfo).change('mobil', { [key]: body[key] });
        logActivity(call, 'ayar', `${name} ${body[key] ? 'açıldı' : 'kapatıldı'}`);
      }
      return { mobil: call.use(ChamberInfo).get('mobil') };
    },
  },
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
