/*
 * Runs the invite service and its store against mocked requests, alerts and secure storage, on a
 * clock that moves only when a test moves it. Each test starts a fresh run of the app through
 * baslat; calling baslat again forgets what the modules held in memory but keeps what was stored,
 * which is how restarts are played. Most tests set the server's next reply, let enough time pass
 * for a request to be due, call davetKayit and look at the store, the stored record or the planned
 * notifications.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import * as React from 'react';
import type { DavetYaniti } from '@/core/api/client';
import type { ScheduledNotification } from '@/platform/notifications/notifications';

/**
 * Jest lifts jest.mock calls above the rest of the file and lets their factories use outside
 * variables only if the names begin with mock. This map lies outside the factory, so secure
 * storage survives a reset of the modules.
 */
const mockGuvenli = new Map<string, string>();
const mockAlert = jest.fn();
const mockSunucu = { kayit: jest.fn(), kullan: jest.fn(), takmaAd: jest.fn(), kampanya: jest.fn() };

// The wrapper looks mockAlert up at the time of the call, so the factory itself may run before the
// constant is set. The request mocks below do the same.
jest.mock('@/platform/alert', () => ({ showAlert: (...words: unknown[]) => mockAlert(...words) }));
jest.mock('@/platform/secure-storage', () => ({
  secureStorage: {
    get: jest.fn(async (key: string) => mockGuvenli.get(key) ?? null),
    set: jest.fn(async (key: string, value: string) => void mockGuvenli.set(key, value)),
    remove: jest.fn(async (key: string) => void mockGuvenli.delete(key)),
  },
}));
jest.mock('@/core/api/invites', () => ({
  davetKayitIstek: (...a: unknown[]) => mockSunucu.kayit(...a),
  davetKullanIstek: (...a: unknown[]) => mockSunucu.kullan(...a),
  davetTakmaAdIstek: (...a: unknown[]) => mockSunucu.takmaAd(...a),
  kampanyaGetir: () => mockSunucu.kampanya(),
}));
jest.mock('@/shell/device/device', () => ({ cihazIdAl: async () => 'cihaz' }));

const DAKIKA = 60_000;
const SIMDI = Date.parse('2025-03-10T09:00:00Z');
const DURUM = 'tavu_davet_durum';
const GUN = 'tavu_davet_son_gun';
const BEKLEYEN = 'tavu_davet_bekleyen_kod';

const kampanya = { id: 7, baslik: 'Bahar', durum: 'aktif', kazananlarBelli: false };
const durum = { kod: 'K7QM4A', kodGirilebilir: true, kampanya, ben: { puan: 2, sira: 5 } };
const kazandi = { kampanyaId: 7, odul: 'Çeyrek altın', pin: '4821', sonTeslim: '2025-03-20T12:00:00Z' };
const tamam = (veri: object): DavetYaniti => ({ tur: 'tamam', veri: { status: true, ...veri } });
/**
 * Moves the clock and lets promises settle on the way. With 0 no time passes, but work that nobody
 * awaited gets its turn.
 */
const akit = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

/** A reply that comes when the test says so. */
function gecikmeli(istek: jest.Mock) {
  let ver: (yanit: DavetYaniti) => void = () => undefined;
  // Holds back the next call only; later ones get the mock's usual reply. The promise runs its
  // function at once, so ver is set before the test can call it.
  istek.mockReturnValueOnce(
    new Promise<DavetYaniti>((cevap) => {
      ver = cevap;
    }),
  );
  return (yanit: DavetYaniti) => ver(yanit);
}

let servis: typeof import('./invites');
let depo: typeof import('@/platform/storage').storage;
let telefon: { getItem(key: string): string | null; setItem(key: string, value: string): void };

/** A new run of the app on the same phone. */
function baslat() {
  const kutu = depo;
  // Makes the requires below load new modules, so the service and its store start without anything
  // in memory. doMock is used because, unlike mock, it is not lifted to the top and takes effect
  // here.
  jest.resetModules();
  // The hook has to run on the same React that the testing library renders with; a second instance
  // would break it.
  jest.doMock('react', () => React);
  // What the phone keeps outlives the run.
  if (kutu) jest.doMock('@/platform/storage', () => ({ storage: kutu }));
  depo = require('@/platform/storage').storage;
  telefon = require('@/platform/notifications/notifications').telefon;
  servis = require('./invites');
}

/**
 * Requires the store at each call, since a store fetched once would belong to a run that baslat
 * has ended.
 */
