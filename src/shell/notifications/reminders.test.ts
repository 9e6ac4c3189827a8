import { type PlainRecord, parseJson, readRecords } from '@/core/base/readers';
import { notifications } from '@/platform/notifications/notifications';
import { storage } from '@/platform/storage';
import {
  aylikRaporHatirlatmaKur,
  haftalikRaporAcik,
  haftalikRaporAyarla,
  haftalikRaporKaldir,
  haftalikRaporKur,
  uyelikHatirlatmaKaldir,
  uyelikHatirlatmaKur,
} from './reminders';

const { telefon } = jest.requireMock<typeof import('@/platform/notifications/__mocks__/notifications')>(
  '@/platform/notifications/notifications',
);

const YEDI = 'tavu-uyelik-bitis-7';
const BIR = 'tavu-uyelik-bitis-1';
const AYLIK = 'tavu-aylik-rapor';
const HAFTALIK = 'tavu-haftalik-rapor';

const plan = () => readRecords(parseJson(telefon.getItem('telefon:planlanan'))) ?? [];
const planlanan = () => plan().map(({ id }) => id);
const an = (gun: number, saat: number, dakika = 0) => new Date(2026, 2, gun, saat, dakika);
const uye = (bitis: Date, alanlar: PlainRecord = {}) => ({
  premium: true,
  membership: 'premium',
  membershipExpiresAt: bitis.toISOString(),
  ...alanlar,
});

beforeEach(async () => {
  jest.useFakeTimers({ now: an(1, 12), doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  telefon.clear();
  telefon.setItem('telefon:izin', 'acik');
  await storage.removeMany(['tavu_haftalik_rapor', 'tavu_aylik_rapor']);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a premium member hears of the end a week and a day before, at ten', async () => {
  await uyelikHatirlatmaKur(uye(an(20, 18), { paket: {} }));
  const ortak = { data: { yol: '/giris' }, channel: 'rapor' };
  const body =
    'Bitiş: 20 Mart. Yenilemek için bize yaz; süre dolunca Premium ayrıcalıkların (sınırsız vitrin ve hikâye, rehberde üst sıra, istatistik) kapanır.';
  expect(plan().slice(1)).toEqual([
    {
      id: YEDI,
      title: 'Premium üyeliğin 7 gün sonra bitiyor',
      body,
      moment: { kind: 'at', at: an(13, 10).getTime() },
      ...ortak,
    },
    {
      id: BIR,
      title: 'Premium üyeliğin yarın bitiyor',
      body,
      moment: { kind: 'at', at: an(19, 10).getTime() },
      ...ortak,
    },
  ]);
});

test.each([
  ['three days left', an(1, 12), uye(an(4, 18)), [AYLIK, BIR]],
  ['ends tomorrow, before ten', an(1, 9), uye(an(2, 8)), [AYLIK, BIR]],
  ['ends tomorrow, after ten', an(1, 10, 30), uye(an(2, 8)), [AYLIK]],
  ['over', an(21, 12), uye(an(20, 18)), [AYLIK]],
  ['no end', an(1, 12), { premium: true, membership: 'premium' }, [AYLIK]],
  ['standard', an(1, 12), uye(an(20, 18), { premium: false, membership: 'standart' }), [YEDI, BIR]],
  ['premium by gift', an(1, 12), uye(an(20, 18), { membership: 'standart' }), [AYLIK]],
  ['no member', an(1, 12), uye(an(20, 18), { premium: false, membership: 'yok' }), []],
])('what is planned before does not outlive the record: %s', async (_, simdi, kayit, beklenen) => {
  await uyelikHatirlatmaKur(uye(an(20, 18)));
  expect(planlanan()).toEqual([AYLIK, YEDI, BIR]);
  jest.setSystemTime(simdi);
  await uyelikHatirlatmaKur(kayit);
  expect(planlanan().sort()).toEqual([...beklenen].sort());
});

test('without the permission nothing new is planned, and nothing old is lost', async () => {
  await uyelikHatirlatmaKur(uye(an(20, 18)));
  const once = plan();
  telefon.setItem('telefon:izin', 'kapali');
  await uyelikHatirlatmaKur(uye(an(28, 18)));
  await haftalikRaporKur();
  expect(plan()).toEqual(once);
});

test('turning the weekly report off cancels it; planning it again then does nothing', async () => {
  expect(await haftalikRaporAcik()).toBe(true);
  await haftalikRaporKur();
  expect(plan()).toMatchObject([
    { id: HAFTALIK, moment: { kind: 'weekly', weekday: 2, hour: 10, minute: 0 } },
  ]);
  await haftalikRaporAyarla(false);
  await haftalikRaporKur();
  expect(await haftalikRaporAcik()).toBe(false);
  expect(planlanan()).toEqual([]);
  await haftalikRaporAyarla(true);
  expect(planlanan()).toEqual([HAFTALIK]);
});

test('a setting that is off leaves a planned reminder alone', async () => {
  await aylikRaporHatirlatmaKur();
  await storage.set('tavu_aylik_rapor', '0');
  await aylikRaporHatirlatmaKur();
  expect(planlanan()).toEqual([AYLIK]);
});

test('a logout is not overtaken by slow planning, nor stopped by a failing one', async () => {
  const planla = notifications.schedule;
  jest.spyOn(notifications, 'schedule').mockImplementation(async (bildirim) => {
    await new Promise(setImmediate);
    await planla(bildirim);
    if (bildirim.id === BIR) throw new Error('no room');
  });
  const bitenler = [
    haftalikRaporKur(),
    uyelikHatirlatmaKur(uye(an(20, 18))),
    haftalikRaporKaldir(),
    uyelikHatirlatmaKaldir(),
  ];
  await Promise.all(bitenler);
  expect(notifications.schedule).toHaveBeenCalledTimes(4);
  expect(planlanan()).toEqual([]);
});
