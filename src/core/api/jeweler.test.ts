import { adminHikayeler } from './admin/stories';
import { type FakeReply, fakeServer } from './fake-server';
import {
  addJewelerUser,
  completeSetup,
  deleteProduct,
  dovizGovdesi,
  geciciKapaliKaydet,
  getHesapAyarlari,
  getJewelerUsers,
  getKapaliMakas,
  getMe,
  getMyProducts,
  jewelerLogin,
  kuyumcuHikayeSil,
  setKapaliMakas,
  sozlesmeBelgesi,
  sozlesmeOnayla,
  sozlesmeTutar,
  tvDuyuruAktif,
  tvDuyuruEkle,
  yetkilerOku,
} from './jeweler';

test.each<[FakeReply, object | string]>([
  [
    { body: { status: true, token: 'a.b.c', jeweler: { id: 7 } } },
    { token: 'a.b.c', mustChangePassword: false, jeweler: { id: 7 } },
  ],
  [{ body: { status: true, token: '' } }, 'Giriş başarısız — kullanıcı adı veya şifre hatalı'],
  [{ body: '<html>Otel Wi-Fi</html>' }, 'Giriş başarısız — kullanıcı adı veya şifre hatalı'],
  [{ status: 401, body: {} }, 'Giriş başarısız — kullanıcı adı veya şifre hatalı'],
  [{ status: 401, body: { message: 'Şifre hatalı' } }, 'Şifre hatalı'],
])('a login gives a token or says why not %#', async (yanit, beklenen) => {
  const requests = fakeServer(yanit);
  const giris = jewelerLogin('ali', 's3');
  if (typeof beklenen === 'string') await expect(giris).rejects.toThrow(beklenen);
  else expect(await giris).toEqual(beklenen);
  expect(requests).toEqual([
    { method: 'POST', path: '/api/jeweler/login', body: { username: 'ali', password: 's3' } },
  ]);
});

test('what is asked of the server', async () => {
  const taslak = { baslik: ' B ', metin: '', baslangic: '2026-03-01', bitis: '2026-03-02', aktif: true };
  const ek = { paket: 'premium', bedel: 12500 };
  const requests = fakeServer({ body: { status: true, token: 'y.e.ni' } });
  expect(await completeSetup('t', 'yeni')).toEqual({ token: 'y.e.ni' });
  await completeSetup('t', 'yeni', false);
  await deleteProduct('t', 12);
  await kuyumcuHikayeSil('t', 'k/1');
  await tvDuyuruAktif('t', 5, false);
  await tvDuyuruEkle('t', taslak);
  await sozlesmeOnayla('t', { surum: 3, ek });
  await sozlesmeOnayla('t', { surum: 3, ek: { ...ek, bedelTanimsiz: true } });
  expect(requests.map(({ method, path, body }) => [method, path.replace('/api/jeweler/', ''), body])).toEqual(
    [
      ['POST', 'complete-setup', { newPassword: 'yeni', consents: { kvkk: true, terms: true } }],
      ['POST', 'complete-setup', { newPassword: 'yeni', consents: { kvkk: true } }],
      ['DELETE', 'products/12', undefined],
      ['DELETE', 'stories/k%2F1', undefined],
      ['PUT', 'tv-duyurular/5', { aktif: false }],
      ['POST', 'tv-duyurular', { ...taslak, baslik: 'B' }],
      ['POST', 'sozlesme-onay', { surum: 3, paket: 'premium', bedel: 12500 }],
      ['POST', 'sozlesme-onay', { surum: 3, paket: 'premium', bedel: null }],
    ],
  );
  await expect(deleteProduct('t', '')).rejects.toThrow();
  expect(requests).toHaveLength(8);
});

test('a closure is stored, cleared, or unknown to the server', async () => {
  const kapali = { bas: '2026-03-01', bit: '2026-03-04', not: 'Tatil' };
  fakeServer(
    { body: { status: true, jeweler: { geciciKapali: kapali } } },
    { body: { status: true, jeweler: { geciciKapali: null } } },
    { body: { status: true, jeweler: {} } },
  );
  expect(await geciciKapaliKaydet('t', kapali)).toEqual(kapali);
  expect(await geciciKapaliKaydet('t', null)).toBeNull();
  await expect(geciciKapaliKaydet('t', kapali)).rejects.toThrow(
    'Bu özellik henüz açılmadı, biraz sonra yeniden dene.',
  );
});