const tutulan = () => (require('./store') as typeof import('./store')).davetDeposu.get();
const plan = () => JSON.parse(telefon.getItem('telefon:planlanan') ?? '[]') as ScheduledNotification[];
const izinVer = () => telefon.setItem('telefon:izin', 'acik');

beforeEach(async () => {
  jest.useFakeTimers({ now: SIMDI });
  // The reset also drops replies queued by an earlier test. Unless a test says otherwise, every
  // request then fails for want of a connection.
  for (const istek of Object.values(mockSunucu)) istek.mockReset().mockResolvedValue({ tur: 'ag' });
  mockGuvenli.clear();
  baslat();
  // The storage is handed from run to run and so from test to test. It can be emptied only after
  // baslat, which sets depo.
  await depo.removeMany(await depo.keys());
});

test('registers once a day; in between it only looks at the campaign', async () => {
  mockSunucu.kayit.mockResolvedValue(tamam(durum));
  // The second call comes while the first is under way and shares its request, even though it is
  // forced.
  const ilk = [servis.davetKayit(), servis.davetKayit({ zorla: true })];
  expect((await Promise.all(ilk)).map((d) => d?.kod)).toEqual(['K7QM4A', 'K7QM4A']);
  expect(mockSunucu.kayit).toHaveBeenCalledTimes(1);
  expect(mockSunucu.kayit).toHaveBeenCalledWith('cihaz', expect.stringMatching(/^(ios|android)$/));
  expect(tutulan()).toMatchObject({ erisim: 'var', durum: { kod: 'K7QM4A' } });
  await akit();

  baslat();
  await servis.davetKayit();
  // The record comes back from the phone, but erisim does not: it stays unknown, as this run has
  // had no answer to a registration.
  expect(tutulan()).toMatchObject({ erisim: 'bilinmiyor', durum: { kod: 'K7QM4A' } });
  // The new run has looked at the campaign once. After 14 minutes it is too early for another
  // look; the next minute makes it 15.
  await akit(14 * DAKIKA);
  await servis.davetKayit();
  expect([mockSunucu.kayit, mockSunucu.kampanya].map((istek) => istek.mock.calls.length)).toEqual([1, 1]);
  await akit(DAKIKA);
  await servis.davetKayit();
  expect(mockSunucu.kampanya).toHaveBeenCalledTimes(2);

  // It is now 21:15 UTC, still 10 March there, yet a new registration is due.
  await akit(12 * 60 * DAKIKA);
  await servis.davetKayit();
  expect(mockSunucu.kayit).toHaveBeenCalledTimes(2);
});

test('the first screen that looks gets what the phone has kept', async () => {
  await depo.set(DURUM, JSON.stringify(durum));
  const { result, unmount } = await renderHook(() => servis.useDavet());
  await waitFor(() => expect(result.current.durum?.kod).toBe('K7QM4A'));
  expect(mockSunucu.kayit).not.toHaveBeenCalled();
  await unmount();
});

test('after a failure an ordinary call waits ten minutes, a forced one works at once', async () => {
  expect(await servis.davetKayit()).toBeNull();
  await servis.davetKayit();
  expect(mockSunucu.kayit).toHaveBeenCalledTimes(1);
  mockSunucu.kayit.mockResolvedValue(tamam(durum));
  expect((await servis.davetKayit({ zorla: true }))?.kod).toBe('K7QM4A');
  // Forced calls are held apart too: 19 seconds after a success nothing is sent, after 20 it is.
  // That is why other tests let 20 seconds pass before they force one.
  await akit(19_000);
  await servis.davetKayit({ zorla: true });
  expect(mockSunucu.kayit).toHaveBeenCalledTimes(2);
  await akit(1000);
  await servis.davetKayit({ zorla: true });
  expect(mockSunucu.kayit).toHaveBeenCalledTimes(3);
});

test('a server without invites switches everything off, and nothing comes back from the phone', async () => {
  izinVer();
  mockSunucu.kayit.mockResolvedValueOnce(tamam({ ...durum, kazandi }));
  await servis.davetKayit();
  await akit(20_000);
  expect(plan()).toHaveLength(3);
  // A gateway's page says nothing of the server.
  mockSunucu.kayit.mockResolvedValueOnce({ tur: 'yok', sayfa: true });
  expect(await servis.davetKayit({ zorla: true })).toMatchObject({ kazandi });
  mockSunucu.kayit.mockResolvedValue({ tur: 'yok' });
  // Goes out without a pause, because the call before it brought no success to count the 20
  // seconds from.
  expect(await servis.davetKayit({ zorla: true })).toBeNull();
  await akit();
  expect(tutulan()).toMatchObject({ durum: null, erisim: 'yok' });
  // The announcement, already given, stays; the two reminders of the last day are withdrawn.
  expect(plan().map(({ id }) => id)).toEqual(['tavu-odul']);
  expect([await depo.get(DURUM), await depo.get(GUN), mockGuvenli.size]).toEqual([null, null, 0]);
});

