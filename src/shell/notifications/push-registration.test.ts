import { alarmOlustur } from '@/core/alarms/record';
import { setOturumDustuHandler } from '@/core/api/client';
import { fakeServer } from '@/core/api/fake-server';
import { DELETE_FIELD, type DocumentData } from '@/platform/documents/documents.types';
import { notifications } from '@/platform/notifications/notifications';
import { secureStorage } from '@/platform/secure-storage';
import { storage } from '@/platform/storage';
import { androidKanali } from './channels';
import { kuyumcuOlayAnahtari } from './jeweler-mark';
import { bildirimAyarDegistir, kuyumcuIsaretle } from './push';
import {
  pushKaydiniGeriKur,
  pushKaydiniSil,
  registerAlarmsAnew,
  registerIfOwed,
  tokenKaydet,
} from './push-registration';
import { bildirimAyarOku } from './settings';

const { telefon } = jest.requireMock<typeof import('@/platform/notifications/__mocks__/notifications')>(
  '@/platform/notifications/notifications',
);

const mockDb = { set: jest.fn(), update: jest.fn(), remove: jest.fn() };
const mockGuvenli = new Map<string, string>();
jest.mock('@/platform/documents/documents', () => ({
  get documents() {
    return mockDb;
  },
}));
jest.mock('@/platform/secure-storage', () => ({
  secureStorage: {
    get: async (anahtar: string) => mockGuvenli.get(anahtar) ?? null,
    set: async (anahtar: string, deger: string) => void mockGuvenli.set(anahtar, deger),
    remove: async (anahtar: string) => void mockGuvenli.delete(anahtar),
  },
}));

const SAAT = 3_600_000;
const YOL = 'pushTokens/cihaz_jetonu-1';
const reddet = (code: string) => Promise.reject(Object.assign(new Error(code), { code }));
const bekleyen = () => {
  let bitir = (): void => undefined;
  const soz = new Promise<void>((bitti) => {
    bitir = bitti;
  });
  return { soz, bitir };
};
const yazilan = (): DocumentData[] => mockDb.set.mock.calls.map(([, belge]) => belge);
const jeton = (jewelerId: number) =>
  `a.${Buffer.from(JSON.stringify({ id: jewelerId, jewelerId })).toString('base64url')}.c`;

let simdi = 1_780_000_000_000;

beforeEach(async () => {
  jest.restoreAllMocks();
  jest.spyOn(Date, 'now').mockImplementation(() => simdi);
  simdi += 48 * SAAT;
  fakeServer({ status: 404 });
  for (const is of Object.values(mockDb)) is.mockReset().mockResolvedValue(undefined);
  telefon.clear();
  telefon.setItem('telefon:izin', 'acik');
  telefon.setItem('telefon:jeton', 'cihaz:jetonu-1');
  mockGuvenli.clear();
  await kuyumcuIsaretle(false);
  await storage.removeMany([...(await storage.keys())]);
  await tokenKaydet();
  mockDb.set.mockClear();
});

test('says who to reach and what about, once until something changes or twenty hours pass', async () => {
  await tokenKaydet();
  simdi += 19 * SAAT;
  await tokenKaydet();
  expect(mockDb.set).not.toHaveBeenCalled();
  simdi += 2 * SAAT;
  await tokenKaydet();
  await tokenKaydet(true);
  expect(mockDb.set).toHaveBeenCalledTimes(2);

  await storage.setMany({
    tavu_takipler: JSON.stringify(Array.from({ length: 150 }, (_, i) => i)),
    tavu_fiyat_alarmlari: JSON.stringify([alarmOlustur('USDTRY', 'Dolar', 'alt', 40, 'satis')]),
  });
  await tokenKaydet();
  expect(mockDb.set).toHaveBeenLastCalledWith(YOL, {
    token: 'cihaz:jetonu-1',
    tip: 'fcm',
    duyuru: true,
    fiyat: false,
    gunluk: true,
    hikaye: true,
    takip: Array.from({ length: 100 }, (_, i) => String(i)),
    platform: 'ios',
    updatedAt: simdi,
    alarmlar: [{ kod: 'USDTRY', ad: 'Dolar', yon: 'alt', esik: 40 }],
    alarmVar: true,
    kanallar: true,
    dovizAlarmVar: true,
  });
});

