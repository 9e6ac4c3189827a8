import { parseJson, readRecord } from '@/core/base/readers';
import { bosOturumVerisi, degismisVeri, type OturumVerisi } from '@/core/session/record';
import { cikis, girisEkle, hesabaGec, jetonYenile, vekaletBaslat } from '@/core/session/sessions';
import { jetonKimligi } from '@/core/session/token';
import { oturumDeposu } from './storage';

const jeton = (id: number, jewelerId: number, iat = 1) =>
  `bas.${Buffer.from(JSON.stringify({ id, jewelerId, iat })).toString('base64url')}.imza`;
const A = jeton(1, 11);
const B = jeton(2, 12);
const C = jeton(3, 13);
const YENI_A = jeton(1, 11, 9);
const ADMIN = 'yonetici.jetonu.x';

type Islem = { sira: number; anahtar: string; tur: 'get' | 'set' | 'remove' };
type Olay = (veri: OturumVerisi) => OturumVerisi;
type Akibet = 'olur' | 'hata' | 'olum';

/** A phone's two stores. What happens to each operation can be decided; after a death nothing is written any more. */
function telefon(icerik: Record<string, string> = {}) {
  const kayitlar = new Map(Object.entries(icerik));
  const islemler: Islem[] = [];
  let akibet: (islem: Islem) => Akibet = () => 'olur';
  let olu = () => {};
  const isle = (tur: Islem['tur'], anahtar: string, deger = '') => {
    const islem = { sira: islemler.length, anahtar, tur };
    islemler.push(islem);
    const son = akibet(islem);
    if (son === 'olum') {
      olu();
      return new Promise<never>(() => {});
    }
    if (son === 'hata') return Promise.reject(new Error('depo'));
    if (tur === 'set') kayitlar.set(anahtar, deger);
    if (tur === 'remove') kayitlar.delete(anahtar);
    return Promise.resolve(kayitlar.get(anahtar) ?? null);
  };
  const depo = {
    get: (anahtar: string) => isle('get', anahtar),
    set: async (anahtar: string, deger: string) => void (await isle('set', anahtar, deger)),
    remove: async (anahtar: string) => void (await isle('remove', anahtar)),
  };
  return {
    kayitlar,
    islemler,
    kayit: () => readRecord(parseJson(kayitlar.get('tavu_session'))),
    /** One run of the app, to its end or its death: load, the save that repeats it, then what the user does. */
    async calistir(is: Olay | Olay[] = [], yeniAkibet: typeof akibet = () => 'olur') {
      islemler.length = 0;
      akibet = yeniAkibet;
      const { oturumYukle, oturumKaydet } = oturumDeposu(depo, depo);
      const olum = new Promise<null>((bitti) => {
        olu = () => bitti(null);
      });
      const kosu = async () => {
        const veri = await oturumYukle();
        let simdi = veri;
        await oturumKaydet(simdi);
        for (const olay of [is].flat()) {
          simdi = degismisVeri(olay(simdi));
          await oturumKaydet(simdi);
        }
        return veri;
      };
      return Promise.race([kosu(), olum]);
    },
  };
}

const profil = (name: string, id: number) => ({ id, name });
const giris = (j: string, name: string) => (veri: OturumVerisi) => ({
  ...veri,
  role: 'kuyumcu' as const,
  kuyumcu: girisEkle(
    veri.kuyumcu,
    j,
    profil(name, jetonKimligi(j).kuyumcuNo as number),
    3,
    veri.okunamayan?.hesaplar,
  ).d,
});

/** A (slot 1) and B (slot 2, active) and the admin. */
async function dolu() {
  const t = telefon();
  await t.calistir((veri) => ({
    ...giris(B, 'B')(giris(A, 'A')(veri)),
    adminInfo: { id: 1, role: 'superadmin' },
    adminToken: ADMIN,
  }));
  return t;
}

const kimler = (veri: OturumVerisi | null) => ({
  hesaplar: Object.fromEntries(veri!.kuyumcu.hesaplar.map((h) => [h.jeweler?.name, h.jeton])),
  aktif: veri!.kuyumcu.hesaplar.find((h) => h.yuva === veri!.kuyumcu.aktif)?.jeweler?.name,
  admin: veri!.adminToken && veri!.adminInfo?.role,
  role: veri!.role,
});