test.each(['kayit', 'kampanya'] as const)('a refusal of %s says that the invites are off', async (call) => {
  mockSunucu.kayit.mockResolvedValueOnce(tamam(durum));
  await servis.davetKayit();
  await akit(15 * DAKIKA);
  mockSunucu[call].mockResolvedValue({ tur: 'hata', mesaj: 'Kapalı', kapali: true });
  // Forced, the call registers; unforced, on a day that has its registration, it only looks at the
  // campaign. The refusal has to work by either way.
  await servis.davetKayit({ zorla: call === 'kayit' });
  await akit();
  expect(tutulan().durum?.kapali).toBe(true);
});

test('what the user changes while a registration is under way outlives its answer', async () => {
  mockSunucu.kayit.mockResolvedValueOnce(tamam(durum));
  await servis.davetKayit();
  await akit(20_000);
  const cevapla = gecikmeli(mockSunucu.kayit);
  const kayit = servis.davetKayit({ zorla: true });
  await akit();
  mockSunucu.kullan.mockResolvedValue(tamam({ davetEden: 'Ayşe' }));
  mockSunucu.takmaAd.mockResolvedValue(tamam({ takmaAd: 'Işıl', takmaAdGizli: false }));
  expect(await servis.davetKoduKullan('ABCDEF')).toEqual({ tamam: true, davetEden: 'Ayşe' });
  await servis.takmaAdKaydet('Işıl');
  // This answer knows neither the nickname nor the used code and still says that a code may be
  // entered. Only what the user didn't touch, such as sayac, may come from it.
  cevapla(tamam({ ...durum, sayac: { yukleyen: 3 } }));
  expect(await kayit).toMatchObject({
    takmaAd: 'Işıl',
    davetEdildi: true,
    kodGirilebilir: false,
    sayac: { yukleyen: 3 },
  });
});

test('a prize brings back the card that was closed before it was won, and stays closed itself', async () => {
  const { kampanyaKartiniKapat } = require('./store') as typeof import('./store');
  const sonra = async (veri: object) => {
    kampanyaKartiniKapat();
    mockSunucu.kayit.mockResolvedValue(tamam(veri));
    await akit(20_000);
    await servis.davetKayit({ zorla: true });
    return tutulan().kartKapali;
  };
  expect(await sonra(durum)).toBe(true);
  expect(await sonra({ ...durum, kazandi })).toBe(false);
  expect(await sonra({ ...durum, kazandi })).toBe(true);
  // The server is without invites for a while.
  mockSunucu.kayit.mockResolvedValue({ tur: 'yok' });
  await akit(20_000);
  await servis.davetKayit({ zorla: true });
  // The record was dropped while the server was without invites, so the same prize looks new in
  // it. The phone must still know which prize it has already shown, or the closed card would come
  // back; a prize of campaign 8 does bring it back.
  expect(await sonra({ ...durum, kazandi })).toBe(true);
  expect(await sonra({ ...durum, kazandi: { ...kazandi, kampanyaId: 8 } })).toBe(false);
});

test('a code whose answer the app was closed over goes out with the next start, and not beside the first try', async () => {
  mockSunucu.kayit.mockResolvedValue(tamam(durum));
  gecikmeli(mockSunucu.kullan);
  // Not awaited, because its answer never comes: the run ends first.
  void servis.davetKoduKullan('ABCDEF');
  await akit(20_000);
  await servis.davetKayit({ zorla: true });
  // The forced registration would send a waiting code along, but the first try is still open.
  expect(mockSunucu.kullan).toHaveBeenCalledTimes(1);
  baslat();
  await akit(24 * 60 * DAKIKA);
  mockSunucu.kullan.mockResolvedValue(tamam({}));
  expect(await servis.davetKayit()).toMatchObject({ davetEdildi: true });
});

