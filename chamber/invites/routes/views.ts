// A campaign as phones, the admin and its sponsor see it.
import type { Ground } from '../../base/ground';
import { iso } from '../../http/reply';
import { Members } from '../../members/members';
import { officialRules } from '../campaigns/official-rules';
import { deadline, isExpired, prizesOf } from '../campaigns/prizes';
import { effectiveEnd, type Standing } from '../campaigns/ranking';
import { nameOf } from '../phones';
import type { Campaign, Prize } from '../records';
import { InviteScheme } from '../scheme';

type Reach = Pick<Ground, 'use' | 'now'>;

const LIST_ROWS = 10;

function sponsorOf({ use }: Reach, { sponsorId }: Campaign) {
  const jeweler = use(Members).jewelers.get(sponsorId);
  return { id: sponsorId, name: jeweler?.name ?? '', logo: jeweler?.logo || null };
}

const outline = (campaign: Campaign) => ({
  id: campaign.id,
  baslik: campaign.baslik,
  odul: campaign.odul,
  baslangic: iso(campaign.baslangic),
  bitis: iso(effectiveEnd(campaign)),
  durum: campaign.durum,
});

function terms(reach: Reach, campaign: Campaign) {
  const { kazananSayisi, teslimGun } = campaign;
  const sponsor = sponsorOf(reach, campaign);
  return {
    ...outline(campaign),
    sponsor,
    kazananSayisi,
    teslimGun,
    kurallar: officialRules(campaign, sponsor.name),
  };
}

export const publicCampaign = (reach: Reach, campaign: Campaign, contenders: Standing[]) => ({
  ...terms(reach, campaign),
  duzenleyen: '',
  kazananlarBelli: campaign.winners.length > 0,
  liste: contenders
    .slice(0, LIST_ROWS)
    .map(({ owner, points }) => ({ ad: nameOf(owner), puan: points.length })),
});

const delivery = (prize: Prize) => ({
  teslimEdildi: prize.winner.delivery !== null,
  teslimZamani: iso(prize.winner.delivery?.at),
  sonTeslim: iso(deadline(prize)),
});

export function wonPrize(reach: Reach, prize: Prize) {
  const { campaign, winner } = prize;
  const suresiDoldu = isExpired(prize, reach.now());
  return {
    kampanyaId: campaign.id,
    baslik: campaign.baslik,
    odul: campaign.odul,
    sponsor: sponsorOf(reach, campaign),
    pin: suresiDoldu ? '' : winner.pin,
    ...delivery(prize),
    suresiDoldu,
  };
}

export const adminWinners = ({ use, now }: Reach, campaign: Campaign) =>
  campaign.winners.map((winner) => ({
    kod: winner.kod,
    pin: winner.pin,
    takmaAd: use(InviteScheme).owner(winner.kod).takmaAd,
    ...delivery({ campaign, winner }),
    teslimEden: winner.delivery?.by,
    suresiDoldu: isExpired({ campaign, winner }, now()),
  }));

export const adminCampaign = (reach: Reach, campaign: Campaign) => ({
  ...terms(reach, campaign),
  sponsorId: campaign.sponsorId,
  bitis: iso(campaign.bitis),
  bitirme: iso(campaign.bitirme),
  etkinBitis: iso(effectiveEnd(campaign)),
  kurallarEk: campaign.kurallarEk,
  kazananlar: adminWinners(reach, campaign),
});

export function sponsoredCampaign({ now }: Reach, campaign: Campaign) {
  const prizes = prizesOf(campaign);
  return {
    ...outline(campaign),
    kazanan: prizes.length,
    teslimEdilen: prizes.filter(({ winner }) => winner.delivery).length,
    suresiDolan: prizes.filter((prize) => isExpired(prize, now())).length,
  };
}

export const counterPrize = ({ use }: Reach, prize: Prize) => ({
  baslik: prize.campaign.baslik,
  odul: prize.campaign.odul,
  kazanan: nameOf(use(InviteScheme).owner(prize.winner.kod)),
  ...delivery(prize),
});
