import { type PlainRecord, readText } from '@/core/base/readers';
import { takmaAdHatasi } from '@/core/invites/codes';
import type { Call, Routes } from '../http/call';
import { refuse } from '../http/reply';
import { InviteScheme } from './scheme';

const phoneOf = ({ use }: Call, { cihazId }: PlainRecord) => {
  const id = readText(cihazId);
  return /^[\w-]{1,64}$/.test(id) ? use(InviteScheme).phone(id) : refuse(400, 'Cihaz tanınmadı.');
};

export const routes: Routes = {
  'POST /api/davet/kayit': async (call) => {
    const phone = phoneOf(call, await call.json());
    if (phone.davetEden) phone.onayli = true;
    return call.use(InviteScheme).stateOf(phone);
  },

  'POST /api/davet/kullan': async (call) => {
    const davet = call.use(InviteScheme);
    const body = await call.json();
    const phone = phoneOf(call, body);
    if (davet.kapali) refuse(403, 'Davet sistemi şu an kapalı.', undefined, { kapali: true });
    if (phone.davetEden) refuse(409, 'Bu telefonda daha önce bir davet kodu kullanılmış.');
    const friend = davet.phones.find(({ kod }) => kod === body.kod);
    if (!friend) refuse(404, 'Böyle bir davet kodu yok.');
    if (friend === phone) refuse(400, 'Kendi kodunu kullanamazsın');
    phone.davetEden = friend.kod;
    return { davetEden: friend.takmaAdGizli ? '' : friend.takmaAd };
  },

  'POST /api/davet/takma-ad': async (call) => {
    const body = await call.json();
    const phone = phoneOf(call, body);
    const name = readText(body.takmaAd).trim();
    const fault = name && takmaAdHatasi(name);
    if (fault) refuse(400, fault);
    phone.takmaAd = name;
    return { takmaAd: name, takmaAdGizli: phone.takmaAdGizli };
  },

  'GET /api/kampanya': ({ use }) => {
    const davet = use(InviteScheme);
    return { kampanya: davet.publicCampaign(), kapali: davet.kapali };
  },
};
