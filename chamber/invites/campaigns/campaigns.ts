/*
 * Takes campaigns from draft through running and paused to finished, then holds their winners and
 * handovers. The methods check before they write, so a refused call leaves the campaign as it was.
 * Choosing winners leans on the ranking, which is computed anew from the phones at each call, and
 * on a set of PINs shared by the whole table. The clock is passed in, so time can be controlled
 * from outside.
 */
import { DAY_MS } from '@/core/base/clock';
import { Table } from '../../base/table';
import { refuse } from '../../http/reply';
import { unusedText } from '../phones';
import type { Campaign, CampaignFields, InvitePhone, Winner } from '../records';
import { isOver, ranking } from './ranking';

/** Phones show a finished campaign for so long. */
const FINISHED_SHOWN_MS = 14 * DAY_MS;

/**
 * No status leads back to the draft, and nothing follows a finish, so the moment of finishing is
 * set once.
 */
const NEXT: Record<Campaign['durum'], Campaign['durum'][]> = {
  taslak: ['aktif'],
  aktif: ['durduruldu', 'bitti'],
  durduruldu: ['aktif', 'bitti'],
  bitti: [],
};

/** The campaigns, from the draft to the winners. What may not be done is refused. */
export class Campaigns extends Table<Campaign> {
  readonly #phones: Table<InvitePhone>;
  readonly #now: () => number;
  /** Dead ones too: a code that a former winner still holds must never open another's prize. */
  readonly #pins = new Set<string>();

  constructor(phones: Table<InvitePhone>, now: () => number) {
    super();
    this.#phones = phones;
    this.#now = now;
  }

  active(): Campaign | undefined {
    return this.find(({ durum }) => durum === 'aktif');
  }

  /** The active one, or the last that was finished not long ago. */
  current(): Campaign | undefined {
    const recent = this.filter(
      ({ bitirme }) => bitirme !== null && this.#now() - bitirme <= FINISHED_SHOWN_MS,
    );
    return this.active() ?? recent.sort((a, b) => (a.bitirme ?? 0) - (b.bitirme ?? 0)).at(-1);
  }

  ranking(campaign: Campaign) {
    return ranking(campaign, this.#phones.all(), this.#now());
  }

  draft(fields: CampaignFields): Campaign {
    return this.add({
      ...fields,
      durum: 'taslak',
      bitirme: null,
      disqualified: new Set(),
      winners: [],
      dropped: [],
    });
  }

  edit(campaign: Campaign, fields: CampaignFields) {
    if (campaign.durum === 'bitti') refuse(409, 'Biten kampanyada yalnız teslim süresi uzatılabilir.');
    // This must come before the assignment: it compares with the old period. Afterwards the new
    // value would be compared with itself, and a shorter period would slip through.
    this.setPeriod(campaign, fields.teslimGun);
    Object.assign(campaign, fields);
  }

  setPeriod(campaign: Campaign, teslimGun: number) {
    // A finished campaign needs a real extension: at 15 days, 15 is refused and 16 passes. If
    // winners were chosen after the planned end without a finish, the check below still accepts 15
    // and refuses 14.
    if (campaign.durum === 'bitti' && teslimGun <= campaign.teslimGun)
      refuse(409, `Biten kampanyada teslim süresi yalnız uzatılabilir (şu an ${campaign.teslimGun} gün).`);
    if (campaign.winners.length > 0 && teslimGun < campaign.teslimGun)
      refuse(409, `Kazananlar seçildiği için süre yalnız uzatılabilir (şu an ${campaign.teslimGun} gün).`);
    campaign.teslimGun = teslimGun;
  }

  setStatus(campaign: Campaign, durum: Campaign['durum']) {
    if (durum === campaign.durum) return;
    if (!NEXT[campaign.durum].includes(durum))
      refuse(409, campaign.durum === 'bitti' ? 'Bu kampanya bitmiş.' : 'Bu kampanya henüz başlatılmamış.');
    // Never this campaign itself when the wish is to activate, since an unchanged status has
    // already returned.
    const other = this.active();
    if (durum === 'aktif' && other)
      refuse(
        409,
        `Aynı anda tek kampanya aktif olabilir. Önce “${other.baslik}” durdurulmalı ya da bitirilmeli.`,
      );
    campaign.durum = durum;
    if (durum === 'bitti') campaign.bitirme = this.#now();
  }

  /** Codes that stay keep all they had. One that comes back gets a new PIN, but no second prize. */
  chooseWinners(campaign: Campaign, codes: string[]) {
    if (!isOver(campaign, this.#now())) refuse(409, 'Kazananlar kampanya bitince seçilir.');
    if (codes.length === 0) refuse(400, 'En az bir kazanan seç.');
    if (new Set(codes).size < codes.length) refuse(400, 'Bir kod yalnız bir kez seçilebilir.');
    const ranked = new Set(this.ranking(campaign).map(({ owner }) => owner.kod));
    for (const kod of codes) {
      if (!ranked.has(kod)) refuse(400, 'Seçilen kodlardan biri bu kampanyanın sıralamasında yok.');
      if (campaign.disqualified.has(kod)) refuse(409, `${kod} diskalifiye edildiği için kazanan olamaz.`);
    }
    const { winners, dropped } = campaign;
    const of = (some: Winner[], kod: string) => some.find((winner) => winner.kod === kod);
    campaign.winners = codes.map(
      (kod) =>
        of(winners, kod) ?? {
          ...this.newWinner(kod, this.#now()),
          delivery: of(dropped, kod)?.delivery ?? null,
        },
    );
    // Works on the lists as they were before the assignment above. Only delivered winners are
    // remembered, and a code that is back among the winners leaves this list, so it stands in one
    // of the two.
    campaign.dropped = [...winners, ...dropped].filter(
      ({ kod, delivery }) => delivery && !codes.includes(kod),
    );
  }

  newWinner(kod: string, chosenAt: number): Winner {
    // One set serves all campaigns, because the counter sends a PIN without naming a campaign.
    const pin = unusedText('0123456789', (text) => this.#pins.has(text));
    this.#pins.add(pin);
    return { kod, pin, chosenAt, delivery: null };
  }

  /** Null undoes the mark. Marking again keeps who handed it over, and when. */
  markDelivered(winner: Winner, by: string | null) {
    winner.delivery = by === null ? null : (winner.delivery ?? { at: this.#now(), by });
  }
}
