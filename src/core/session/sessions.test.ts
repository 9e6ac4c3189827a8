import * as o from './sessions';
import { ayniHesap, jetonGecerliMi, jetonKimligi } from './token';

const jeton = (yuk: unknown) =>
  `bas.${Buffer.from(typeof yuk === 'string' ? yuk : JSON.stringify(yuk)).toString('base64url')}.imza`;
const hesap = (id: number, jewelerId: number, iat = 1) => jeton({ id, jewelerId, username: `k${id}`, iat });

const SAHIP = hesap(5, 12);
const CALISAN = hesap(6, 12);
const BASKA = hesap(7, 13);
const VEKIL = jeton({ id: 1, jewelerId: 40, vekil: true });
const ADMIN = jeton({ id: 1 });

describe('what a token says', () => {
  test.each([
    [{ id: 5, jewelerId: '12', username: 'İğdeli Şükrü 💍', iat: 9 }, [5, 12, 'İğdeli Şükrü 💍', false, 9]],
    [{ id: true, jewelerId: 0, username: 'x'.repeat(81), vekil: 1, iat: '9' }, [null, null, null, false, 0]],
    [{ id: '', jewelerId: 1.5, vekil: true }, [null, null, null, true, 0]],
    ['[1]', [null, null, null, false, 0]],
    ['json değil', [null, null, null, false, 0]],
  ])('%j', (yuk, beklenen) => {
    expect(Object.values(jetonKimligi(jeton(yuk)))).toEqual(beklenen);
  });

  test('a broken encoding reads as nobody', () => {
    const bozukUtf8 = Buffer.from([0x7b, 0x22, 0xc0, 0xaf, 0x22, 0x3a, 0x31, 0x7d]).toString('base64url');
    for (const govde of [bozukUtf8, 'a', 'e30*', ''])
      expect(jetonKimligi(`a.${govde}.c`).kullaniciNo).toBeNull();
    expect(jetonKimligi(`${SAHIP}.d`).kullaniciNo).toBeNull();
  });

  test('4096 characters can be read, but are no token to log in with', () => {
    const uzun = SAHIP + 'x'.repeat(4096 - SAHIP.length);
    expect([jetonGecerliMi(uzun), jetonGecerliMi(uzun.slice(1)), jetonGecerliMi('a..c')]).toEqual([
      false,
      true,
      false,
    ]);
    expect([jetonKimligi(uzun).kullaniciNo, jetonKimligi(`${uzun}x`).kullaniciNo]).toEqual([5, null]);
  });

  test('accounts are told apart by user and shop', () => {
    expect(ayniHesap(SAHIP, hesap(5, 12, 99))).toBe(true);
    expect(ayniHesap(SAHIP, CALISAN)).toBe(false);
    expect(ayniHesap(SAHIP, hesap(5, 13))).toBe(false);
    expect([ayniHesap('a.b.c', 'a.b.c'), ayniHesap('a.b.c', 'a.b.d')]).toEqual([true, false]);
  });
});

/** The state in a line: accounts with the active one starred, proxy, role. */
const ozet = (d: o.KuyumcuOturumlari, rol: o.Rol) =>
  [
    ...d.hesaplar.map((h) => `${h.yuva === d.aktif ? '*' : ''}${h.yuva}:${h.jeweler?.name}`),
    ...(d.vekil ? [`vekil:${d.vekil.ad}`] : []),
    rol,
  ].join(' ');

const dondur = <T>(deger: T): T => {
  if (typeof deger === 'object' && deger !== null) {
    Object.values(deger).forEach(dondur);
    Object.freeze(deger);
  }
  return deger;
};

