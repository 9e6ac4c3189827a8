import { readText } from '@/core/base/readers';
import { adminCaller } from '../../accounts/callers';
import { logActivity } from '../../activity/activity';
import type { Call, Routes } from '../../http/call';
import { Repeats } from '../../http/repeats';
import { refuse } from '../../http/reply';
import { Members } from '../../members/members';
import { readFields, readPeriod } from '../campaigns/fields';
import { counter } from '../phones';
import type { Campaign } from '../records';
import { InviteScheme } from '../scheme';
import { flagCounts, isLowUse } from '../suspicion';
import { campaignOf, readMark, summary, systemState } from './admin-invites';
import { adminCampaign, adminWinners } from './views';

const STATUS_NEWS = { aktif: 'başlatıldı', durduruldu: 'durduruldu', bitti: 'bitirildi' };

const log = (call: Call, { baslik }: Campaign, news: string) =>
  logActivity(call, 'kampanya', `${baslik}: ${news}`);

export const adminCampaignRoutes: Routes = {
  'GET /api/admin/kampanyalar': (call) => {
    adminCaller(call);
    const davet = call.use(InviteScheme);
    return {
      kampanyalar: davet.campaigns.all().map((campaign) => adminCampaign(call, campaign)),
      ozet: summary(davet, call.now()),
      davetSistemi: systemState(davet),
    };
  },

  'POST /api/admin/kampanya': async (call) => {
    adminCaller(call);
    const { id, ...body } = await call.json();
    const { campaigns } = call.use(InviteScheme);
    const draft = () => log(call, campaigns.draft(readFields(body, call.use(Members))), 'taslak oluşturuldu');
    if (id === undefined) return call.use(Repeats).once(call, [call.token, body], draft);
    const campaign = campaignOf(call, id);
    if (Object.keys(body).join() === 'teslimGun') {
      campaigns.setPeriod(campaign, readPeriod(body.teslimGun));
      return log(call, campaign, `teslim süresi ${campaign.teslimGun} gün oldu`);
    }
    campaigns.edit(campaign, readFields(body, call.use(Members)));
    log(call, campaign, 'düzenlendi');
  },

  'POST /api/admin/kampanya/:id/durum': async (call) => {
    adminCaller(call);
    const { durum } = await call.json();
    const campaign = campaignOf(call, call.params.id);
    if (durum !== 'aktif' && durum !== 'durduruldu' && durum !== 'bitti') refuse(400, 'Geçersiz durum.');
    call.use(InviteScheme).campaigns.setStatus(campaign, durum);
    log(call, campaign, STATUS_NEWS[durum]);
  },

  'GET /api/admin/kampanya/:id/siralama': (call) => {
    adminCaller(call);
    const davet = call.use(InviteScheme);
    const standings = davet.campaigns.ranking(campaignOf(call, call.params.id));
    const satirlar = standings.map(({ owner, entered, points, disqualified }) => {
      const valid = entered.filter(({ invite }) => !invite.gecersiz);
      const on = (name: string) => valid.filter(({ platform }) => platform === name).length;
      return {
        kod: owner.kod,
        takmaAd: owner.takmaAd,
        takmaAdGizli: owner.takmaAdGizli,
        puan: points.length,
        hamPuan: points.length,
        ...counter(entered),
        diskalifiye: disqualified,
        azKullanim: points.filter(isLowUse).length,
        supheli: flagCounts(valid, davet.inviteesOf(owner.kod)),
        platform: { ios: on('ios'), android: on('android') },
      };
    });
    return { satirlar };
  },

  'POST /api/admin/kampanya/:id/kazananlar': async (call) => {
    adminCaller(call);
    const { kodlar } = await call.json();
    const campaign = campaignOf(call, call.params.id);
    const codes = Array.isArray(kodlar) ? kodlar.map((kod) => readText(kod)) : [];
    call.use(InviteScheme).campaigns.chooseWinners(campaign, codes);
    log(call, campaign, `kazananlar seçildi (${codes.join(', ')})`);
    return { kazananlar: adminWinners(call, campaign) };
  },

  'POST /api/admin/kampanya/:id/teslim': async (call) => {
    const { username } = adminCaller(call);
    const body = await call.json();
    const campaign = campaignOf(call, call.params.id);
    const winner =
      campaign.winners.find(({ kod }) => kod === body.kod) ?? refuse(404, 'Bu kod kazananlar arasında yok.');
    const delivered = readMark(body.deger);
    call.use(InviteScheme).campaigns.markDelivered(winner, delivered ? `yonetici:${username}` : null);
    log(call, campaign, `${winner.kod} için teslim ${delivered ? 'işaretlendi' : 'geri alındı'}`);
  },

  'POST /api/admin/kampanya/:id/diskalifiye': async (call) => {
    adminCaller(call);
    const body = await call.json();
    const campaign = campaignOf(call, call.params.id);
    const { kod } = call.use(InviteScheme).owner(body.kod);
    const out = readMark(body.deger);
    if (out) campaign.disqualified.add(kod);
    else campaign.disqualified.delete(kod);
    log(call, campaign, out ? `${kod} diskalifiye edildi` : `${kod} için diskalifiye kaldırıldı`);
  },
};