test('a database that knows fewer fields gets fewer', async () => {
  await storage.set('tavu_bildirim_ayar', '{"dovizOzet":true}');
  mockDb.set.mockImplementation((_yol, belge) => ('dovizOzet' in belge ? reddet('permission-denied') : null));
  await tokenKaydet();
  expect(yazilan().map((belge) => ['kanallar' in belge, 'dovizOzet' in belge])).toEqual([
    [true, true],
    [true, false],
  ]);
  mockDb.set.mockClear().mockImplementation(() => reddet('permission-denied'));
  await expect(tokenKaydet(true)).rejects.toThrow();
  expect(mockDb.set).toHaveBeenCalledTimes(3);
  mockDb.set.mockClear().mockImplementation(() => reddet('unavailable'));
  await expect(tokenKaydet(true)).rejects.toThrow();
  expect(mockDb.set).toHaveBeenCalledTimes(1);
});

test('a write that waits for the net holds nobody up, and never puts an older list over a newer one', async () => {
  const ilk = bekleyen();
  mockDb.set.mockImplementationOnce(() => ilk.soz.then(() => reddet('permission-denied')));
  const eski = tokenKaydet(true);
  await bildirimAyarDegistir('gunluk', false);
  await tokenKaydet(true);
  expect(yazilan().at(-1)).toMatchObject({ gunluk: false });
  ilk.bitir();
  await eski;
  expect(yazilan().at(-1)).toMatchObject({ gunluk: false });
});

test('a choice that is taken back, with the app ended before either answer, is written at the next start', async () => {
  const lost = bekleyen();
  mockDb.set.mockReturnValueOnce(lost.soz).mockReturnValueOnce(lost.soz);
  for (const hikaye of [false, true]) await bildirimAyarDegistir('hikaye', hikaye);
  await tokenKaydet();
  expect(mockDb.set).toHaveBeenCalledTimes(3);
  lost.bitir();
});

test('alarms that are new to the server are taken out and put back in one go', async () => {
  const alarms = [11_000, 11_500].map((esik) => alarmOlustur('CEYREK', 'Çeyrek', 'ust', esik, 'satis'));
  await storage.set('tavu_fiyat_alarmlari', JSON.stringify(alarms));
  const answer = bekleyen();
  mockDb.set.mockReturnValue(answer.soz);
  const registered = registerAlarmsAnew(({ esik }) => esik === 11_000);
  await new Promise((done) => setTimeout(done, 20));
  expect(yazilan().map(({ alarmlar }) => alarmlar)).toEqual([alarms.slice(1), alarms]);
  answer.bitir();
  await registered;
});

test('two quick choices are both kept; a failed read loses none', async () => {
  await Promise.all([bildirimAyarDegistir('fiyat', true), bildirimAyarDegistir('hikaye', false)]);
  // The registrations that follow them read too.
  await tokenKaydet(true);
  jest.spyOn(storage, 'getMany').mockRejectedValueOnce(new Error('olmadı'));
  await expect(bildirimAyarDegistir('dovizOzet', true)).rejects.toThrow();
  expect(await bildirimAyarOku()).toMatchObject({
    fiyat: true,
    hikaye: false,
    gunluk: true,
    dovizOzet: false,
  });
});