describe('the story of a phone', () => {
  type An = { d: o.KuyumcuOturumlari; rol: o.Rol; admin: string | null };
  const gir = (j: string, name: string) => (an: An) => {
    const { d, sonuc } = o.girisEkle(an.d, j, { name });
    return { ...an, d, rol: sonuc === 'dolu' || sonuc === 'gecersiz' ? an.rol : ('kuyumcu' as const), sonuc };
  };
  const gec = (an: An, g: o.OturumGecisi | null) =>
    g ? { d: g.d, rol: g.rol, admin: g.adminKapat ? null : an.admin } : an;
  const dus = (j: string) => (an: An) => gec(an, o.jetonDustu(an.d, an.rol, an.admin, j));
  const cik = (an: An) => gec(an, o.cikis(an.d, an.rol, !!an.admin, false));
  const YENI = hesap(5, 12, 50);

  const OYKU: [string, (an: An) => An & { sonuc?: string }, string][] = [
    ['the owner logs in', gir(SAHIP, 'Sahip'), '*1:Sahip kuyumcu eklendi'],
    ['staff of the same shop', gir(CALISAN, 'Çalışan'), '1:Sahip *2:Çalışan kuyumcu eklendi'],
    ['another shop', gir(BASKA, 'Başka'), '1:Sahip 2:Çalışan *3:Başka kuyumcu eklendi'],
    ['a fourth one', gir(hesap(8, 14), 'Dört'), '1:Sahip 2:Çalışan *3:Başka kuyumcu dolu'],
    ['a proxy token is no login', gir(VEKIL, 'V'), '1:Sahip 2:Çalışan *3:Başka kuyumcu gecersiz'],
    [
      'the admin looks into a panel',
      (an) => ({ ...an, admin: ADMIN, d: o.vekaletBaslat(an.d, VEKIL, null, 'Kırk'), rol: 'kuyumcu' }),
      '1:Sahip 2:Çalışan *3:Başka vekil:Kırk kuyumcu',
    ],
    ['and out again', cik, '1:Sahip 2:Çalışan *3:Başka admin'],
    ['the owner logs in again', gir(YENI, 'Sahip 2'), '*1:Sahip 2 2:Çalışan 3:Başka kuyumcu guncellendi'],
    ['his old token dies unnoticed', dus(SAHIP), '*1:Sahip 2 2:Çalışan 3:Başka kuyumcu'],
    ['the server ends an idle account', dus(CALISAN), '*1:Sahip 2 3:Başka kuyumcu'],
    [
      'a proxy session again, then the admin is revoked: both end',
      (an) => dus(ADMIN)({ ...an, d: o.vekaletBaslat(an.d, VEKIL, null, 'Kırk') }),
      '*1:Sahip 2 3:Başka kuyumcu',
    ],
    ['the free slot is used again', gir(CALISAN, 'Çalışan'), '1:Sahip 2 3:Başka *2:Çalışan kuyumcu eklendi'],
    ['the active one logs out', cik, '*1:Sahip 2 3:Başka kuyumcu'],
    ['everything ends', (an) => gec(an, o.cikis(an.d, an.rol, !!an.admin, true)), ''],
  ];

  test('goes on without ever changing a given state', () => {
    let an: An = { d: o.bosKuyumcuDurumu, rol: null, admin: null };
    for (const [olay, adim, beklenen] of OYKU) {
      const { sonuc, ...sonraki } = adim(dondur(an));
      const simdi = [ozet(sonraki.d, sonraki.rol), sonuc].filter(Boolean).join(' ');
      expect(`${olay}: ${simdi}`).toBe(`${olay}: ${beklenen}`);
      an = sonraki;
    }
  });
});

describe('the finer points', () => {
  const ikili = o.girisEkle(o.girisEkle(o.bosKuyumcuDurumu, SAHIP, { name: 'S' }).d, BASKA, { name: 'B' }).d;

  test('choosing the active slot gives a new state, an empty one the same', () => {
    expect(o.hesabaGec(ikili, '2')).not.toBe(ikili);
    expect(o.hesabaGec(ikili, '3')).toBe(ikili);
  });

  test('a logout counts for the account that was in use when asked, renewed or not', () => {
    const gecerli = (d: o.KuyumcuOturumlari, onay: string | null) =>
      o.cikisOnayiGecerliMi(d, 'kuyumcu', ADMIN, onay);
    expect(gecerli(ikili, BASKA)).toBe(true);
    expect(gecerli(ikili, hesap(7, 13, 99))).toBe(true);
    expect(gecerli(o.hesabaGec(ikili, '1'), BASKA)).toBe(false);
    expect(gecerli(ikili, '')).toBe(false);
    expect(gecerli(o.vekaletBaslat(ikili, VEKIL, null, 'x'), BASKA)).toBe(false);
  });

  test('revocations: what ended, what remains', () => {
    const vekilli = o.vekaletBaslat(ikili, VEKIL, null, 'x');
    expect(o.jetonDustu(vekilli, 'kuyumcu', ADMIN, VEKIL)).toMatchObject({ tur: 'vekil', rol: 'admin' });
    expect(o.jetonDustu(vekilli, 'kuyumcu', ADMIN, ADMIN)).toMatchObject({
      tur: 'admin',
      rol: 'kuyumcu',
      adminKapat: true,
      digerAcik: true,
      d: { vekil: null },
    });
    expect(o.jetonDustu(ikili, 'kuyumcu', null, hesap(9, 9))).toBeNull();
    expect(o.jetonCikisi(ikili, 'kuyumcu', null, hesap(5, 12, 99))).toMatchObject({
      tur: 'hesap',
      d: { aktif: '2' },
    });
  });

  test('a renewal goes to whoever holds the old token, and the panel stays as it is', () => {
    const yeni = hesap(7, 13, 99);
    const d = o.jetonYenile(ikili, BASKA, yeni);
    expect(o.etkinKuyumcu(d).jeton).toBe(yeni);
    expect(o.panelAnahtari(d)).toBe(o.panelAnahtari(ikili));
    expect(o.panelAnahtari(d)).toBe('2:13:7');
    expect(o.jetonYenile(ikili, 'a.b.c', yeni)).toBe(ikili);
    const vekilli = o.vekaletBaslat(ikili, VEKIL, null, 'x');
    expect(o.panelAnahtari(vekilli)).toBe('vekil:40:1');
    expect(o.jewelerGuncelle(vekilli, SAHIP, { name: 'Yeni' }).hesaplar[0]?.jeweler?.name).toBe('Yeni');
    expect(o.etkinJewelerGuncelle(vekilli, { name: 'V' })).toMatchObject({
      vekil: { jeweler: { name: 'V' } },
      hesaplar: ikili.hesaplar,
    });
  });
});