describe('a code entered without a connection', () => {
  beforeEach(async () => {
    expect(await servis.davetKoduKullan('ABCDEF')).toMatchObject({ sonraDenenecek: true });
    expect(await depo.get(BEKLEYEN)).toBe('ABCDEF');
    mockSunucu.kayit.mockResolvedValue(tamam(durum));
  });

  test('goes out with the next registration', async () => {
    mockSunucu.kullan.mockResolvedValue(tamam({}));
    expect(await servis.davetKayit({ zorla: true })).toMatchObject({
      davetEdildi: true,
      kodGirilebilir: false,
    });
    expect(mockSunucu.kullan).toHaveBeenCalledWith('cihaz', 'ABCDEF');
    expect(await depo.get(BEKLEYEN)).toBeNull();
  });

  test('is tried again every ten minutes, without a new registration', async () => {
    await servis.davetKayit({ zorla: true });
    await servis.davetKayit();
    expect(mockSunucu.kullan).toHaveBeenCalledTimes(2);
    await servis.davetKayit();
    expect(mockSunucu.kullan).toHaveBeenCalledTimes(2);
    await akit(10 * DAKIKA);
    await servis.davetKayit();
    // The code has gone out three times: when it was entered, with the forced registration, and
    // once the ten minutes were over.
    expect([mockSunucu.kullan, mockSunucu.kayit].map((istek) => istek.mock.calls.length)).toEqual([3, 2]);
  });

  test.each([
    [false, ['Davet kodu', 'Kod bulunamadı']],
    // The first try had come through, and only its answer was lost.
    [true, undefined],
  ])('is told of when it is refused, unless this phone is invited: %s', async (davetEdildi, told) => {
    await servis.davetKayit({ zorla: true });
    await akit(10 * DAKIKA);
    mockSunucu.kayit.mockResolvedValue(tamam({ ...durum, davetEdildi }));
    mockSunucu.kullan.mockResolvedValue({ tur: 'hata', mesaj: 'Kod bulunamadı' });
    const { unfinished } = require('@/core/base/unfinished') as typeof import('@/core/base/unfinished');
    // Stands for something the user is still busy with. The alert holds back until billDone is
    // called, though the refused code is dropped at once. The module is required here so that it
    // is the one this run's service uses.
    const billDone = unfinished();
    await servis.davetKayit();
    expect(await depo.get(BEKLEYEN)).toBeNull();
    await akit(DAKIKA);
    expect(mockAlert).not.toHaveBeenCalled();
    billDone();
    await akit(DAKIKA);
    // lastCall is undefined when there was no alert, as the second row expects. That needs the
    // mockClear below, since beforeEach leaves mockAlert alone.
    expect(mockAlert.mock.lastCall).toEqual(told);
    mockAlert.mockClear();
  });

  test('stays while the invite system is closed, and gives way only to itself', async () => {
    // A refusal with kapali is about the invite system and not about the code, so the code is kept
    // for later.
    mockSunucu.kullan.mockResolvedValueOnce({ tur: 'hata', mesaj: 'Kapalı', kapali: true });
    expect(await servis.davetKayit({ zorla: true })).toMatchObject({ kapali: true });
    expect(await depo.get(BEKLEYEN)).toBe('ABCDEF');

    await akit(20_000);
    const cevapla = gecikmeli(mockSunucu.kullan);
    const kayit = servis.davetKayit({ zorla: true });
    await akit();
    await servis.davetKoduKullan('GHJKMN');
    // The refusal belongs to ABCDEF, but GHJKMN has taken its place meanwhile. Removing whatever
    // waits would lose a code that was never judged.
    cevapla({ tur: 'hata', mesaj: 'Kod bulunamadı' });
    await kayit;
    expect(await depo.get(BEKLEYEN)).toBe('GHJKMN');
  });
});