describe('deleting the registration', () => {
  test('waits for a write under way, and the next registration writes again', async () => {
    const yazim = bekleyen();
    mockDb.set.mockImplementationOnce(() => yazim.soz);
    const kayit = tokenKaydet(true);
    const silme = pushKaydiniSil();
    await new Promise((bitti) => setTimeout(bitti, 20));
    expect(mockDb.remove).not.toHaveBeenCalled();
    yazim.bitir();
    await kayit;
    expect(await silme).toBe('silindi');
    expect(mockDb.remove).toHaveBeenCalledWith(YOL);
    expect(await storage.get('tavu_pushtoken_son')).toBeNull();
    mockDb.set.mockClear();
    expect(await pushKaydiniGeriKur()).toBe(true);
    expect(mockDb.set).toHaveBeenCalledTimes(1);
  });

  test('does not wait for ever; what ends later is forgotten', async () => {
    jest.useFakeTimers({ now: simdi });
    const yazim = bekleyen();
    mockDb.set.mockImplementationOnce(() => yazim.soz);
    const kayit = tokenKaydet(true);
    const silme = pushKaydiniSil();
    await jest.advanceTimersByTimeAsync(5100);
    expect(await silme).toBe('silindi');
    yazim.bitir();
    await kayit;
    jest.useRealTimers();
    expect(await storage.get('tavu_pushtoken_son')).toBeNull();
  });

  test('empties what may not be deleted, and tells a missing record from a missing net', async () => {
    mockDb.remove.mockImplementation(() => reddet('permission-denied'));
    expect(await pushKaydiniSil()).toBe('bosaltildi');
    expect(mockDb.update).toHaveBeenCalledWith(
      YOL,
      expect.objectContaining({ alarmlar: [], alarmVar: false, takip: [], kuyumcuAnahtar: DELETE_FIELD }),
    );
    mockDb.update.mockImplementation(() => reddet('not-found'));
    expect(await pushKaydiniSil()).toBe('yok');
    mockDb.remove.mockImplementation(() => reddet('unavailable'));
    await expect(pushKaydiniSil()).rejects.toThrow();
    telefon.setItem('telefon:izin', 'kapali');
    expect(await pushKaydiniSil()).toBe('yok');
  });

  test('fails, however often it is tried, while the cloud keeps what it once accepted', async () => {
    for (const call of Object.values(mockDb)) call.mockImplementation(() => reddet('permission-denied'));
    telefon.setItem('telefon:izin', 'kapali');
    await expect(pushKaydiniSil()).rejects.toThrow();
    await expect(pushKaydiniSil()).rejects.toThrow();
    mockDb.set.mockResolvedValue(undefined);
    expect(await pushKaydiniSil()).toBe('bosaltildi');
    expect(mockDb.set).toHaveBeenLastCalledWith(
      YOL,
      expect.objectContaining({ alarmlar: [], gunluk: false }),
    );

    // With none accepted since, a refusal is no reason to keep the user from deleting the rest.
    mockDb.set.mockImplementation(() => reddet('permission-denied'));
    telefon.setItem('telefon:izin', 'acik');
    expect(await pushKaydiniSil()).toBe('yok');
  });
});