test('sessions survive a restart, no token stands in the plain record, and nothing is written twice', async () => {
  const t = await dolu();
  expect(t.kayitlar.get('tavu_session')).not.toContain('imza');
  const veri = await t.calistir();
  expect(kimler(veri)).toEqual({ hesaplar: { A, B }, aktif: 'B', admin: 'superadmin', role: 'kuyumcu' });
  expect(t.islemler.filter((i) => i.tur !== 'get' && i.anahtar !== 'tavu_session')).toEqual([]);
});

test('a proxy session is not kept; the admin beneath it is', async () => {
  const t = await dolu();
  await t.calistir((veri) => ({ ...veri, kuyumcu: vekaletBaslat(veri.kuyumcu, 'v.v.v', null, 'V') }));
  expect([...t.kayitlar.values()].join()).not.toContain('v.v.v');
  expect(kimler(await t.calistir())).toMatchObject({ role: 'admin', aktif: 'B' });
});

test('a fresh install clears what an earlier one left in secure storage', async () => {
  const t = telefon({ tavu_jt: A, tavu_jt_1: A, tavu_jt_3: B, tavu_at: ADMIN });
  expect(await t.calistir()).toEqual(bosOturumVerisi);
  expect([...t.kayitlar.keys()]).toEqual(['tavu_session']);
});

test('an older version kept one account and its token in the plain record', async () => {
  const eski = { role: 'kuyumcu', jeweler: profil('A', 11), jewelerToken: A };
  const t = telefon({ tavu_session: JSON.stringify(eski), tavu_at: ADMIN });
  // As long as secure storage does not take the token, it stays where it is.
  await t.calistir(undefined, ({ tur, anahtar }) =>
    tur === 'set' && anahtar === 'tavu_jt' ? 'hata' : 'olur',
  );
  expect(t.kayit().jewelerToken).toBe(A);
  expect(kimler(await t.calistir())).toMatchObject({ hesaplar: { A }, aktif: 'A', admin: null });
  expect(t.kayitlar.get('tavu_session')).not.toContain(A);
  expect(Object.fromEntries(t.kayitlar)).toMatchObject({ tavu_jt: A, tavu_jt_1: A });
  expect(kimler(await t.calistir())).toMatchObject({ hesaplar: { A }, aktif: 'A' });
});

test('stored tokens that contradict each other', async () => {
  const kayit = (degisen: object) =>
    JSON.stringify({
      role: 'kuyumcu',
      hesaplar: [
        { yuva: '1', jeweler: profil('A', 11) },
        { yuva: '2', jeweler: profil('B', 12) },
      ],
      aktifHesap: '2',
      ...degisen,
    });
  const oku = async (degerler: Record<string, string>, degisen = {}) =>
    kimler(await telefon({ tavu_session: kayit(degisen), ...degerler }).calistir());

  // Two tokens of one account are one account; the newer active token wins, the older does not.
  expect(await oku({ tavu_jt_1: A, tavu_jt_2: YENI_A, tavu_jt: A })).toMatchObject({
    hesaplar: { A },
    aktif: 'A',
  });
  expect((await oku({ tavu_jt_1: A, tavu_jt_2: B, tavu_jt: YENI_A })).hesaplar).toEqual({ A: YENI_A, B });
  expect((await oku({ tavu_jt_1: YENI_A, tavu_jt_2: B, tavu_jt: A })).hesaplar).toEqual({ A: YENI_A, B });
  // A profile never stands beside another shop's token.
  expect((await oku({ tavu_jt_1: C, tavu_jt_2: B, tavu_jt: B })).hesaplar).toEqual({ undefined: C, B });
});

// ---- The one promise: whatever happens to one account, the others stay.

const OLAYLAR: [
  string,
  (veri: OturumVerisi) => OturumVerisi,
  { hesaplar: Record<string, string>; admin?: string },
][] = [
  ['a login', giris(C, 'C'), { hesaplar: { A, B, C } }],
  [
    'a renewal',
    (veri) => ({ ...veri, kuyumcu: jetonYenile(veri.kuyumcu, A, YENI_A) }),
    { hesaplar: { A: YENI_A, B } },
  ],
  ['a switch', (veri) => ({ ...veri, kuyumcu: hesabaGec(veri.kuyumcu, '1') }), { hesaplar: { A, B } }],
  [
    'a logout and a login at once',
    (veri) => giris(C, 'C')({ ...veri, kuyumcu: cikis(veri.kuyumcu, 'kuyumcu', true, false).d }),
    { hesaplar: { A, C } },
  ],
];

