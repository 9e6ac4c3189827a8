import { ApiHatasi } from '@/core/api/client';
import { fakeServer } from '@/core/api/fake-server';
import { oturumDususuYoksayilsinMi } from '@/core/session/token-renewal';
import {
  adminCikis,
  adminLogin,
  adminTumCihazlardanCik,
  createJeweler,
  getAdminJewelers,
  getMyAdminUsers,
  getPanoAyar,
  getUpcomingRenewals,
  sifirlananCalisanlar,
  uyeligiBirYilUzat,
  vekaletenGir,
} from './accounts';
import { createPublicAnnouncement, getAdminAnnouncements, getInquiries } from './messages';
import { zamanliBildirimler } from './operations';
import {
  ALTIN_AYAR_KUYUMCU,
  altinAyarDurum,
  altinAyarGecis,
  altinAyarGecmis,
  onayUyarilari,
  setDovizKip,
} from './prices';
import { adminHikayeKarar, adminHikayeler } from './stories';

test('announcements, messages and stories come newest first, in whatever order the server keeps them', async () => {
  const at = ['2026-12-01T09:00:00Z', '2026-12-03T09:00:00+03:00', '2026-12-02T09:00:00Z', 'dün'];
  const listed = at.map((moment, i) => ({ id: i + 1, createdAt: moment, tarih: moment }));
  fakeServer({ body: { announcements: listed, inquiries: listed, hikayeler: listed } });
  const ids = (list: { id?: unknown }[]) => list.map(({ id }) => Number(id));
  expect(ids(await getAdminAnnouncements('t'))).toEqual([4, 3, 2, 1]);
  expect(ids(await getInquiries('t'))).toEqual([2, 3, 1, 4]);
  expect(ids((await adminHikayeler('t')).hikayeler)).toEqual([2, 3, 1, 4]);
});

test('a login without a token or an account record is no login', async () => {
  fakeServer(
    { body: { status: true, token: 'a.b.c' } },
    { body: { status: true, token: 'a.b.c', admin: { id: 1 } } },
  );
  await expect(adminLogin('a', 'b', 'admin')).rejects.toThrow('Giriş başarısız');
  expect(await adminLogin('a', 'b', 'admin')).toEqual({ token: 'a.b.c', admin: { id: 1 } });
  fakeServer({ body: { status: true, jeweler: {} } });
  await expect(vekaletenGir('t', 7)).rejects.toThrow('Kuyumcu paneline girilemedi');
});

test('after a logout the token is no news any more, even when the network was dead', async () => {
  fakeServer(new Error('ağ'));
  await adminCikis('cikan.a.b');
  expect(oturumDususuYoksayilsinMi('cikan.a.b')).toBe(true);
  await expect(adminTumCihazlardanCik('kalan.a.b')).rejects.toThrow();
  expect(oturumDususuYoksayilsinMi('kalan.a.b')).toBe(false);
  fakeServer({});
  await adminTumCihazlardanCik('kalan.a.b');
  expect(oturumDususuYoksayilsinMi('kalan.a.b')).toBe(true);
});

test('lists: broken entries are skipped, a missing list is a failure', async () => {
  fakeServer({ body: { jewelers: [{ id: 1, name: 1453 }, null, 'x'] } }, { body: {} });
  expect(await getAdminJewelers('t')).toEqual([{ id: 1, name: '1453' }]);
  await expect(getAdminJewelers('t')).rejects.toThrow('Kuyumcu listesi alınamadı');
  await expect(getUpcomingRenewals('t')).rejects.toThrow('Yaklaşan yenilemeler alınamadı');
  // React can't draw an object.
  fakeServer({ body: { items: [{ id: 1, name: { tr: 'İnci' } }] } });
  expect(await getUpcomingRenewals('t')).toEqual([{ id: 1 }]);
  fakeServer({ body: { users: [null, { id: 1 }, { id: 2, username: 1453 }], limit: 5 } });
  expect(await getMyAdminUsers('t')).toEqual({ users: [{ id: 2, username: '1453' }], limit: 5 });
  fakeServer({ body: { liste: [null, { title: 'Adsız' }, { id: 3, title: null, zaman: '5' }] } });
  expect(await zamanliBildirimler('t')).toEqual({ liste: [{ id: 3, title: '', zaman: 5 }] });
  expect(
    sifirlananCalisanlar({ calisanlar: [{ id: '4', username: 'ayşe', kurulumOncesi: 1 }, { id: 5 }, 6] }),
  ).toEqual([{ id: 4, username: 'ayşe', createdAt: null, kurulumOncesi: false }]);
});