describe("a jeweler's phone", () => {
  const ANAHTAR = '0123456789abcdef0123456789abcdef';
  const over = { status: 401, body: { status: false, message: 'Geçersiz token' } };
  const otur = () => jest.advanceTimersByTimeAsync(20);
  // A second registration follows five seconds after a login.
  beforeEach(() => void jest.useFakeTimers({ doNotFake: ['Date'] }));
  // Work still under way would set its timer on the real clock, and hold up Jest's end.
  afterEach(async () => {
    await otur();
    jest.useRealTimers();
  });

  test('carries the event key, kept in secure storage alone, until the jeweler logs out', async () => {
    const requests = fakeServer({ body: { anahtar: ANAHTAR } });
    await kuyumcuIsaretle(true, jeton(7));
    await otur();
    expect(requests).toMatchObject([{ path: '/api/jeweler/olay-anahtari', token: jeton(7) }]);
    expect(yazilan().at(-1)).toMatchObject({ kuyumcu: true, kuyumcuAnahtar: ANAHTAR });
    expect(mockGuvenli.get('tavu_kuyumcu_olay_anahtari')).toContain(ANAHTAR);
    const duz = await storage.getMany(await storage.keys());
    expect(JSON.stringify(duz)).not.toContain(ANAHTAR);

    // Another account of the same phone, then none.
    await kuyumcuIsaretle(true, jeton(8));
    await otur();
    expect(requests).toHaveLength(2);
    await kuyumcuIsaretle(false);
    await otur();
    expect(yazilan().at(-1)).not.toHaveProperty('kuyumcu');
    expect(yazilan().at(-1)).not.toHaveProperty('kuyumcuAnahtar');
    expect(mockGuvenli.size).toBe(0);
  });

  test.each([
    ['the setup is due', { status: 403, body: { code: 'KURULUM_GEREKLI' } }, true, false, false],
    ['the server has no keys', { status: 404 }, true, true, false],
    ['the session is over', over, false, false, true],
    ['a locked gateway shows its page', { status: 401, body: '<html>' }, true, false, false],
    ['a locked gateway says nothing', { status: 401 }, true, false, false],
    ['the login was lost on the way', { status: 401, body: { message: 'Token yok' } }, true, false, false],
    ['a firewall shows its page', { status: 403, body: '<html>' }, true, false, false],
  ])('without a key when %s', async (_, yanit, kuyumcu, saklanan, dustu) => {
    const oturumDustu = jest.fn();
    setOturumDustuHandler(oturumDustu);
    fakeServer(yanit);
    await kuyumcuIsaretle(true, jeton(9));
    await otur();
    expect('kuyumcu' in (yazilan().at(-1) ?? {})).toBe(kuyumcu);
    expect(yazilan().at(-1)).not.toHaveProperty('kuyumcuAnahtar');
    expect(await secureStorage.get('tavu_kuyumcu_olay_anahtari').then(Boolean)).toBe(saklanan);
    expect(oturumDustu).toHaveBeenCalledTimes(dustu ? 1 : 0);
    setOturumDustuHandler(null);
  });

  test('a session that ends while another account takes over is reported, and costs that one nothing', async () => {
    const oturumDustu = jest.fn();
    setOturumDustuHandler(oturumDustu);
    fakeServer(over);
    await kuyumcuIsaretle(true, jeton(11));
    const anahtar = kuyumcuOlayAnahtari();
    await kuyumcuIsaretle(true, jeton(12));
    expect(await anahtar).toBeNull();
    expect(oturumDustu.mock.calls.flat()).toContain(jeton(11));
    setOturumDustuHandler(null);
  });
});

test('a channel that cannot be created gives way to the general one, and is tried again', async () => {
  telefon.setItem('telefon:kanallar', JSON.stringify({ duyuru: { importance: 4 } }));
  jest.spyOn(notifications, 'createChannel').mockRejectedValueOnce(new Error('olmadı'));
  expect(await androidKanali('altin_gunu')).toBe('duyuru');
  expect(await Promise.all([androidKanali('altin_gunu'), androidKanali('altin_gunu')])).toEqual([
    'altin_gunu',
    'altin_gunu',
  ]);
  expect(notifications.createChannel).toHaveBeenCalledTimes(2);
  // The user has turned the general channel down.
  expect(notifications.createChannel).toHaveBeenLastCalledWith(expect.objectContaining({ importance: 4 }));
});

test('a failed write is owed until it is made up for, or the registration is deleted', async () => {
  const fail = async () => {
    mockDb.set.mockImplementationOnce(() => reddet('unavailable'));
    await expect(tokenKaydet(true)).rejects.toThrow();
    mockDb.set.mockClear();
  };
  await fail();
  await Promise.all([registerIfOwed(), registerIfOwed()]);
  expect(mockDb.set).toHaveBeenCalledTimes(1);
  await fail();
  await pushKaydiniSil();
  await registerIfOwed('late-token');
  expect(mockDb.set).not.toHaveBeenCalled();
});
