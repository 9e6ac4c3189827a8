import { type PlainRecord, readText } from '@/core/base/readers';
import { takmaAdHatasi } from '@/core/invites/codes';
import type { Call, Routes } from '../../http/call';
import { refuse } from '../../http/reply';
import { shownPrize } from '../campaigns/prizes';
import { contenders } from '../campaigns/ranking';
import { counter, mayEnterCode } from '../phones';
import type { InvitePhone } from '../records';
import { InviteScheme } from '../scheme';
import { publicCampaign, wonPrize } from './views';

const phoneOf = ({ use }: Call, { cihazId }: PlainRecord) => {
  const id = readText(cihazId);
  return /^[\w-]{1,64}$/.test(id) ? use(InviteScheme).phone(id) : refuse(400, 'Cihaz tanınmadı.');
};

/** The campaign that phones get, and one phone's place in it. */
function standing(call: Call, phone?: InvitePhone) {
  const { campaigns, kapali } = call.use(InviteScheme);
  const campaign = kapali ? undefined : campaigns.current();
  if (!campaign) return { kampanya: null, ben: null };
  const list = contenders(campaigns.ranking(campaign));
  const place = list.findIndex(({ owner }) => owner === phone);
  return {
    kampanya: publicCampaign(call, campaign, list),
    ben: { puan: list[place]?.points.length ?? 0, sira: place + 1 },
  };
}

export const phoneRoutes: Routes = {
  'POST /api/davet/kayit': async (call) => {
    const davet = call.use(InviteScheme);
    const body = await call.json();
    const phone = phoneOf(call, body);
    phone.platform = readText(body.platform, 16);
    davet.register(phone, call.ip);
    const { kod, takmaAd, takmaAdGizli, invite } = phone;
    const prize = shownPrize(davet.campaigns.all(), kod, call.now());
    return {
      kod,
      takmaAd,
      takmaAdGizli,
      kodGirilebilir: mayEnterCode(phone, call.now()),
      davetEdildi: invite !== null,
      kapali: davet.kapali,
      sayac: counter(davet.inviteesOf(kod)),
      ...standing(call, phone),
      kazandi: prize ? wonPrize(call, prize) : null,
    };
  },

  'POST /api/davet/kullan': async (call) => {
    const body = await call.json();
    const friend = call.use(InviteScheme).enterCode(phoneOf(call, body), body.kod, call.ip);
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

  'GET /api/kampanya': (call) => ({
    kampanya: standing(call).kampanya,
    kapali: call.use(InviteScheme).kapali,
  }),
};
