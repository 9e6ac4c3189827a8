import { randomInt } from 'node:crypto';
import type { PlainRecord } from '@/core/base/readers';
import { DAVET_ALFABE, maskeliKod } from '@/core/invites/codes';
import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import type { Fault, Faults } from '../http/faults';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';
import { demoCampaign, demoPhones } from './demo';
import type { Campaign, InvitePhone, Prize } from './records';

export const DAVET_UCLARI = ['/api/davet/', '/api/kampanya'];

const DAY_MS = 86_400_000;

const randomText = (length: number, signs: string) =>
  Array.from({ length }, () => signs[randomInt(signs.length)]).join('');

/** The referral scheme: phones with their codes, the campaign that runs, and who won. */
export class InviteScheme {
  readonly phones = new Table<InvitePhone>(demoPhones());
  /** The invite system is switched off. */
  kapali = false;
  campaign: Campaign | null;
  readonly #now: () => number;
  readonly #jewelers: Table<JewelerRecord>;
  readonly #faults: Faults;
  #campaigns = 1;

  constructor({ now, use, faults }: Ground) {
    this.#now = now;
    this.#jewelers = use(Members).jewelers;
    this.#faults = faults;
    this.campaign = demoCampaign(1, now());
  }

  phone(cihazId: string): InvitePhone {
    return (
      this.phones.find((phone) => phone.cihazId === cihazId) ??
      this.phones.add({
        cihazId,
        kod: this.#newCode(),
        takmaAd: '',
        takmaAdGizli: false,
        davetEden: null,
        onayli: false,
        earlier: 0,
        odul: null,
      })
    );
  }

  #newCode(): string {
    const kod = randomText(6, DAVET_ALFABE);
    return this.phones.find((phone) => phone.kod === kod) ? this.#newCode() : kod;
  }

  #invited(kod: string, onayli: boolean) {
    return this.phones.filter((phone) => phone.davetEden === kod && phone.onayli === onayli).length;
  }

  #points(phone: InvitePhone) {
    return phone.earlier + this.#invited(phone.kod, true);
  }

  #sponsor({ sponsorId }: Campaign) {
    const jeweler = this.#jewelers.get(sponsorId);
    return { id: sponsorId, name: jeweler?.name ?? '', logo: jeweler?.logo || null };
  }

  /** The campaign as everybody sees it; null when none is on. */
  publicCampaign(): PlainRecord | null {
    if (!this.campaign) return null;
    const { sponsorId: _, ...fields } = this.campaign;
    const liste = this.phones
      .all()
      .map((phone) => ({ ad: this.nameOf(phone), puan: this.#points(phone) }))
      .filter(({ puan }) => puan > 0)
      .sort((a, b) => b.puan - a.puan)
      .slice(0, 10);
    return { ...fields, sponsor: this.#sponsor(this.campaign), liste };
  }

  nameOf({ takmaAd, takmaAdGizli, kod }: InvitePhone): string {
    return takmaAd && !takmaAdGizli ? takmaAd : maskeliKod(kod);
  }

  /** What a phone learns about itself. */
  stateOf(phone: InvitePhone): PlainRecord {
    const { kod, takmaAd, takmaAdGizli, davetEden, odul } = phone;
    const onayli = this.#invited(kod, true);
    const bekleyen = this.#invited(kod, false);
    const puan = this.#points(phone);
    const ahead = this.phones.filter((other) => this.#points(other) > puan).length;
    return {
      kod,
      takmaAd,
      takmaAdGizli,
      kodGirilebilir: davetEden === null,
      davetEdildi: davetEden !== null,
      kapali: this.kapali,
      sayac: { yukleyen: phone.earlier + onayli + bekleyen, onayli: phone.earlier + onayli, bekleyen },
      kampanya: this.publicCampaign(),
      ben: this.campaign && { puan, sira: puan > 0 ? ahead + 1 : 0 },
      kazandi: odul && this.#prize(odul),
    };
  }

  #prize({ campaign, pin, teslimEdildi, sonTeslim }: Prize) {
    const suresiDoldu = !teslimEdildi && this.#now() > Date.parse(sonTeslim);
    return {
      kampanyaId: campaign.id,
      baslik: campaign.baslik,
      odul: campaign.odul,
      sponsor: this.#sponsor(campaign),
      pin: suresiDoldu ? '' : pin,
      teslimEdildi,
      sonTeslim,
      suresiDoldu,
    };
  }

  // ---- switches

  /** The same fault on every endpoint of invites: status 404 makes a chamber that has no such feature. */
  davetArizasi(fault: Fault | null) {
    this.#faults.set(DAVET_UCLARI, fault);
  }

  /** Starts a new campaign in place of the present one. */
  kampanyaBaslat() {
    this.campaign = demoCampaign(++this.#campaigns, this.#now());
  }

  /** Ends the campaign; every phone that found its way to this chamber has won. */
  kampanyaBitir() {
    const { campaign } = this;
    if (!campaign) return;
    this.campaign = { ...campaign, durum: 'bitti', kazananlarBelli: true };
    const sonTeslim = new Date(this.#now() + campaign.teslimGun * DAY_MS).toISOString();
    for (const phone of this.phones.filter(({ cihazId }) => !cihazId.startsWith('demo-')))
      phone.odul = { campaign, pin: randomText(6, '0123456789'), teslimEdildi: false, sonTeslim };
  }

  /** The winners have fetched their prizes. */
  odulleriTeslimEt() {
    for (const { odul } of this.phones.all()) if (odul) odul.teslimEdildi = true;
  }
}
