import { ApiHata } from '@/core/api/client';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { withSpreads } from '../../state/test-state';
import { duzenlemeEngeli } from '../screen-context';
import { alerts, disk, durum, freshPhone, KEY, NO_ANSWER, openSession, wait } from './test-session';
import { ESIK_YANITSIZ } from './threshold';

jest.mock('@/platform/alert');
jest.mock('@/platform/storage');
beforeEach(freshPhone);

const NEWER = durum({ kural: withSpreads({ ata: 350 }), _surum: 's2', mod: 'manuel' });
const NOT_FOUND = new ApiHata('Fiyat ayarı okunamadı', null, 404);

test('a failure shows only until a status has come', async () => {
  const tool = await openSession(null);
  expect(tool.held().firstLoad).toBe('running');
  await tool.answer('durum', new ApiHata('Kayıt yok', 'YOK', 404));
  expect(tool.held()).toMatchObject({ firstLoad: 'done', yukHata: { metin: 'Kayıt yok', destekYok: false } });
  await tool.poll(durum());
  await tool.poll(NO_ANSWER);
  expect(tool.held()).toMatchObject({ yukHata: null, st: { surum: 's1' } });
});

test.each([
  ['super', 'Sunucu bu ekranı henüz desteklemiyor. Kaynak geçişi aşağıdan yapılabilir.'],
  ['kuyumcu', 'Altın fiyat ayarı sunucuda henüz açılmadı; yönetim açınca bu ekran çalışır.'],
] as const)('a server without the tool, as %s', async (rol, metin) => {
  const tool = await openSession(null, { rol });
  await tool.answer('durum', NOT_FOUND);
  expect(tool.held().yukHata).toEqual({ metin, destekYok: true });
});

test.each([durum(), NOT_FOUND])(
  'of two crossing refreshes the older answer is dropped: %#',
  async (older) => {
    const tool = await openSession();
    void tool.tazele();
    await tool.poll(NEWER);
    await tool.answer('durum', older);
    expect(tool.held()).toMatchObject({ durum: NEWER, yukHata: null, st: { surum: 's2' } });
  },
);

test('an older answer still counts while the newer one is out', async () => {
  const tool = await openSession(null);
  void tool.tazele();
  await tool.answer('durum', durum());
  expect(tool.st().surum).toBe('s1');
});

test('rules whose prices have turned over with the has can be mended in the tool', () => {
  const kural = ornekKural((rules) => {
    rules.sabit.s22 = 400;
  });
  const kuralHatasi = '22 Ayar: satış alıştan yüksek olmalı';
  expect(duzenlemeEngeli(durum({ kural, kuralHatasi }))).toBeNull();
});

test.each([
  [{ kuralHatasi: 'adım yok' }, 'Kayıtlı kural geçersiz: adım yok. Yayın eski kurallarla sürüyor.'],
  [{ kural: { surum: 3 } }, 'Kayıtlı kural okunamadı; uygulamayı güncelleyin.'],
  [{ kaynak: {} }, 'Kaynak fiyatı okunamıyor; ayar yapılamaz.'],
])('a status with %j starts no editing, and costs none that has begun', async (change, reason) => {
  expect(duzenlemeEngeli(durum(change))).toBe(reason);
  const tool = await openSession(durum(change));
  expect(tool.st()).toBeNull();
  await tool.poll(durum());
  tool.d({ tur: 'notDegisti', metin: 'benim' });
  await tool.poll(durum(change));
  expect(tool.st()).toMatchObject({ ham: ORNEK_HAM, taslak: { not14: 'benim' } });
});

