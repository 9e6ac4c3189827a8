import { fakeServer } from './fake-server';
import {
  adminDavetliler,
  davetKayitIstek,
  davetTakmaAdIstek,
  jewelerTeslimDogrula,
  jewelerTeslimEt,
  TESLIM_SURESI_DOLDU,
} from './invites';

test('what is asked, and the late delivery', async () => {
  const requests = fakeServer({});
  await davetKayitIstek('c1', 'android');
  await davetTakmaAdIstek('c1', null);
  await adminDavetliler('a', 'K7QM4A');
  await adminDavetliler('a', 'K7QM4A', 12);
  expect(requests).toEqual([
    { method: 'POST', path: '/api/davet/kayit', body: { cihazId: 'c1', platform: 'android' } },
    { method: 'POST', path: '/api/davet/takma-ad', body: { cihazId: 'c1', takmaAd: null } },
    { method: 'GET', path: '/api/admin/davet/K7QM4A/davetliler', token: 'a' },
    { method: 'GET', path: '/api/admin/davet/K7QM4A/davetliler?kampanya=12', token: 'a' },
  ]);
  fakeServer({ status: 410, body: { status: false, message: 'Süre doldu' } });
  expect(await jewelerTeslimEt('j', '1234')).toMatchObject({ tur: 'hata', httpDurum: TESLIM_SURESI_DOLDU });
});

test('a check that succeeds without naming a prize is no usable reply', async () => {
  fakeServer({ body: { status: true } });
  expect(await jewelerTeslimDogrula('j', '123456')).toEqual({ tur: 'ag' });
  fakeServer({ body: { status: true, teslim: { odul: 'Çeyrek' } } });
  expect(await jewelerTeslimDogrula('j', '123456')).toMatchObject({
    veri: { teslim: { odul: 'Çeyrek', teslimEdildi: false } },
  });
});