const SIMDI = new Date(2026, 4, 10, 12);
const yil = (y: number, a: number, g: number) => new Date(y, a, g, 12).toISOString();
test.each([
  [
    { membershipExpiresAt: yil(2026, 3, 10), membershipStartAt: yil(2025, 3, 10) },
    yil(2027, 4, 10),
    undefined,
  ],
  [{ membershipExpiresAt: yil(2026, 7, 10) }, yil(2027, 7, 10), SIMDI.toISOString()],
  [{ membershipExpiresAt: null }, yil(2027, 4, 10), SIMDI.toISOString()],
])('a year more, from the old end when it lies ahead %#', async (uye, son, bas) => {
  const requests = fakeServer({});
  await uyeligiBirYilUzat('t', { id: 7, membership: 'standart', ...uye }, SIMDI);
  expect(requests).toEqual([
    {
      method: 'PUT',
      path: '/api/admin/jewelers/7',
      token: 't',
      body: { membershipStatus: 'active', membershipExpiresAt: son, ...(bas && { membershipStartAt: bas }) },
    },
  ]);
});

test('what is asked of the server', async () => {
  const requests = fakeServer({
    body: { status: true, jeweler: {}, items: [], fark: {}, panoDovizBandi: '1' },
  });
  await uyeligiBirYilUzat('t', { id: 7, membership: 'premium' });
  await expect(uyeligiBirYilUzat('t', { id: 7, membership: 'yok' })).rejects.toThrow(
    'Rehber kaydının üyeliği yok — önce üye yap.',
  );
  await createJeweler('t', { name: 'A' });
  await createJeweler('t', { name: 'A', membership: 'premium' });
  await getUpcomingRenewals('t');
  await getUpcomingRenewals('t', 60, true);
  await adminHikayeKarar('t', 'a/b', false);
  await createPublicAnnouncement('t', { title: 'T', content: 'C', endDate: '2026-03-01' });
  await altinAyarDurum('t', ALTIN_AYAR_KUYUMCU);
  await altinAyarGecis('t', 'yap');
  await altinAyarGecmis('t');
  await altinAyarGecmis('t', { limit: 500, tum: true, once: '1:+2' });
  await altinAyarGecmis('t', { limit: 0 });
  await setDovizKip('t', 'USDTRY', 'canli', 'elle', undefined, []);
  expect(await getPanoAyar('t')).toBeNull();
  expect(requests.map(({ method, path, body }) => [method, path.replace('/api/', ''), body])).toEqual([
    ['PUT', 'admin/jewelers/7/renew', undefined],
    ['POST', 'admin/jewelers', { name: 'A', membership: 'standart', membershipStatus: 'active' }],
    ['POST', 'admin/jewelers', { name: 'A', membership: 'premium', membershipStatus: 'active' }],
    ['GET', 'admin/membership/upcoming?days=30', undefined],
    ['GET', 'admin/membership/upcoming?days=60&standart=1', undefined],
    ['POST', 'admin/stories/a%2Fb/karar', { onay: false, neden: '' }],
    [
      'POST',
      'admin/announcements',
      {
        title: 'T',
        content: 'C',
        endDate: '2026-03-01',
        audience: 'public',
        active: true,
        displayType: 'list',
        annType: 'bilgi',
      },
    ],
    ['GET', 'jeweler/altin-ayar', undefined],
    ['POST', 'admin/altin-ayar/gecis', { islem: 'yap' }],
    ['GET', 'admin/altin-ayar/gecmis?limit=30&tum=0', undefined],
    ['GET', 'admin/altin-ayar/gecmis?limit=100&tum=1&once=1%3A%2B2', undefined],
    ['GET', 'admin/altin-ayar/gecmis?limit=1&tum=0', undefined],
    ['PUT', 'admin/doviz-kip', { kod: 'USDTRY', kip: 'canli', baz: { kip: 'elle' } }],
    ['GET', 'admin/pano-ayar', undefined],
  ]);
});

test('only a refusal that asks for approval has warnings', () => {
  const onaylar = [{ kod: 'X', metin: 'Büyük fark' }, 5, { metin: '…' }];
  const hata = (code: string, ek = {}) => new ApiHatasi('Onay gerekli', 409, { code, ...ek });
  expect(onayUyarilari(hata('ONAY_GEREKLI', { onaylar }))).toEqual([onaylar[0]]);
  expect(onayUyarilari(hata('ONAY_GEREKLI'))).toEqual([]);
  expect(onayUyarilari(hata('CAKISMA', { onaylar }))).toBeNull();
  expect(onayUyarilari(new Error('ağ'))).toBeNull();
});
