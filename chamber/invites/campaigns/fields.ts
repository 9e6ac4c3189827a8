/*
 * Turns the untyped body of a campaign save into checked fields. Each helper returns a usable
 * value or refuses with 400, so the first bad field in the order of the object ends the reading
 * and gives the message. Only the comparison of the two dates has to wait until both are read.
 */
import { gecerliTarih } from '@/core/base/clock';
import { type PlainRecord, readText, wholeNumber } from '@/core/base/readers';
import { refuse } from '../../http/reply';
import type { Members } from '../../members/members';
import type { CampaignFields } from '../records';

function text(value: unknown, min: number, max: number, fault: string): string {
  const trimmed = readText(value).trim();
  return trimmed.length >= min && trimmed.length <= max ? trimmed : refuse(400, fault);
}

const moment = (value: unknown) =>
  gecerliTarih(readText(value))?.getTime() ?? refuse(400, 'Başlangıç ve bitiş tarihi gerekli.');

function sponsorId(value: unknown, members: Members): number {
  const sponsor = members.jewelers.get(value) ?? refuse(400, 'Ödülü verecek üye kuyumcu bulunamadı.');
  if (!sponsor.active || sponsor.rehberdeGizli || members.tierOf(sponsor) !== 'premium')
    refuse(400, 'Ödülü yalnız rehberde görünen, aktif bir premium üye verebilir.');
  // Returns the stored member's id and not the value sent, so '2' from a form is saved as the
  // number 2.
  return sponsor.id;
}

/**
 * Bounds are inclusive. In a full save a missing period counts as 30 before it gets here.
 */
export const readPeriod = (value: unknown) =>
  wholeNumber(value, 1, 180) ?? refuse(400, 'Teslim süresi 1–180 gün olmalı.');

/** The body of a save; refuses whatever the form would not let through. */
export function readFields(body: PlainRecord, members: Members): CampaignFields {
  const fields = {
    baslik: text(body.baslik, 3, 60, 'Başlık 3–60 karakter olmalı.'),
    odul: text(body.odul, 3, 120, 'Ödül 3–120 karakter olmalı.'),
    sponsorId: sponsorId(body.sponsorId, members),
    baslangic: moment(body.baslangic),
    bitis: moment(body.bitis),
    kazananSayisi: wholeNumber(body.kazananSayisi, 1, 10) ?? refuse(400, 'Kazanan sayısı 1–10 olmalı.'),
    teslimGun: readPeriod(body.teslimGun ?? 30),
    kurallarEk: text(body.kurallarEk, 0, 600, 'Ek kurallar en fazla 600 karakter olabilir.'),
  };
  return fields.bitis > fields.baslangic ? fields : refuse(400, 'Bitiş, başlangıçtan sonra olmalı.');
}
