// What the chamber accepts as a new story. It trusts none of the app's own checks.
import { type PlainRecord, positiveNumber, readRecord, wholeNumber } from '@/core/base/readers';
import type { HikayeDugmesi, HikayeEtiketi } from '@/core/stories/feed';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { Pictures } from '../pictures/pictures';
import { Prices } from '../prices/prices';
import type { NewStory } from './record';

function text(value: unknown, name: string, max: number): string {
  const given = value ?? '';
  if (typeof given !== 'string') refuse(400, `${name} geçersiz`);
  return given.trim().length > max ? refuse(400, `${name} en fazla ${max} karakter olabilir`) : given.trim();
}

const words = (body: PlainRecord) => ({
  baslik: text(body.baslik, 'Başlık', 80) || refuse(400, 'Başlık gerekli'),
  aciklama: text(body.aciklama, 'Açıklama', 240),
});

function buttons(value: unknown): HikayeDugmesi[] {
  const known = Array.isArray(value) && value.every((key) => ['wa', 'ara', 'magaza'].includes(key));
  return known ? [...new Set<HikayeDugmesi>(value)] : refuse(400, 'Düğmeler geçersiz');
}

function tag({ use }: Call, value: unknown): HikayeEtiketi {
  const given = readRecord(value);
  const row = use(Prices)
    .board.rows()
    .find(({ id }) => id === given.kod);
  const [miktar, fark] = [positiveNumber(given.miktar), wholeNumber(given.fark ?? 0)];
  if (!row || miktar === null || fark === null) refuse(400, 'Fiyat etiketi geçersiz');
  if (fark < -row.sell / 2) refuse(400, 'Birim fiyattan en fazla yarısı kadar indirim yazılabilir');
  return { kod: row.id, miktar, ...(fark !== 0 && { fark }) };
}

export function jewelerStory(call: Call, body: PlainRecord): NewStory {
  const { gorsel, etiket } = body;
  if (typeof gorsel !== 'string' || !call.use(Pictures).holds(gorsel)) refuse(400, 'Önce bir fotoğraf yükle');
  return {
    tur: 'kuyumcu',
    ...words(body),
    gorsel,
    dugmeler: buttons(body.dugmeler ?? []),
    etiket: (etiket ?? null) === null ? null : tag(call, etiket),
    kampanya: text(body.kampanya, 'Kampanya', 60),
  };
}

export function chamberStory(body: PlainRecord): NewStory {
  const { tur, gun } = body;
  if (tur !== 'oda' && tur !== 'yenilik') refuse(400, 'Hikâye türü geçersiz');
  if (gun !== 1 && gun !== 3 && gun !== 7) refuse(400, 'Süre 1, 3 ya da 7 gün olabilir');
  const yol = text(body.baglanti, 'Bağlantı', 120);
  const etiket = text(body.baglantiEtiket, 'Düğme yazısı', 40);
  if (yol && (!/^\/(?!\/)[\w\-/[\]?=&]*$/.test(yol) || !etiket)) refuse(400, 'Bağlantı geçersiz');
  return { tur, ...words(body), days: gun, ...(yol && { baglanti: { yol, etiket } }) };
}
