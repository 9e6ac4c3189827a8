import { DAY_MS } from '@/core/base/clock';
import type { Table } from '../base/table';
import type { Campaigns } from './campaigns/campaigns';
import { dayEnd, dayStart, MINUTE_MS } from './days';
import { newPhone } from './phones';
import type { Campaign, CampaignFields, Invite, InvitePhone } from './records';

const HOUR_MS = 60 * MINUTE_MS;

/** The ids of the demo campaigns. */
export const [RUNNING, DRAFT, RECENT, OLD] = [1, 2, 3, 4];

export const isDemoPhone = ({ cihazId }: InvitePhone) => cihazId.startsWith('demo-');

/** A campaign that began five days ago and runs for nine more. */
export const demoFields = (now: number): CampaignFields => ({
  baslik: 'Arkadaşını Getir',
  odul: 'Çeyrek altın',
  sponsorId: 1,
  baslangic: dayStart(now, -5),
  bitis: dayEnd(now, 9),
  kazananSayisi: 3,
  teslimGun: 15,
  kurallarEk: '',
});

/** Friends who came with one code, one after the other. */
interface Wave extends Partial<Pick<Invite, 'network' | 'sameNetwork' | 'reinstalled' | 'gecersiz'>> {
  /** The day of the first, counted from the campaign's start. */
  day?: number;
  apart?: number;
  /** On how many days they opened the app; with 1 they wait for approval. */
  days?: number;
}

/** Made-up friends of a code. None of their moments lies after `now`. */
export function addFriends(
  phones: Table<InvitePhone>,
  campaign: Campaign,
  now: number,
  kod: string,
  count: number,
  { day = 0, apart = 3 * HOUR_MS, days = 3, ...marks }: Wave = {},
) {
  for (let i = 0; i < count; i++) {
    const others = phones.all();
    const n = others.length + 1;
    const at = Math.min(now, campaign.baslangic + day * DAY_MS + 9 * HOUR_MS + i * apart);
    const network = marks.network ?? `demo-ag-${n}`;
    phones.add({
      ...newPhone(`demo-${n}-${(n * 2_654_435_761).toString(36)}`, at, others),
      platform: n % 3 === 0 ? 'ios' : 'android',
      lastSeen: Math.min(now, at + (days - 1) * DAY_MS),
      days,
      network,
      invite: {
        kod,
        at,
        approvedAt: days > 1 ? Math.min(now, at + DAY_MS) : null,
        campaignId: campaign.id,
        gecersiz: false,
        sameNetwork: false,
        reinstalled: false,
        ...marks,
        network,
      },
    });
  }
}

/** People who take part already; their codes can be entered as a friend's. */
const INVITERS = {
  ARK234: 'Işıl',
  DST567: 'Çağrı K.',
  GHN892: '',
  KMV3Y7: 'Gülşen Teyze',
  PRT6W2: '',
  UXZ845: 'Ömer-61',
  TKM456: 'Ucuz Altın Bende',
  HZR999: 'Jet Hasan',
};

const WAVES: [kod: keyof typeof INVITERS, count: number, wave?: Wave][] = [
  ['ARK234', 14],
  ['ARK234', 3, { day: 4, days: 1 }],
  ['DST567', 10],
  ['DST567', 1, { day: 2, reinstalled: true }],
  ['DST567', 1, { day: 3, gecersiz: true }],
  ['GHN892', 3],
  ['GHN892', 6, { day: 2, days: 2 }],
  ['KMV3Y7', 6],
  ['TKM456', 6, { day: 1 }],
  ['PRT6W2', 4, { network: 'demo-ev', sameNetwork: true }],
  ['UXZ845', 1],
  ['HZR999', 22, { day: 1, apart: MINUTE_MS, days: 2, network: 'demo-kafe' }],
];

/** A running campaign, a draft, and two finished ones whose prizes wait, are delivered and have expired. */
export function fillDemo(phones: Table<InvitePhone>, campaigns: Campaigns, now: number) {
  for (const [i, [kod, takmaAd]] of Object.entries(INVITERS).entries())
    phones.add({
      ...newPhone(`demo-${i + 1}`, now - 120 * DAY_MS, []),
      platform: 'android',
      kod,
      takmaAd,
      takmaAdGizli: kod === 'TKM456',
    });

  const dated = (from: number, to: number, fields: Partial<CampaignFields>) =>
    campaigns.draft({
      ...demoFields(now),
      baslangic: dayStart(now, from),
      bitis: dayEnd(now, to),
      ...fields,
    });

  function finish(campaign: Campaign, points: Record<string, number>) {
    const bitirme = campaign.bitis + 10 * HOUR_MS;
    for (const [kod, count] of Object.entries(points)) addFriends(phones, campaign, now, kod, count);
    const winners = Object.keys(points)
      .slice(0, campaign.kazananSayisi)
      .map((kod) => campaigns.newWinner(kod, bitirme));
    Object.assign(campaign, { durum: 'bitti', bitirme, winners });
    return winners;
  }

  const running = campaigns.draft(demoFields(now));
  campaigns.setStatus(running, 'aktif');
  for (const [kod, count, wave] of WAVES) addFriends(phones, running, now, kod, count, wave);
  running.disqualified.add('HZR999');

  dated(20, 33, {
    baslik: 'Çarşı Davet Yarışması',
    odul: '1 adet yarım altın',
    sponsorId: 2,
    kazananSayisi: 1,
    teslimGun: 30,
    kurallarEk: 'Ödül hafta içi 10:00–18:00 arasında teslim edilir.',
  });

  const recent = dated(-32, -19, {
    baslik: 'Komşunu Çağır',
    odul: '1 gram altın',
    kazananSayisi: 2,
    teslimGun: 30,
  });
  const [, second] = finish(recent, { ARK234: 18, DST567: 7, UXZ845: 2 });
  if (second) second.delivery = { at: second.chosenAt + 2 * DAY_MS + 4.5 * HOUR_MS, by: 'kuyumcu:isiklar' };

  const old = dated(-54, -41, { baslik: 'İlk Davet Yarışması', odul: 'Gümüş bileklik', kazananSayisi: 1 });
  finish(old, { KMV3Y7: 5, GHN892: 3 });
}
