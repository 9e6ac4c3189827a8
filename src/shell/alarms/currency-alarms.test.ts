import { alarmOlustur } from '@/core/alarms/record';
import { fakeServer } from '@/core/api/fake-server';
import { notifications } from '@/platform/notifications/notifications';
import { storage } from '@/platform/storage';
import { alarmlariOku } from './alarms';
import { armStandingAlarms } from './arming';
import { alarmKur } from './changes';
import { dovizAlarmlariGuncelKurlaAyikla } from './currency-alarms';

jest.mock('@/platform/documents/documents', () => ({ documents: { set: async () => undefined } }));

const DAKIKA = 60_000;
const kurlar = { USDTRY: { alis: 41, satis: 42 }, ATA: { alis: 1, satis: 1 } };
let simdi = 1_780_000_000_000;

async function kalan(yayin: object | null, saklanan?: { yas: number; eski?: boolean }) {
  await storage.removeMany([...(await storage.keys())]);
  const dolar = alarmOlustur('USDTRY', 'Dolar', 'ust', 41.5, 'satis');
  const ata = alarmOlustur('ATA', 'Ata', 'alt', 5, 'satis');
  await storage.set('tavu_fiyat_alarmlari', JSON.stringify([dolar, ata]));
  if (yayin) await storage.set('tavu_fiyat_cache', JSON.stringify({ yayin }));
  if (saklanan) {
    const updatedAt = new Date(simdi - saklanan.yas).toISOString();
    await storage.set('tavu_doviz_son', JSON.stringify({ kurlar, updatedAt, eski: saklanan.eski }));
  }
  await dovizAlarmlariGuncelKurlaAyikla();
  return (await alarmlariOku()).map(({ kod }) => kod);
}

beforeEach(() => {
  simdi += 60 * DAKIKA;
  jest.spyOn(Date, 'now').mockImplementation(() => simdi);
});

const CALMADI = ['USDTRY', 'ATA'];

test('fresh rates fire currency alarms only; a burst of checks asks once', async () => {
  const requests = fakeServer({ body: { kurlar } });
  expect(await kalan({ durum: 'acik' })).toEqual(['ATA']);
  expect(await kalan({ durum: 'durduruldu', alarmDurdur: false })).toEqual(['ATA']);
  expect(requests.map(({ path }) => path)).toEqual([`/api/doviz?t=${simdi}`]);
  expect(await kalan({ durum: 'durduruldu' })).toEqual(CALMADI);
  expect(await kalan(null)).toEqual(CALMADI);
});

test('stale rates fire nothing', async () => {
  fakeServer({ body: { kurlar, eski: true } });
  expect(await kalan({ durum: 'acik' })).toEqual(CALMADI);
});

test.each([
  [19 * DAKIKA, ['ATA']],
  [20 * DAKIKA, CALMADI],
  [-5 * DAKIKA, ['ATA']],
  [-6 * DAKIKA, CALMADI],
])('without an answer, kept rates of %d ms ago', async (yas, sonuc) => {
  fakeServer(new TypeError('Network request failed'));
  expect(await kalan({ durum: 'acik' }, { yas })).toEqual(sonuc);
});

test('rates of seconds ago neither refuse an alarm that is set now, nor hide that one has just rung', async () => {
  const rate = (satis: number) => ({ body: { kurlar: { USDTRY: { alis: 40, satis } }, prices: [] } });
  jest.spyOn(notifications, 'permission').mockResolvedValue('acik');
  fakeServer(rate(41.4));
  expect(await kalan({ durum: 'acik' })).toEqual(CALMADI);
  fakeServer(rate(41.1));
  expect(await alarmKur(alarmOlustur('USDTRY', 'Dolar', 'ust', 41.3, 'satis'))).toBe('kuruldu');
  fakeServer(rate(41.6));
  await armStandingAlarms();
  expect((await alarmlariOku()).map(({ kod }) => kod)).toEqual(['ATA']);
});
