import { sahteSunucu } from './fake-server';
import {
  adminDavetliler,
  davetKayitIstek,
  davetTakmaAdIstek,
  jewelerTeslimEt,
  TESLIM_SURESI_DOLDU,
} from './invites';

test('what is asked, and the late delivery', async () => {
  const istenen = sahteSunucu({});
  await davetKayitIstek('c1', 'android');
  await davetTakmaAdIstek('c1', null);
  await adminDavetliler('a', 'K7QM4A');
  await adminDavetliler('a', 'K7QM4A', 12);
  expect(istenen).toEqual([
    { method: 'POST', yol: '/api/davet/kayit', body: { cihazId: 'c1', platform: 'android' } },
    { method: 'POST', yol: '/api/davet/takma-ad', body: { cihazId: 'c1', takmaAd: null } },
    { method: 'GET', yol: '/api/admin/davet/K7QM4A/davetliler', token: 'a' },
    { method: 'GET', yol: '/api/admin/davet/K7QM4A/davetliler?kampanya=12', token: 'a' },
  ]);
  sahteSunucu({ status: 410, body: { status: false, message: 'Süre doldu' } });
  expect(await jewelerTeslimEt('j', '1234')).toMatchObject({ tur: 'hata', httpDurum: TESLIM_SURESI_DOLDU });
});
