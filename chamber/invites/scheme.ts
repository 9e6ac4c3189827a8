import { DAY_MS, turkishDayNumber } from '@/core/base/clock';
import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import type { Fault, Faults } from '../http/faults';
import { refuse } from '../http/reply';
import { Campaigns } from './campaigns/campaigns';
import { isExpired, prizesOf } from './campaigns/prizes';
import { contenders } from './campaigns/ranking';
import { MINUTE_MS } from './days';
import { addFriends, demoFields, fillDemo } from './demo';
import { ENTRY_DAYS, isInvitee, markSeen, mayEnterCode, newPhone } from './phones';
import type { Invitee, InvitePhone, Prize } from './records';

export const DAVET_UCLARI = [
  '/api/davet/',
  '/api/kampanya',
  ...['admin', 'jeweler'].flatMap((side) => [`/api/${side}/kampanyalar`, `/api/${side}/kampanya/`]),
  '/api/admin/kampanya',
  '/api/admin/davet/',
];

const GUESSES = { limit: 10, ms: 10 * MINUTE_MS };

/** The referral scheme: phones with their codes, who brought whom, and the campaigns. */
export class InviteScheme {
  readonly phones = new Table<InvitePhone>();
  readonly campaigns: Campaigns;
  /** The invite system is switched off. */
  kapali = false;
  /** Who switched it last. */
  switched: { at: number; by: string } | null = null;
  #wrongPins: { jewelerId: number; at: number }[] = [];
  readonly #now: () => number;
  readonly #faults: Faults;

  constructor({ now, faults }: Ground) {
    this.#now = now;
    this.#faults = faults;
    this.campaigns = new Campaigns(this.phones, now);
    fillDemo(this.phones, this.campaigns, now());
  }