test('optional features: absent is null, a refusal passes on, an empty reply is no setting', async () => {
  fakeServer({ status: 404, body: '<html>' });
  expect(await getKapaliMakas('t')).toBeNull();
  expect(await getHesapAyarlari('t')).toBeNull();
  fakeServer({ status: 403, body: { status: false, code: 'YETKI_YOK' } });
  await expect(getKapaliMakas('t')).rejects.toMatchObject({ durum: 403, kod: 'YETKI_YOK' });
  fakeServer({ body: '<html>' });
  await expect(getHesapAyarlari('t')).rejects.toThrow('Hesap ayarları alınamadı');
  await expect(getMe('t')).rejects.toThrow('Hesap bilgisi alınamadı');
  await expect(setKapaliMakas('t', {})).rejects.toThrow('Kapalı saat fiyatı kaydedilemedi');
  await expect(getMyProducts('t')).rejects.toThrow('Ürünler alınamadı');
  await expect(addJewelerUser('t')).rejects.toThrow('Kullanıcı eklenemedi');
  const requests = fakeServer({ body: { status: true, acik: true, kurallar: {}, _surum: 4 } });
  expect(await getKapaliMakas('t')).toMatchObject({ acik: true, surum: 4 });
  expect(requests[0]?.path).toBe('/api/kuyumcu/kapali-makas');
  // A shop that has never set any spreads.
  fakeServer({ body: { status: true, _surum: 0 } });
  expect(await getKapaliMakas('t')).toMatchObject({ acik: false, kurallar: { ATA: { alis: 0, satis: 0 } } });
});

test('the contract document is a text, and an empty one is none', async () => {
  fakeServer({ body: '<html>Sözleşme</html>' }, { body: '' }, { status: 500, body: 'hata' });
  expect(await sozlesmeBelgesi('t')).toBe('<html>Sözleşme</html>');
  await expect(sozlesmeBelgesi('t')).rejects.toThrow('Sözleşme belgesi alınamadı');
  await expect(sozlesmeBelgesi('t')).rejects.toThrow('Sözleşme belgesi alınamadı');
});

test('a contract document that breaks off fails with its own text, a dead network with the client’s', async () => {
  fakeServer({ cut: true }, new Error('ağ'));
  await expect(sozlesmeBelgesi('t')).rejects.toThrow('Sözleşme belgesi alınamadı');
  await expect(sozlesmeBelgesi('t')).rejects.toThrow('Sunucuya ulaşılamadı');
});

test('small texts and bodies', () => {
  expect([sozlesmeTutar(12500), sozlesmeTutar(0.5), sozlesmeTutar('5'), sozlesmeTutar(5, true)]).toEqual([
    '12.500 ₺',
    '0,5 ₺',
    '—',
    '—',
  ]);
  expect(yetkilerOku({ doviz: true, altinFiyat: 1 })).toEqual({
    doviz: true,
    altinFiyat: false,
    kapaliMakas: false,
    tvDuyuru: false,
  });
  const baz = { fark: {} };
  expect(Object.keys(dovizGovdesi({}, undefined, baz, { elle: {}, elleTazele: [], onay: [] }))).toEqual([
    'fark',
    'baz',
  ]);
  const dolu = dovizGovdesi({}, {}, baz, { elle: { USDTRY: 1 }, elleTazele: ['USDTRY'], onay: ['X'] });
  expect(Object.keys(dolu)).toEqual(['fark', 'yuvarla', 'elle', 'elleTazele', 'onay', 'baz']);
});

test.each([
  [{ limit: 0, sinirsiz: true }, undefined],
  [{ limit: -1, sinirsiz: true }, undefined],
  [{ limit: 999, sinirsiz: true }, 999],
  [{ limit: '10' }, 10],
  [{ limit: 0, sinirsiz: false }, 0],
  [{}, undefined],
])('a showcase with %j takes %p products', async (reply, limit) => {
  fakeServer({ body: { status: true, products: [], ...reply } });
  expect((await getMyProducts('t')).limit).toBe(limit);
});

test.each([{ products: null }, {}])('a new shop may add its first product after %j', async (reply) => {
  fakeServer({ body: { status: true, limit: 10, ...reply } });
  expect(await getMyProducts('t')).toMatchObject({ products: [], limit: 10 });
});

test('a shop without employees or stories has empty lists, not failed ones', async () => {
  fakeServer({ body: { status: true, users: null, hikayeler: null } });
  expect(await getJewelerUsers('t')).toMatchObject({ users: [] });
  expect(await adminHikayeler('t')).toMatchObject({ hikayeler: [] });
});