describe('the campaign between registrations', () => {
  beforeEach(async () => {
    mockSunucu.kayit.mockResolvedValue(tamam(durum));
    await servis.davetKayit();
    await akit(15 * DAKIKA);
  });

  const tazele = async (yanit: object) => {
    mockSunucu.kampanya.mockResolvedValue(tamam(yanit));
    await servis.davetKayit();
    await akit();
  };

  test('announced winners bring the prize at once', async () => {
    mockSunucu.kayit.mockResolvedValue(
      tamam({ ...durum, kampanya: { ...kampanya, kazananlarBelli: true }, kazandi }),
    );
    // The id comes as text here and as a number in the record; both have to count as the same
    // campaign. What sets off the registration is kazananlarBelli turning true.
    await tazele({ kampanya: { ...kampanya, id: '7', kazananlarBelli: true } });
    expect(mockSunucu.kayit).toHaveBeenCalledTimes(2);
    expect(tutulan().durum?.kazandi?.pin).toBe('4821');
    await akit(DAKIKA);
    await servis.davetKayit();
    expect(mockSunucu.kayit).toHaveBeenCalledTimes(2);
    await akit(9 * DAKIKA);
    await servis.davetKayit();
    expect(mockSunucu.kayit).toHaveBeenCalledTimes(3); // a prize waits: the phone asks whether it was handed over
  });

  test('a new campaign drops the old place, a late answer changes nothing newer', async () => {
    await tazele({ kampanya: { ...kampanya, id: 8 }, kapali: true });
    expect(tutulan().durum).toMatchObject({ kampanya: { id: 8 }, ben: null, kapali: true });

    await akit(15 * DAKIKA);
    const cevapla = gecikmeli(mockSunucu.kampanya);
    // Returns while the look at the campaign is still open, so the forced registration can
    // overtake it. The late answer is then older than the record and must not take campaign 7
    // away.
    await servis.davetKayit();
    await servis.davetKayit({ zorla: true });
    cevapla(tamam({ kampanya: null }));
    await akit();
    expect(tutulan().durum).toMatchObject({ kampanya: { id: 7 }, ben: { puan: 2 } });
  });
});

describe('a prize', () => {
  const kazan = async (ek: object = {}) => {
    mockSunucu.kayit.mockResolvedValue(tamam({ ...durum, kazandi: { ...kazandi, ...ek } }));
    await akit(20_000);
    await servis.davetKayit({ zorla: true });
    await akit();
  };

  test('is announced once; its reminders follow the last day, and a new phone gets them too', async () => {
    await kazan();
    // Without the permission nothing is planned, and the announcement isn't used up either: it
    // comes with the next registration after the permission is given.
    expect(plan()).toEqual([]);
    izinVer();
    await kazan();
    expect(plan()).toMatchObject([
      {
        title: 'Tebrikler, kazandın!',
        channel: 'duyuru',
        data: { yol: '/tavsiye' },
        moment: { kind: 'now' },
      },
      { id: 'tavu-odul-hatirlatma-3', channel: 'duyuru', data: { yol: '/tavsiye' } },
      { id: 'tavu-odul-hatirlatma-1', moment: { kind: 'at', at: Date.parse('2025-03-19T07:00:00Z') } },
    ]);
    // An empty plan stands for a phone that has no reminders yet. They are planned again, but the
    // announcement isn't, because the storage that baslat keeps still knows of it.
    telefon.setItem('telefon:planlanan', '[]');
    baslat();
    izinVer();
    await kazan();
    expect(plan().map(({ id }) => id)).toEqual(['tavu-odul-hatirlatma-3', 'tavu-odul-hatirlatma-1']);
    // Three days before 12 March is already past on 10 March, so only the reminder of the day
    // before is left.
    await kazan({ sonTeslim: '2025-03-12T12:00:00Z' });
    expect(plan().map(({ id }) => id)).toEqual(['tavu-odul-hatirlatma-1']);
    await kazan({ teslimEdildi: true });
    expect(plan()).toEqual([]);
  });

  test('keeps its code in secure storage and shows it offline', async () => {
    await kazan();
    expect(await depo.get(DURUM)).not.toContain('4821');
    mockSunucu.kayit.mockResolvedValue({ tur: 'ag' });
    baslat();
    expect((await servis.davetKayit())?.kazandi?.pin).toBe('4821');

    // Without the code there is nothing to show: the phone registers again, though it has today.
    mockGuvenli.clear();
    baslat();
    mockSunucu.kayit.mockClear();
    expect((await servis.davetKayit())?.kazandi).toBeNull();
    expect(mockSunucu.kayit).toHaveBeenCalledTimes(1);
  });

  test('moves its code out of an older record, which keeps it until then', async () => {
    await depo.setMany({ [DURUM]: JSON.stringify({ ...durum, kazandi }), [GUN]: '2025-03-10' });
    const { secureStorage } = require('@/platform/secure-storage');
    // The first attempt to move the code fails. The old record then holds the only copy, so the
    // code may be taken out of it only after secure storage has accepted it; the next run tries
    // again.
    secureStorage.set.mockRejectedValueOnce(new Error());
    expect((await servis.davetKayit())?.kazandi?.pin).toBe('4821');
    await akit();
    expect(await depo.get(DURUM)).toContain('4821');
    baslat();
    expect((await servis.davetKayit())?.kazandi?.pin).toBe('4821');
    await akit();
    expect(await depo.get(DURUM)).not.toContain('4821');
    expect([...mockGuvenli.values()].join()).toContain('4821');
  });
});
