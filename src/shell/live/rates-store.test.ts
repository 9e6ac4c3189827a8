import AsyncStorage from '@react-native-async-storage/async-storage';

type Depo = typeof import('./rates-store');

const ANAHTAR = 'tavu_doviz_son';
const BUGUN = Date.parse('2026-04-08T09:00:00Z');
const kurlar = (satis: number) => ({ USDTRY: { alis: satis - 1, satis } });
const belge = (satis: number, ek: object = {}) => ({ kurlar: kurlar(satis), elle: {}, ...ek });
const dunku = (satis: number) => ({ bugun: '2026-04-08', date: '2026-04-07', dunku: kurlar(satis) });

/** Requests in their order; each is answered when the test says so. */
let istekler: { yol: string; cevapla(body: unknown, status?: number): Promise<void>; kop(): Promise<void> }[];
const akit = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const yollar = (bas: string) => istekler.map(({ yol }) => yol).filter((yol) => yol.startsWith(bas));

let depo: Depo;
const satis = () => depo.dovizBelgesi.get()?.kurlar?.USDTRY?.satis;

beforeEach(async () => {
  jest.useFakeTimers({ now: BUGUN });
  await AsyncStorage.clear();
  istekler = [];
  globalThis.fetch = jest.fn(
    (adres: unknown) =>
      new Promise((coz, reddet) => {
        istekler.push({
          yol: String(adres).replace(/^.*\/api\/doviz/, ''),
          async cevapla(body, status = 200) {
            coz(new Response(JSON.stringify(body), { status }));
            await akit();
          },
          async kop() {
            reddet(new TypeError('Network request failed'));
            await akit();
          },
        });
      }),
  ) as typeof fetch;
  // Each test is a new run of the app.
  jest.isolateModules(() => {
    depo = require('./rates-store');
  });
});

afterEach(() => jest.useRealTimers());

test('screens share one request, and a fresh answer sends none', async () => {
  depo.dovizOnYukle();
  depo.dovizOnYukle();
  await akit();
  expect(yollar('')).toEqual(['']);
  await istekler[0]?.cevapla(belge(46));
  await akit(30_000);
  depo.dovizOnYukle();
  expect(istekler).toHaveLength(1);
  await akit(1);
  depo.dovizOnYukle();
  expect(istekler).toHaveLength(2);
});

test('a phone clock that was set back does not keep old rates fresh', async () => {
  depo.dovizOnYukle();
  await istekler[0]?.cevapla(belge(46));
  jest.setSystemTime(BUGUN - 3_600_000);
  depo.dovizOnYukle();
  expect(istekler).toHaveLength(2);
});

test('a slow answer never replaces a newer one, but reaches its caller', async () => {
  const yavas = depo.cek();
  const zorla = depo.cek(true);
  expect(yollar('?t=')).toEqual([`?t=${BUGUN}`]);
  await istekler[1]?.cevapla(belge(47));
  await istekler[0]?.cevapla(belge(46));
  expect(satis()).toBe(47);
  expect(await yavas).toEqual(belge(46));
  expect(await zorla).toEqual(belge(47));
});

test('the error flag follows the newest finished request; the rates stay', async () => {
  const bildir = jest.fn();
  const ilk = depo.cek();
  await istekler[0]?.cevapla(belge(46));
  await ilk;
  depo.cek().catch(bildir);
  depo.cek(true).catch(bildir);
  await istekler[2]?.cevapla({ status: false }, 503);
  expect(depo.dovizHatasi.get()).toBe(true);
  await istekler[1]?.cevapla(belge(48));
  expect(depo.dovizHatasi.get()).toBe(true);
  expect(satis()).toBe(48);
  expect(bildir).toHaveBeenCalledWith(new Error('Döviz servisi yanıt vermedi (503)'));
  depo.cek().catch(bildir);
  await istekler[3]?.cevapla({ kurlar: 'yok' });
  expect(depo.dovizHatasi.get()).toBe(false);
  expect(satis()).toBe(48);
});

