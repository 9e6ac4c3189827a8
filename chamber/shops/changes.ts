// What a jeweler may write into the shop's entry. Everything is checked before anything is changed.
import { DAY_MS, trTakvimGunu } from '@/core/base/clock';
import { finiteNumber, isRecord, type PlainRecord, readRecord } from '@/core/base/readers';
import { yolTarifiUrl } from '@/core/text/addresses';
import { telAlanDogrula } from '@/core/text/phone';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { withOlderForm } from '../members/hours';
import { packageOf } from '../members/packages';
import type { JewelerRecord } from '../members/record';
import { Pictures } from '../pictures/pictures';

const TIME = /^([01]\d|2[0-3]):[0-5]\d$/;

export function text(value: unknown, name: string, max: number): string {
  if (typeof value !== 'string') refuse(400, `${name} geçersiz`);
  return value.length <= max ? value : refuse(400, `${name} en çok ${max} karakter olabilir`);
}

function phone(value: unknown, stored: string, alan: string, cep: boolean): string {
  if (value === stored) return stored;
  const checked = telAlanDogrula(text(value, alan, 40), stored, { alan, cep });
  return checked.ok ? checked.deger : refuse(400, checked.ileti);
}

function week(value: unknown): JewelerRecord['hours'] {
  if (value === null) return null;
  if (!isRecord(value)) refuse(400, 'Çalışma saatleri geçersiz');
  const day = (range: unknown) => {
    if (range === null || range === undefined) return null;
    const { ac, kp } = readRecord(range);
    const valid = typeof ac === 'string' && typeof kp === 'string' && TIME.test(ac) && TIME.test(kp);
    return valid && ac !== kp ? { ac, kp } : refuse(400, 'Çalışma saatleri geçersiz');
  };
  return Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map((key) => [key, day(value[key])]));
}

/** 0 and 0 remove the position. */
function position({ mapLat: lat, mapLng: lng }: PlainRecord) {
  const [mapLat, mapLng] = [finiteNumber(lat), finiteNumber(lng)];
  if (mapLat === null || mapLng === null || Math.abs(mapLat) > 90 || Math.abs(mapLng) > 180)
    refuse(400, 'Konum geçersiz');
  if (mapLat === 0 && mapLng === 0) return { mapLat: undefined, mapLng: undefined, mapUrl: '' };
  return { mapLat, mapLng, mapUrl: yolTarifiUrl(null, `${mapLat},${mapLng}`) };
}

function day(value: unknown): number {
  const ms = typeof value === 'string' ? Date.parse(`${value}T00:00:00Z`) : Number.NaN;
  return Number.isFinite(ms) && trTakvimGunu(ms) === value
    ? ms / DAY_MS
    : refuse(400, 'Kapanış tarihi geçersiz');
}

function closure(value: unknown, now: number): JewelerRecord['geciciKapali'] {
  if (value === null) return null;
  const { bas, bit, not = '' } = readRecord(value);
  const [first, last, today] = [day(bas), day(bit), day(trTakvimGunu(now))];
  if (last < first || last < today || first > today + 365) refuse(400, 'Kapanış tarihi geçersiz');
  if (last - first >= 90) refuse(400, 'Kapanış en çok 90 gün sürebilir');
  return { bas: String(bas), bit: String(bit), not: text(not, 'Not', 60).trim() };
}

function logo(call: Call, value: unknown): string {
  const url = text(value, 'Logo', 500);
  return url === '' || call.use(Pictures).holds(url) ? url : refuse(400, 'Önce bir fotoğraf yükle');
}

export function profileChanges(
  call: Call,
  jeweler: JewelerRecord,
  body: PlainRecord,
): Partial<JewelerRecord> {
  const sent = (field: string) => body[field] !== undefined;
  if ((sent('website') || sent('instagram')) && !packageOf(call, jeweler).ozellik.webInstagram)
    refuse(403, 'Web sitesi ve Instagram paketinde yok');
  return {
    ...(sent('phone') && { phone: phone(body.phone, jeweler.phone, 'Telefon', false) }),
    ...(sent('whatsapp') && { whatsapp: phone(body.whatsapp, jeweler.whatsapp, 'WhatsApp numarası', true) }),
    ...(sent('address') && { address: text(body.address, 'Adres', 300) }),
    ...(sent('website') && { website: text(body.website, 'Web sitesi', 300).trim() }),
    ...(sent('instagram') && { instagram: text(body.instagram, 'Instagram adı', 100).trim() }),
    ...(sent('logo') && { logo: logo(call, body.logo) }),
    ...(sent('hours') && withOlderForm(week(body.hours))),
    ...((sent('mapLat') || sent('mapLng')) && position(body)),
    ...(sent('geciciKapali') && { geciciKapali: closure(body.geciciKapali, call.now()) }),
  };
}
