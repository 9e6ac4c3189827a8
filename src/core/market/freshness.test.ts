import { piyasaCoz } from '@/core/api/market';
import { canliDamgasi, rozetMetni, tazelikOzeti, yasiyla, yasMetni } from './freshness';

const AN = '2025-03-07T11:00:00.000Z';
const once = (sn: number) => new Date(Date.parse(AN) - sn * 1000).toISOString();

const veri = (kalemler: Record<string, object>, liste: object = {}) =>
  piyasaCoz({
    ...liste,
    gruplar: [
      {
        id: 'a',
        kalemler: Object.entries(kalemler).map(([id, alanlar]) => ({ id, satis: 1, ...alanlar })),
      },
    ],
  });

test.each([
  [-3, '0 sn önce'],
  [59.4, '59 sn önce'],
  [59.6, '1 dk önce'],
  [7200, '2 sa önce'],
  [90_000, '1 gün önce'],
])('%d seconds: %s', (yas, metin) => {
  expect(yasMetni(yas)).toBe(metin);
});

test('the list is as fresh as the oldest of gold, dollar and euro, and ages with the time since its receipt', () => {
  const piyasa = veri({
    XAGUSD: { yasSn: 2 },
    HAS: { yasSn: 50 },
    EURTRY: { yasSn: 10 },
    USDTRY: { yasSn: 10 },
  });
  const ozet = tazelikOzeti(piyasa, 1000, 21_000);
  expect(ozet.onemli.map(({ id }) => id)).toEqual(['HAS', 'USDTRY', 'EURTRY']);
  expect(ozet).toMatchObject({ enTaze: 22, durumYasi: 70, kalemSayisi: 4, degisimVar: false, ydVar: false });
  // A moment before the receipt makes nothing younger.
  expect(tazelikOzeti(piyasa, 1000, 0).durumYasi).toBe(50);
  expect(tazelikOzeti(null, 0, 5000)).toMatchObject({ enTaze: null, durumYasi: null, kalemSayisi: 0 });
});

test('without an age of its own, an item is as much older than the list as its time says', () => {
  const piyasa = veri(
    { HAS: { updatedAt: once(40) }, USDTRY: {}, EURTRY: { updatedAt: once(-500) } },
    { updatedAt: AN, yasSn: 5 },
  );
  expect([...tazelikOzeti(piyasa, 0, 1000).yaslar.values()]).toEqual([46, 6, 0]);
});

test('an answer that tells only its time gets its age when it arrives; one that tells neither has none', () => {
  const piyasa = yasiyla(veri({ HAS: {} }, { updatedAt: AN }), Date.parse(AN) + 30_000);
  expect(tazelikOzeti(piyasa, 0, 1000).durumYasi).toBe(31);
  // A phone whose clock is slow.
  expect(yasiyla(veri({ HAS: {} }, { updatedAt: AN }), Date.parse(AN) - 9000).yasSn).toBe(0);
  const zamansiz = yasiyla(veri({ HAS: {} }), Date.parse(AN));
  const { enTaze, durumYasi, yaslar, onemli } = tazelikOzeti(zamansiz, 0, 1000);
  expect([enTaze, durumYasi, yaslar.get('HAS'), canliDamgasi(zamansiz, onemli)]).toEqual(Array(4).fill(null));
});

test('the stamp is the oldest important moment, else the newest of all, else that of the list', () => {
  const damga = (kalemler: Record<string, object>) => {
    const piyasa = veri(kalemler, { updatedAt: AN });
    const an = canliDamgasi(piyasa, tazelikOzeti(piyasa, 0, 0).onemli);
    return an === null ? null : (Date.parse(AN) - an) / 1000;
  };
  const diger = { XPT: { updatedAt: once(3) }, XPD: { updatedAt: once(90) } };
  expect(damga({ ...diger, HAS: { updatedAt: once(20) }, USD: { updatedAt: once(10) } })).toBe(20);
  expect(damga({ ...diger, HAS: {} })).toBe(3);
  expect(damga({ HAS: {} })).toBe(0);
});

test.each([
  // item, freshest, status age
  [400, 10, 12, '6 dk önce'],
  [400, 400, 400, null],
  [400, 400, 900, '6 dk önce'],
  [400, 400, null, '6 dk önce'],
  [299, 10, 12, null],
  [null, 10, 12, null],
])('badge of an item %s s old, the freshest %s s, the status %s s: %s', (yas, enTaze, durumYasi, rozet) => {
  expect(rozetMetni(yas, enTaze, durumYasi)).toBe(rozet);
});