describe.each(OLAYLAR)('%s', (ad, olay, { hesaplar: sonunda }) => {
  /** Accounts that the event does not touch. */
  const digerleri = Object.entries({ A, B }).filter(([name, j]) => sonunda[name] === j);

  async function sonra(t: Awaited<ReturnType<typeof dolu>>) {
    // Two healthy starts: what the first one saves must not harm either.
    await t.calistir();
    const veri = await t.calistir();
    for (const { jeton: j, jeweler } of veri!.kuyumcu.hesaplar)
      if (jeweler) expect(jeweler.id).toBe(jetonKimligi(j).kuyumcuNo);
    return kimler(veri);
  }

  test('reaches the store', async () => {
    const t = await dolu();
    await t.calistir(olay);
    expect(await sonra(t)).toMatchObject({ hesaplar: sonunda, admin: 'superadmin' });
  });

  test('an app killed at any moment loses no other account', async () => {
    for (let an = 0; ; an++) {
      const t = await dolu();
      const bitti = await t.calistir(olay, ({ sira }) => (sira >= an ? 'olum' : 'olur'));
      const { hesaplar, admin } = await sonra(t);
      expect({ an, hesaplar, admin }).toMatchObject({
        hesaplar: Object.fromEntries(digerleri),
        admin: 'superadmin',
      });
      if (bitti) break;
      expect(an).toBeLessThan(40);
    }
  });

  test('one failing operation costs nothing at all', async () => {
    for (let an = 0; ; an++) {
      const t = await dolu();
      await t.calistir(olay, ({ sira }) => (sira === an ? 'hata' : 'olur'));
      const islemSayisi = t.islemler.length;
      expect({ an, ...(await sonra(t)) }).toMatchObject({ hesaplar: sonunda, admin: 'superadmin' });
      if (an >= islemSayisi) break;
    }
  });

  test.each(['tavu_session', 'tavu_jt', 'tavu_at', 'tavu_jt_1', 'tavu_jt_2', 'tavu_jt_3'])(
    'a start that can not read %s deletes nothing, and a later change loses no other account',
    async (anahtar) => {
      const t = await dolu();
      const once = new Map(t.kayitlar);
      // The reads of a start are the first seven operations, one of them the second try.
      const okunmaz = (i: Islem): Akibet => (i.anahtar === anahtar && i.sira < 7 ? 'hata' : 'olur');
      await t.calistir(undefined, okunmaz);
      expect(t.kayitlar).toEqual(once);
      expect(t.islemler.filter((i) => i.tur !== 'get')).toEqual([]);

      await t.calistir(olay, okunmaz);
      const { hesaplar, admin } = await sonra(t);
      expect({ ad, hesaplar, admin }).toMatchObject({
        hesaplar: Object.fromEntries(digerleri),
        admin: 'superadmin',
      });
    },
  );

  test('a phone whose secure storage is locked for a whole run loses nobody', async () => {
    const t = await dolu();
    await t.calistir(olay, (i) => (i.anahtar !== 'tavu_session' ? 'hata' : 'olur'));
    expect(await sonra(t)).toMatchObject({ hesaplar: { A, B }, admin: 'superadmin' });
  });
});

test('an unreadable account keeps its place, until its own shop logs in again', async () => {
  const okunmaz = (i: Islem): Akibet => (i.tur === 'get' && i.anahtar === 'tavu_jt_1' ? 'hata' : 'olur');
  const cik: Olay = (veri) => ({ ...veri, kuyumcu: cikis(veri.kuyumcu, 'kuyumcu', true, false).d });
  for (const [olaylar, kalan] of [
    [[giris(jeton(4, 14), 'D')], { A, B, C }],
    [[giris(YENI_A, 'A')], { A: YENI_A, B, C }],
    [[giris(YENI_A, 'A'), cik], { B, C }],
  ] as const) {
    const t = await dolu();
    await t.calistir(giris(C, 'C'));
    await t.calistir([...olaylar], okunmaz);
    expect(kimler(await t.calistir()).hesaplar).toEqual(kalan);
  }
});
