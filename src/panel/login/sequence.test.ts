import { fakeServer } from '@/core/api/fake-server';
import { GECICI_GIRIS_IPUCU } from '@/panel/access/credentials/temporary-passwords';
import { girisYap, kuyumcuKullaniciAdi } from './sequence';

const red = (status: number, message: string, code?: string) => ({
  status,
  body: { status: false, message, code },
});
const kuyumcu = { body: { status: true, token: 'a.b.c', jeweler: { name: 'Işıklar' } } };
const admin = (role: string) => ({
  body: { status: true, token: 'a.b.c', admin: { username: 'yonetici', role } },
});
const yanlis = red(401, 'Şifre hatalı');
const kalabalik = red(429, 'Çok fazla deneme');

let vazgecildi: (() => boolean) | undefined;
afterEach(() => {
  vazgecildi = undefined;
});

const gir = async (sifre = 'gizli', sonuc: 'eklendi' | 'guncellendi' | 'dolu' | 'gecersiz' = 'eklendi') => {
  const oturumlar = {
    kuyumcuGiris: jest.fn(() => sonuc),
    setAdminToken: jest.fn(),
    setAdminInfo: jest.fn(),
    setRole: jest.fn(),
  };
  const giris = { ad: ' Şen Kuyum ', sifre, ekHesap: false, hesapSiniri: 3, vazgecildi };
  return { ...(await girisYap(giris, oturumlar)), oturumlar };
};

test.each([
  ['Şen Kuyum', 'senkuyum'],
  ['IŞIK İğne', 'isikigne'],
])('the user name %s is sent as %s', (yazilan, giden) => {
  expect(kuyumcuKullaniciAdi(yazilan)).toBe(giden);
});

test.each([
  ['a new account', [kuyumcu], 'eklendi', true, 'Işıklar hesabıyla giriş yapıldı.', 1],
  ['a known one', [kuyumcu], 'guncellendi', true, 'Işıklar hesabına yeniden giriş yapıldı.', 1],
  ['a fourth one', [kuyumcu], 'dolu', false, /en çok 3 kuyumcu hesabı/, 1],
  ['a wrong password', [yanlis, red(401, 'Yönetici yok')], 'eklendi', false, 'Şifre hatalı', 2],
  ['a lost connection', [new TypeError('x')], 'eklendi', false, /^Sunucuya ulaşılamadı/, 1],
  [
    'a connection lost before the admin’s login',
    [yanlis, new TypeError('x')],
    'eklendi',
    false,
    /^Sunucuya ulaşılamadı/,
    2,
  ],
  ['a server that is down', [{ status: 503, body: '<html>' }], 'eklendi', false, /^Sunucu şu an/, 1],
  [
    'a proxy that wants a password itself',
    [{ status: 401, body: '<html>' }],
    'eklendi',
    false,
    /^Sunucu şu an/,
    1,
  ],
  ['a hotspot’s page', [{ status: 200, body: '<html>' }], 'eklendi', false, /^Sunucu şu an/, 1],
  ['a firewall’s page', [{ status: 403, body: '<html>' }, yanlis], 'eklendi', false, /^Sunucu şu an/, 2],
  ['a 401 without a word', [{ status: 401, body: '' }, yanlis], 'eklendi', false, /şifre hatalı$/, 2],
  [
    'a spent temporary password',
    [red(403, 'Süresi doldu', 'GECICI_SIFRE_SURESI_DOLDU')],
    'eklendi',
    false,
    'Süresi doldu',
    1,
  ],
  [
    'an admin’s spent one',
    [yanlis, red(403, 'Süresi doldu', 'GECICI_SIFRE_SURESI_DOLDU')],
    'eklendi',
    false,
    'Süresi doldu',
    2,
  ],
  [
    'an admin of the second kind',
    [yanlis, red(403, 'BU HESAP BU PANELDEN GİRİŞ YAPAMAZ'), admin('admin')],
    'eklendi',
    false,
    /yalnız süper admin/,
    3,
  ],
] as const)('%s', async (_, yanitlar, durum, girildi, metin, istek) => {
  const istekler = fakeServer(...(yanitlar as unknown as Parameters<typeof fakeServer>));
  const sonuc = await gir('gizli', durum);
  expect(sonuc.girildi).toBe(girildi);
  expect(sonuc.metin).toMatch(metin);
  expect(istekler).toHaveLength(istek);
  expect(sonuc.oturumlar.setRole).not.toHaveBeenCalled();
});

test.each([[yanlis], [{ status: 405, body: '<html>' }]])(
  'the super admin gets in after the jeweler’s login has refused %#',
  async (refusal) => {
    fakeServer(refusal, admin('superadmin'));
    const { metin, oturumlar } = await gir();
    expect(metin).toBe('yonetici olarak giriş yapıldı.');
    expect(oturumlar.setAdminToken).toHaveBeenCalledWith('a.b.c');
    expect(oturumlar.setRole).toHaveBeenCalledWith('admin');
  },
);

test.each([
  ['k 309 190', 'k309190'],
  ['K 309 190', 'K 309 190'],
  ['k309 190', 'k309 190'],
  [' iki kelime ', ' iki kelime '],
])('the password %p goes out as %p, to both logins', async (yazilan, giden) => {
  const istekler = fakeServer(yanlis, yanlis);
  await gir(yazilan);
  expect(istekler.map(({ body }) => (body as { password: string }).password)).toEqual([giden, giden]);
});

test.each([[[kuyumcu]], [[yanlis, admin('superadmin')]]])(
  'an answer %# that comes after the user has gone back logs nobody in',
  async (yanitlar) => {
    fakeServer(...yanitlar);
    vazgecildi = () => true;
    const { oturumlar } = await gir();
    expect(Object.values(oturumlar).flatMap(({ mock }) => mock.calls)).toEqual([]);
  },
);

test('what looks like a temporary password gets a hint when it is refused', async () => {
  for (const red of [yanlis, kalabalik]) {
    fakeServer(red, red);
    expect((await gir('k 123-456')).metin).toBe(`${red.body.message}\n\n${GECICI_GIRIS_IPUCU}`);
  }
});