test('the phone keeps the answer as it came and shows it at the next start', async () => {
  const ham = { kurlar: { ...kurlar(46), CHFTRY: { alis: 57, satis: 58 } }, duzenlendi: true, ek: 1 };
  depo.dovizOnYukle();
  await istekler[0]?.cevapla(ham);
  expect(JSON.parse((await AsyncStorage.getItem(ANAHTAR)) ?? '')).toEqual(ham);
  expect(depo.dovizBelgesi.get()?.kurlar).toEqual(kurlar(46));
  jest.isolateModules(() => {
    depo = require('./rates-store');
  });
  depo.dovizOnYukle();
  await akit();
  expect(satis()).toBe(46);
  // Edited spreads were undone meanwhile.
  await istekler[1]?.cevapla(belge(47));
  expect(depo.dovizFarkDamgasi()).toBe(BUGUN);
});

test.each(['', '{', '[]', 'null', '{"kurlar":[1],"elle":3}'])(
  'a stored copy %j harms nothing',
  async (kopya) => {
    await AsyncStorage.setItem(ANAHTAR, kopya);
    depo.dovizOnYukle();
    await akit();
    expect(satis()).toBeUndefined();
    await istekler[0]?.cevapla(belge(46));
    expect(satis()).toBe(46);
  },
);

test("a changed spread fetches yesterday's rates anew; a forced fetch marks it once", async () => {
  depo.dovizOnYukle();
  await istekler[0]?.cevapla(belge(46));
  expect(depo.dovizFarkDamgasi()).toBe(0);
  await akit(60_000);
  depo.dovizOnYukle();
  await istekler[1]?.cevapla(belge(46, { duzenlendi: true }));
  expect(depo.dovizFarkDamgasi()).toBe(BUGUN + 60_000);
  expect(istekler[2]?.yol).toBe(`/dunku?g=2026-04-08&t=${BUGUN + 60_000}`);
  await istekler[2]?.cevapla(dunku(45));

  await akit(60_000);
  const bitti = jest.fn();
  depo.dovizTazele().then(bitti);
  const damga = depo.dovizFarkDamgasi();
  expect(damga).toBe(BUGUN + 120_000);
  await akit(5);
  await istekler[4]?.cevapla(belge(46));
  expect(bitti).toHaveBeenCalled();
  expect(depo.dovizFarkDamgasi()).toBe(damga);
});

test('an answer for yesterday that a spread change overtook is dropped, and asked for again', async () => {
  void depo.dunkuCek();
  await akit(10);
  void depo.dovizTazele();
  expect(yollar('/dunku')).toHaveLength(1);
  await istekler[0]?.cevapla(dunku(45));
  expect(yollar('/dunku')).toEqual(['/dunku?g=2026-04-08', `/dunku?g=2026-04-08&t=${BUGUN + 10}`]);
  await istekler[1]?.kop();
  expect(depo.dovizHatasi.get()).toBe(true);
});

test("yesterday's rates: five minutes apart, at once on a new Turkish day", async () => {
  void depo.dunkuCek();
  await istekler[0]?.cevapla(dunku(45));
  await akit(299_999);
  void depo.dunkuCek();
  expect(istekler).toHaveLength(1);
  await akit(1);
  void depo.dunkuCek();
  await istekler[1]?.cevapla({}, 500);
  jest.setSystemTime(Date.parse('2026-04-08T20:59:59Z'));
  void depo.dunkuCek();
  await istekler[2]?.cevapla({}, 404);
  jest.setSystemTime(Date.parse('2026-04-08T21:00:00Z'));
  void depo.dunkuCek();
  expect(istekler[3]?.yol).toBe('/dunku?g=2026-04-09');
});

test('after a failure it asks again within seconds, but not for ever', async () => {
  depo.dovizOnYukle();
  await istekler[0]?.kop();
  await akit(2000);
  await istekler[1]?.cevapla(belge(40));
  expect(satis()).toBe(40);
  await akit(60_000);
  depo.dovizOnYukle();
  for (let i = 2; i < istekler.length; i++) {
    await istekler[i]?.kop();
    await akit(120_000);
  }
  expect(istekler).toHaveLength(2 + 5);
});
