import { type FakeReply, fakeServer } from './fake-server';
import { kalemCoz, piyasaBekleSn, piyasaCoz, piyasaGetir, varsayilanOndalik } from './market';

const SIMDI = Date.parse('2026-03-02T09:00:00Z');

test.each<[Record<string, string>, number]>([
  [{ 'retry-after': '0' }, 5],
  [{ 'retry-after': '600' }, 120],
  [{ 'retry-after': ' 17 ', 'ratelimit-reset': '40' }, 17],
  [{ 'retry-after': new Date(SIMDI + 42_000).toUTCString() }, 42],
  [{ 'retry-after': 'soon', 'ratelimit-reset': '40' }, 40],
  [{ ratelimit: 'limit=100, remaining=0, reset=17' }, 17],
  [{ ratelimit: '"varsayilan";r=0;t=21' }, 21],
  [{ ratelimit: 'limit=100' }, 30],
  [{}, 30],
])('the wait that the server asks for %j', (basliklar, sn) => {
  expect(piyasaBekleSn(new Headers(basliklar), SIMDI)).toBe(sn);
});

test('a part of a second counts as a whole one', () => {
  expect(
    piyasaBekleSn(new Headers({ 'retry-after': new Date(SIMDI + 43_000).toISOString() }), SIMDI + 800),
  ).toBe(43);
});

const html = { 'content-type': 'text/html' };
test.each<[string, FakeReply | Error, object]>([
  ['no connection', new Error('ağ'), { tur: 'ag', neden: 'baglanti' }],
  ['asked too often, whatever the body', { status: 429, body: '<html>' }, { tur: 'sinir', bekleSn: 30 }],
  ['a refused token', { status: 401, body: { message: 'Token yok' } }, { tur: 'oturum' }],
  [
    'a closed market',
    { status: 403, body: {} },
    { tur: 'yetki', mesaj: 'Canlı piyasa bu hesaba açık değil.' },
  ],
  [
    'a 404 that talks',
    { status: 404, body: { message: ' Paket yok ' } },
    { tur: 'yetki', mesaj: 'Paket yok' },
  ],
  ['a 404 that does not', { status: 404, body: {} }, { tur: 'yok' }],
  ['a page not found', { status: 404, body: 'x', headers: html }, { tur: 'yok' }],
  ['a broken server', { status: 502, body: '<html>' }, { tur: 'ag', neden: 'sunucu' }],
  ["somebody else's page", { status: 400, body: '<html>' }, { tur: 'ag', neden: 'baglanti' }],
  ['a success without status', { body: { gruplar: [] } }, { tur: 'ag', neden: 'sunucu' }],
  ['a list for a record', { body: [] }, { tur: 'ag', neden: 'baglanti' }],
])('the market answers: %s', async (_, yanit, beklenen) => {
  const requests = fakeServer(yanit);
  expect(await piyasaGetir('j')).toEqual(beklenen);
  expect(requests).toEqual([{ method: 'GET', path: '/api/jeweler/piyasa', token: 'j' }]);
});

test('groups: merged by id, each item once over the whole reply, removed currencies gone', async () => {
  const k = (id: string, satis = 10) => ({ id, satis });
  fakeServer({
    body: {
      status: true,
      yasSn: 0,
      updatedAt: 'dün',
      gruplar: [
        { id: 'altin', ad: ' Altın ', kalemler: [k('HAS', 3512.4), k('XAU_USD')] },
        { id: ' doviz_pariteleri ', kalemler: [k('HAS'), k('USDDKK'), k('sek-try'), k('USDTRY')] },
        { id: 'altin', ad: 'Başka', kalemler: [k('KILO')] },
        { id: 'bos', kalemler: [k('KILO'), { id: 'X', alis: 0 }, 5] },
        { id: '', kalemler: [k('Y')] },
        { id: 7, ad: 'Gümüş', kalemler: [{ id: 12, ad: 'Kilo Gümüş', satis: 10 }] },
        null,
      ],
    },
  });
  const sonuc = await piyasaGetir('j');
  if (sonuc.tur !== 'tamam') throw new Error(sonuc.tur);
  const { gruplar, ...kalan } = sonuc.veri;
  expect(kalan).toEqual({ updatedAt: null, yasSn: 0, eskiSema: false, not: '' });
  expect(gruplar.map((g) => [g.id, g.ad, g.kalemler.map((x) => x.ad)])).toEqual([
    ['altin', 'Altın', ['HAS', 'XAU USD', 'KILO']],
    ['doviz_pariteleri', 'doviz pariteleri', ['USDTRY']],
    ['7', 'Gümüş', ['Kilo Gümüş']],
  ]);
});

test('an older server sends one plain list, whose known items get their names', () => {
  const { gruplar, eskiSema } = piyasaCoz({
    kalemler: [
      { id: 'HAS', satis: 3512.4 },
      { id: 'ONS', alis: 2400 },
      { id: 'constructor', satis: 1 },
    ],
  });
  expect(eskiSema).toBe(true);
  expect(gruplar).toMatchObject([
    {
      id: 'piyasa',
      ad: 'Piyasa',
      kalemler: [
        { ad: 'Has Altın', alt: 'gram · ₺/gr', birim: '₺/gr', ondalik: 0 },
        { ad: 'Ons Altın', birim: '$/ons', ondalik: 2, satis: null },
        { ad: 'constructor', alt: '', birim: '', ondalik: 2 },
      ],
    },
  ]);
});

test('a runaway reply stops at 300 items over all groups', () => {
  const grup = (id: string) => ({
    id,
    kalemler: Array.from({ length: 200 }, (_, i) => ({ id: `${id}${i}`, satis: 1 })),
  });
  const { gruplar } = piyasaCoz({ gruplar: [grup('a'), grup('b'), grup('c')] });
  expect(gruplar.map((g) => g.kalemler.length)).toEqual([200, 100]);
});

test('an item keeps only what makes sense', () => {
  expect(
    kalemCoz({
      id: ' EUR/USD ',
      ad: 'x'.repeat(70),
      birim: 'parite',
      ondalik: 9,
      alis: 1.08,
      satis: -1,
      acilis: 0,
      degisim: -0.01,
      degisimYuzde: '3',
      yuksek: 1,
      dusuk: 2,
      updatedAt: '2026-03-02T09:00:00Z',
      yasSn: -1,
    }),
  ).toEqual({
    id: 'EUR/USD',
    ad: 'x'.repeat(60),
    alt: '',
    birim: 'parite',
    ondalik: 4,
    alis: 1.08,
    satis: null,
    acilis: null,
    degisim: -0.01,
    degisimYuzde: null,
    yuksek: null,
    dusuk: null,
    updatedAt: '2026-03-02T09:00:00Z',
    yasSn: null,
  });
});

test.each<[string, number | null, number]>([
  ['₺/kg', 5, 0],
  ['$/gr', 5, 3],
  ['₺', null, 2],
  ['₺', 1000, 0],
  ['₺/gr', 100, 2],
  ['₺', 1, 3],
  ['₺', 0.99, 4],
  ['', 1000, 0],
  ['', 5, 2],
  ['', 0.5, 4],
])('decimals of %s at %s', (birim, deger, hane) => {
  expect(varsayilanOndalik(birim, deger)).toBe(hane);
});
