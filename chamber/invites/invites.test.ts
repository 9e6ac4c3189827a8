/** @jest-environment node */
import '../testing';
import type { DavetYaniti } from '@/core/api/client';
import * as calls from '@/core/api/invites';
import { durumCoz } from '@/core/invites/state';
import { type Chamber, startChamber } from '../server';

let chamber: Chamber;
/**
 * Jest lifts jest.mock above the other statements and lets its factory use outside variables of
 * this kind only if their names begin with mock.
 */
const mockAddress = { url: '' };
jest.mock('@/core/settings', () =>
  Object.defineProperty({ ...jest.requireActual('@/core/settings') }, 'API_BASE', {
    // A getter, because the address is known only once startChamber has run; a plain value would
    // be fixed too early.
    get: () => mockAddress.url,
  }),
);

beforeAll(async () => {
  chamber = await startChamber({ stranger: false });
  mockAddress.url = chamber.url;
});
afterAll(() => chamber.close());

const register = async (cihazId: string) => {
  const reply = await calls.davetKayitIstek(cihazId, 'android');
  const state = reply.tur === 'tamam' ? durumCoz(reply.veri) : null;
  if (!state) throw new Error(JSON.stringify(reply));
  return state;
};
const kind = async (reply: Promise<DavetYaniti>) => (await reply).tur;

test('a friend brings a friend, climbs the list and wins', async () => {
  const me = await register('ben');
  expect(me).toMatchObject({ kodGirilebilir: true, ben: { puan: 0, sira: null }, kazandi: null });
  await calls.davetTakmaAdIstek('ben', 'Şule');
  await register('dost');
  expect(await calls.davetKullanIstek('ben', me.kod)).toMatchObject({ tur: 'hata' });
  expect(await calls.davetKullanIstek('dost', me.kod)).toMatchObject({ veri: { davetEden: 'Şule' } });
  expect((await register('ben')).sayac).toEqual({ yukleyen: 1, onayli: 0, bekleyen: 1 });
  // An invite becomes a point when the friend opens the app again on a later day, hence the day
  // that passes and dost's second register.
  chamber.world.invites.gunGecir();
  expect(await register('dost')).toMatchObject({ davetEdildi: true, kodGirilebilir: false });
  const { ben, kampanya } = await register('ben');
  // Seven demo codes hold points and are not disqualified. UXZ845 also has one point but reached
  // it earlier, so this code comes eighth.
  expect(ben).toEqual({ puan: 1, sira: 8 });
  expect(kampanya?.liste).toContainEqual({ ad: 'Şule', puan: 1 });

  // Eighth place lies outside the three winners, so this has to happen before the campaign is
  // finished.
  chamber.world.invites.basaGecir(me.kod);
  chamber.world.invites.kampanyaBitir();
  const { kazandi } = await register('ben');
  expect(kazandi).toMatchObject({ kampanyaId: kampanya?.id, teslimEdildi: false, sponsor: { id: 1 } });
  expect(kazandi?.pin).toMatch(/^\d{6}$/);
});

test('the invite system can be closed, overloaded or missing', async () => {
  const { world } = chamber;
  world.invites.kapali = true;
  expect(await calls.davetKullanIstek('yeni', 'ARK234')).toMatchObject({ tur: 'hata', kapali: true });
  expect(await calls.kampanyaGetir()).toMatchObject({ veri: { kapali: true } });
  world.invites.davetArizasi({ tur: 'durum', durum: 429 });
  // The app treats an overloaded server like a network fault, while a 404 tells it that there is
  // no invite system.
  expect(await kind(calls.davetKayitIstek('yeni', 'ios'))).toBe('ag');
  world.invites.davetArizasi({ tur: 'durum', durum: 404 });
  expect(await kind(calls.davetKayitIstek('yeni', 'ios'))).toBe('yok');
  expect(await kind(calls.kampanyaGetir())).toBe('yok');
  // Lifts both the closed switch and the fault.
  world.duzelt();
  expect((await register('yeni')).kapali).toBe(false);
});