test('the migration is sent once, and its reversal takes the draft along', async () => {
  const tool = await openSession();
  tool.d({ tur: 'notDegisti', metin: 'benim' });
  await wait(300);
  tool.d({ tur: 'notDegisti', metin: 'benim de' });
  void tool.gecisGeriAl();
  void tool.gecisGeriAl();
  await tool.answer('gecis', {});
  await tool.answer('durum', durum({ kural: undefined }));
  await wait(300);
  expect([tool.st(), disk.has(KEY)]).toEqual([null, false]);

  void tool.gecisYap();
  await tool.answer('gecis', new ApiHata('Önce odaya geçin', 'MOD', 409));
  expect(alerts()).toEqual(['Olmadı: Önce odaya geçin']);
  void tool.gecisYap();
  await tool.answer('gecis', {});
  await tool.answer('durum', durum());
  expect(tool.st().taslak).toEqual(ornekKural());
  expect(tool.sent('gecis')).toEqual(['geri-al', 'yap', 'yap']);
});

describe('a migration', () => {
  const unmigrated = durum({ kural: undefined });

  test.each([
    ['gecisYap', unmigrated, durum(), []],
    ['gecisGeriAl', durum(), unmigrated, []],
    ['gecisYap', unmigrated, unmigrated, [/^Geçiş: .* yapılmış olabilir/]],
    ['gecisGeriAl', durum(), durum(), [/^Geçiş: .* yapılmış olabilir/]],
    ['gecisGeriAl', durum(), NO_ANSWER, [/^Geçiş: .* yapılmış olabilir/]],
  ] as const)(
    'whose answer is lost is judged by the status: %s %#',
    async (operation, before, after, told) => {
      const tool = await openSession(before);
      tool.d({ tur: 'notDegisti', metin: 'benim' });
      await wait(300);
      void tool[operation]();
      await tool.answer('gecis', NO_ANSWER);
      await tool.answer('durum', after);
      if (told.length === 0) await tool.answer('durum', after);
      const hasRules = after !== unmigrated;
      expect(alerts()).toEqual(told.map((text) => expect.stringMatching(text)));
      expect([tool.st() !== null, disk.has(KEY)]).toEqual([
        hasRules,
        hasRules && operation === 'gecisGeriAl',
      ]);
    },
  );

  test.each([
    ['gecisYap', unmigrated, [expect.stringMatching(/^Yeni düzene geçildi/)]],
    ['gecisGeriAl', durum(), []],
  ] as const)('that was done is no failure when the next read fails: %s', async (operation, before, told) => {
    const tool = await openSession(before);
    void tool[operation]();
    await tool.answer('gecis', {});
    await tool.answer('durum', NO_ANSWER);
    expect([alerts(), tool.held().durum?.kural]).toEqual([told, undefined]);
  });
});

describe('the threshold', () => {
  test('is sent once, and no slow refresh puts the old one back', async () => {
    const tool = await openSession();
    expect([await tool.esikSec(0), await tool.esikSec(0.5)]).toEqual(['atlandi', 'atlandi']);
    void tool.tazele();
    const result = tool.esikSec(0.75);
    expect([await tool.esikSec(1), tool.held().esikBekleyen]).toEqual(['atlandi', 0.75]);
    await tool.answer('hasEsik', { oran: null });
    await tool.answer('durum', durum());
    await tool.answer('durum', NO_ANSWER);
    expect([await result, tool.sent('hasEsik')]).toEqual(['gonderildi', [0.75]]);
    expect(tool.held()).toMatchObject({ esikBekleyen: null, durum: { kaynak: { esikOrani: 0.75 } } });
  });

  test.each([
    [new ApiHata('Yetkiniz yok', 'YETKI_YOK', 403), 'Değişim eşiği değişmedi: Yetkiniz yok'],
    [NO_ANSWER, `Değişim eşiği: ${ESIK_YANITSIZ}`],
    [new ApiHata('Değişim eşiği kaydedilemedi', null, 504), `Değişim eşiği: ${ESIK_YANITSIZ}`],
  ])('says what is known after %s', async (error, alert) => {
    const tool = await openSession();
    const result = tool.esikSec(1);
    await tool.answer('hasEsik', error);
    await tool.answer('durum', durum());
    expect([await result, alerts(), tool.held().esikBekleyen]).toEqual(['hata', [alert], null]);
  });
});