  /** A phone that is new gets its code here. */
  phone(cihazId: string): InvitePhone {
    return (
      this.phones.find((phone) => phone.cihazId === cihazId) ??
      this.phones.add(newPhone(cihazId, this.#now(), this.phones.all()))
    );
  }

  owner(kod: unknown): InvitePhone {
    return this.phones.find((phone) => phone.kod === kod) ?? refuse(404, 'Böyle bir davet kodu yok.');
  }

  inviteesOf(kod: string): Invitee[] {
    return this.phones
      .all()
      .filter(isInvitee)
      .filter(({ invite }) => invite.kod === kod);
  }

  /** The app was opened. On a later day than the code's that approves the invite, open system or not. */
  register(phone: InvitePhone, network: string) {
    const now = this.#now();
    markSeen(phone, network, now);
    const { invite } = phone;
    if (!invite || invite.approvedAt !== null || turkishDayNumber(now) <= turkishDayNumber(invite.at)) return;
    invite.approvedAt = now;
    if (this.campaigns.get(invite.campaignId)?.durum === 'bitti') invite.campaignId = null;
  }

  /** Gives the friend whose code it is. */
  enterCode(phone: InvitePhone, kod: unknown, network: string): InvitePhone {
    const now = this.#now();
    if (this.kapali) refuse(403, 'Davet sistemi şu an kapalı.', undefined, { kapali: true });
    if (phone.invite) refuse(409, 'Bu telefonda daha önce bir davet kodu kullanılmış.');
    if (!mayEnterCode(phone, now))
      refuse(403, `Davet kodu yalnız kurulumdan sonraki ${ENTRY_DAYS} gün içinde girilebilir.`);
    const friend = this.owner(kod);
    if (friend === phone) refuse(400, 'Kendi kodunu kullanamazsın');
    markSeen(phone, network, now);
    phone.invite = {
      kod: friend.kod,
      at: now,
      approvedAt: null,
      campaignId: this.campaigns.active()?.id ?? null,
      gecersiz: false,
      network,
      sameNetwork: network === friend.network,
      reinstalled: false,
    };
    return friend;
  }

  /** The prize behind a code said at a shop's counter. Another shop's code is as wrong as any other. */
  prizeAt(jewelerId: number, pin: unknown): Prize {
    const now = this.#now();
    this.#wrongPins = this.#wrongPins.filter(({ at }) => now - at < GUESSES.ms);
    if (this.#wrongPins.filter((wrong) => wrong.jewelerId === jewelerId).length >= GUESSES.limit)
      refuse(429, 'Çok fazla hatalı kod denendi. 10 dakika sonra tekrar dene.');
    const prize = this.campaigns
      .filter(({ sponsorId }) => sponsorId === jewelerId)
      .flatMap(prizesOf)
      .find(({ winner }) => winner.pin === pin);
    if (!prize) {
      this.#wrongPins.push({ jewelerId, at: now });
      refuse(400, 'Teslim kodu hatalı. Kazanandan kodu yeniden iste.');
    }
    return isExpired(prize, now) ? refuse(410, 'Bu ödülün teslim süresi doldu.') : prize;
  }

  // ---- switches

  /** The same fault on every endpoint of invites: status 404 makes a chamber that has no such feature. */
  davetArizasi(fault: Fault | null) {
    this.#faults.set(DAVET_UCLARI, fault);
  }

  /** Days pass for the scheme alone: all that it remembers moves back, so no phone's clock has to move. */
  gunGecir(days = 1) {
    const back = <Key extends string>(record: Record<NoInfer<Key>, number | null> | null, ...keys: Key[]) => {
      for (const key of keys) {
        const moment = record?.[key];
        if (record && typeof moment === 'number') record[key] = moment - days * DAY_MS;
      }
    };
    for (const phone of this.phones.all()) {
      back(phone, 'firstSeen', 'lastSeen');
      back(phone.invite, 'at', 'approvedAt');
    }
    for (const campaign of this.campaigns.all()) {
      back(campaign, 'baslangic', 'bitis', 'bitirme');
      for (const winner of [...campaign.winners, ...campaign.dropped]) {
        back(winner, 'chosenAt');
        back(winner.delivery, 'at');
      }
    }
    for (const record of [this.switched, ...this.#wrongPins]) back(record, 'at');
  }

  /** Made-up friends bring a code so many points in the active campaign. */
  puanVer(kod: string, points: number) {
    const campaign = this.campaigns.active();
    if (campaign) addFriends(this.phones, campaign, this.#now(), kod, points);
  }

  /** Just enough of them to lead it. */
  basaGecir(kod: string) {
    const campaign = this.campaigns.active();
    const standings = campaign ? contenders(this.campaigns.ranking(campaign)) : [];
    const [leader] = standings;
    const own = standings.find(({ owner }) => owner.kod === kod);
    if (!own || own !== leader)
      this.puanVer(kod, (leader?.points.length ?? 0) - (own?.points.length ?? 0) + 1);
  }

  /** Stops the active campaign. */
  kampanyaDurdur() {
    const campaign = this.campaigns.active();
    if (campaign) this.campaigns.setStatus(campaign, 'durduruldu');
  }

  /** Starts a new campaign; the present one is stopped for it. */
  kampanyaBaslat() {
    this.kampanyaDurdur();
    this.campaigns.setStatus(this.campaigns.draft(demoFields(this.#now())), 'aktif');
  }

  /** Finishes the active campaign; those at the top of its list have won. */
  kampanyaBitir() {
    const campaign = this.campaigns.active();
    if (!campaign) return;
    this.campaigns.setStatus(campaign, 'bitti');
    const top = contenders(this.campaigns.ranking(campaign)).slice(0, campaign.kazananSayisi);
    if (top.length > 0)
      this.campaigns.chooseWinners(
        campaign,
        top.map(({ owner }) => owner.kod),
      );
  }

  /** The winners fetch the prizes that wait for them. */
  odulleriTeslimEt() {
    for (const prize of this.campaigns.all().flatMap(prizesOf))
      if (!isExpired(prize, this.#now())) this.campaigns.markDelivered(prize.winner, 'kuyumcu:kumanda');
  }
}
