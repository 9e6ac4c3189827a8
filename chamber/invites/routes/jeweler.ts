import { jewelerCaller } from '../../accounts/callers';
import { logActivity } from '../../activity/activity';
import type { Routes } from '../../http/call';
import { refuse } from '../../http/reply';
import { InviteScheme } from '../scheme';
import { counterPrize, sponsoredCampaign } from './views';

export const jewelerRoutes: Routes = {
  'GET /api/jeweler/kampanyalar': (call) => {
    const { jeweler } = jewelerCaller(call);
    const kampanyalar = call
      .use(InviteScheme)
      .campaigns.filter(({ sponsorId, durum }) => sponsorId === jeweler.id && durum !== 'taslak')
      .sort((a, b) => b.baslangic - a.baslangic)
      .map((campaign) => sponsoredCampaign(call, campaign));
    return { kampanyalar };
  },

  'POST /api/jeweler/kampanya/teslim-dogrula': async (call) => {
    const { jeweler } = jewelerCaller(call);
    const { pin } = await call.json();
    return { teslim: counterPrize(call, call.use(InviteScheme).prizeAt(jeweler.id, pin)) };
  },

  'POST /api/jeweler/kampanya/teslim': async (call) => {
    const { jeweler, user } = jewelerCaller(call);
    const { pin } = await call.json();
    const davet = call.use(InviteScheme);
    const prize = davet.prizeAt(jeweler.id, pin);
    if (prize.winner.delivery) refuse(409, 'Bu ödül daha önce teslim edilmiş.');
    davet.campaigns.markDelivered(prize.winner, `kuyumcu:${user?.username ?? 'vekil'}`);
    logActivity(call, 'kampanya', `${prize.campaign.baslik}: ${prize.winner.kod} ödülünü teslim aldı`);
    return { teslim: counterPrize(call, prize) };
  },
};
